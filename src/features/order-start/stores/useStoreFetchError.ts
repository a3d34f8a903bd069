import { translator } from '#/services/language/translator'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'

/** Gives the function that tells the customer that a store or its times could not be loaded. */
export function useStoreFetchError() {
  const { showSnackbar } = useSnackbar()
  return () =>
    showSnackbar({
      type: 'error',
      message: translator.t('timed-order:storeFetchError', {
        defaultValue: 'Something went wrong, please try again',
      }),
    })
}
