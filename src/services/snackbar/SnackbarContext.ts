import noop from 'lodash/noop'
import { createContext, use } from 'react'

export type SnackbarRequest = {
  /** Already translated. */
  message: string
  type?: 'error' | 'neutral'
}

export type Snackbar = {
  showSnackbar: (request: SnackbarRequest) => void
  hideSnackbar: () => void
}

export const SnackbarContext = createContext<Snackbar>({ showSnackbar: noop, hideSnackbar: noop })

export function useSnackbar(): Snackbar {
  return use(SnackbarContext)
}
