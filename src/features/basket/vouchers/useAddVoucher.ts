/*
 * Turns a voucher code into a store action that carries its own callbacks. The dispatch is not
 * awaited: the verdict comes back through the callbacks.
 */
import { useTranslation } from 'react-i18next'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import type { VoucherSource } from '#/state/types'

/** Sends a voucher to the basket and reports the verdict. A snackbar announces it once it is accepted. */
export function useAddVoucher(source: VoucherSource) {
  const { t } = useTranslation('offers-tab')
  const dispatch = useAppDispatch()
  const { showSnackbar } = useSnackbar()
  const { reportVoucherAccepted, reportVoucherDeclined } = useReportCheckout()

  return function addVoucher(voucherCode: string) {
    dispatch(
      rootActions.addVoucherToBasket({
        voucherCode,
        source,
        // `void` discards what the report returns, so the callback gives nothing back to wait for.
        reportVoucherAccepted: (voucher) => void reportVoucherAccepted(voucher),
        reportVoucherDeclined: (voucher) => void reportVoucherDeclined(voucher),
        // Translated when the callback runs, not when the voucher is sent.
        onVoucherSuccess: () => showSnackbar({ message: t('VoucherAddedToast') }),
      }),
    )
  }
}
