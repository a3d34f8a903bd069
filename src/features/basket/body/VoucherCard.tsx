/*
 * Connects the voucher field to the store. Validation errors, vouchers in the basket, codes still
 * pending and a failure flag flow down into the field; applying, withdrawing and clearing flow
 * back up as callbacks. Below the field, a button can lead to the saved vouchers on the offers
 * screen, closing the surrounding sheet first.
 */
import { useTranslation } from 'react-i18next'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { VoucherInput } from '#/components/voucher-input/VoucherInput'
import { useCustomerDetails } from '#/services/customer/useCustomerDetails'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import {
  getCoupons,
  isAddingVoucherToBasket,
  selectBasketError,
  selectPendingCoupons,
} from '#/state/selectors/basketSelectors'
import { leaveBasket } from '../leaveBasket'
import { VoucherBoxButton } from '../saved-vouchers/VoucherBoxButton'
import { useAddVoucher } from '../vouchers/useAddVoucher'

/** The voucher field, and for a signed-in customer the way to the saved vouchers. */
export function VoucherCard({ modalClosed }: { modalClosed?: () => void }) {
  const { t } = useTranslation('basket')
  const dispatch = useAppDispatch()
  const addVoucher = useAddVoucher('Form')
  const { isLoggedIn } = useCustomerDetails()
  const hasSavedVouchers = useFeatureBool('saved-vouchers')
  // Controls only the badge on the saved vouchers button. Whether the button itself appears
  // depends on its own flag and on the customer being logged in.
  const hasBadge = useFeatureBool('NotificationBadgeBasketSavedCoupons')
  const validationErrors = useAppSelector((state) => state.basketReducer.validationErrors)
  const isAddingCoupons = useAppSelector(isAddingVoucherToBasket)
  const vouchers = useAppSelector(getCoupons)
  const pendingCodes = useAppSelector(selectPendingCoupons)
  // The field learns only that the basket has an error, not which one; the details stay in the
  // store.
  const hasFailed = Boolean(useAppSelector(selectBasketError))

  // Withdrawing acts on the one code it is given, whereas clearing takes no code and dispatches
  // for the validation errors as a whole.
  return (
    <CollapsableTitledCard testID="voucher.panel" primaryTitle={t('add-a-voucher')}>
      <VoucherInput
        validationErrors={validationErrors}
        isAddingCoupons={isAddingCoupons}
        vouchers={vouchers}
        pendingCodes={pendingCodes}
        hasFailed={hasFailed}
        onApply={addVoucher}
        onWithdraw={(code) => dispatch(rootActions.withdrawVoucher(code))}
        onClear={() => dispatch(rootActions.clearValidationErrors())}
      />
      {hasSavedVouchers && isLoggedIn && (
        <VoucherBoxButton
          shouldDisplayNewVouchersBadge={hasBadge}
          onVoucherBoxButtonPress={() => leaveBasket(modalClosed, () => navigate('offers'))}
        />
      )}
    </CollapsableTitledCard>
  )
}
