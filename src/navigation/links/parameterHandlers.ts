/*
 * Turns the parameters of a link into pending values in the store. Each handler is given the same
 * parameters and ignores them unless its own are present and usable, so one link can leave several
 * values, such as a store and a voucher. The hooks bind what a handler needs, and the handlers can
 * then be called outside rendering.
 */
import { useTranslation } from 'react-i18next'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

// A link's parameters are only parked in the state here. The watchers act on them once the app can.

type ParameterHandler = (parameters: Partial<Record<string, string>>) => void

function useAddVoucherToBasket(): ParameterHandler {
  const { t } = useTranslation('offers-tab', { useSuspense: false })
  const dispatch = useAppDispatch()
  const { showSnackbar } = useSnackbar()
  const { reportVoucherAccepted, reportVoucherDeclined } = useReportCheckout()

  return ({ vc, vb }) => {
    // `vc=A` goes to the basket, `vc=A&vb=1` to the account, and `vb` alone to neither.
    if (!vc || vb) return
    dispatch(
      rootActions.createPendingVoucherForBasket({
        voucherCode: vc,
        source: 'Link',
        reportVoucherAccepted: (voucher) => void reportVoucherAccepted(voucher),
        reportVoucherDeclined: (voucher) => void reportVoucherDeclined(voucher),
        onVoucherSuccess: () => showSnackbar({ message: t('VoucherAddedToast') }),
      }),
    )
  }
}

function useAddVoucherToAccount(): ParameterHandler {
  const dispatch = useAppDispatch()
  return ({ vc, vb }) => {
    if (vc && vb) dispatch(rootActions.addPendingVoucherForAccount(vc))
  }
}

function useSelectPickupStore(): ParameterHandler {
  const dispatch = useAppDispatch()
  return (parameters) => {
    // A missing parameter becomes NaN and an empty one 0, and the check refuses both, as it does
    // 1.5 and -3. '1003' passes as 1003.
    const storeNo = Number(parameters.storeNo)
    if (Number.isInteger(storeNo) && storeNo > 0)
      dispatch(deepLinkActions.setPendingSelectedPickupStore(storeNo))
  }
}

function useSaveProductCode(): ParameterHandler {
  const dispatch = useAppDispatch()
  return ({ pc }) => {
    if (pc) dispatch(deepLinkActions.setProductCode(pc))
  }
}

function useSaveCategoryCode(): ParameterHandler {
  const dispatch = useAppDispatch()
  return ({ categoryCode }) => {
    if (categoryCode) dispatch(deepLinkActions.setCategoryCode(categoryCode))
  }
}

/**
 * These are hooks, so they must run in the same order on every render, and none may be called
 * conditionally.
 */
export function useParameterHandlers(): ParameterHandler[] {
  return [
    useAddVoucherToBasket(),
    useAddVoucherToAccount(),
    useSelectPickupStore(),
    useSaveProductCode(),
    useSaveCategoryCode(),
  ]
}
