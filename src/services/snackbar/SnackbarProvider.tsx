import { useEffect, useState, type PropsWithChildren } from 'react'
import { SnackBar } from '#/packages/ubo-ux'
import { SnackbarContext, type Snackbar, type SnackbarRequest } from './SnackbarContext'

const DISPLAY_TIME_MS = 4000

export function SnackbarProvider({ children }: PropsWithChildren) {
  const [shown, setShown] = useState<Required<SnackbarRequest>>()
  // Screens list these operations among their effects' dependencies, so they must never change.
  const [snackbar] = useState<Snackbar>(() => ({
    showSnackbar: ({ message, type = 'neutral' }) => setShown({ message, type }),
    hideSnackbar: () => setShown(undefined),
  }))

  useEffect(() => {
    if (!shown) return
    const timer = setTimeout(snackbar.hideSnackbar, DISPLAY_TIME_MS)
    return () => clearTimeout(timer)
  }, [shown, snackbar])

  return (
    <SnackbarContext value={snackbar}>
      {children}
      {shown && (
        <SnackBar
          trackingId="snackbar-view"
          content={shown.message}
          placement="top"
          type={shown.type}
          onClose={snackbar.hideSnackbar}
        />
      )}
    </SnackbarContext>
  )
}
