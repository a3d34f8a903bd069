import { createContext, use } from 'react'
import type { CookieCategory } from '#/services/errors/CookieCategory'

export type Consents = Record<keyof typeof CookieCategory, boolean>

type ConsentState = {
  consents: Consents
  /** True until the first reading is over. */
  isLoading: boolean
  /** True while the consent manager wants its banner on screen. */
  isShowingUI: boolean
}

export const NOTHING_GRANTED: Consents = {
  StrictlyNecessary: false,
  Analytic: false,
  Performance: false,
  Functional: false,
  AdvertAndSocialMedia: false,
}

export const ConsentContext = createContext<ConsentState>({
  consents: NOTHING_GRANTED,
  isLoading: true,
  isShowingUI: false,
})

export function useOneTrust(): ConsentState {
  return use(ConsentContext)
}
