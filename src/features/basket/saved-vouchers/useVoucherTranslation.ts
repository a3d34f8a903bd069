/*
 * Looks up the coupon box's fixed texts in the `saved-vouchers` namespace, each with an English
 * default in case a translation is missing.
 */
import { useTranslation } from 'react-i18next'

export function useVoucherTranslation() {
  const { t } = useTranslation('saved-vouchers')

  return {
    NoActiveVouchers: t('NoActiveVouchers', 'Unfortunately, you do not currently have any coupons.'),
    ActiveVouchers: t('ActiveVouchers', 'Active coupons'),
    ActiveVouchersDescription: t('ActiveVouchersDescription', 'Select a coupon to add it to your order.'),
    VoucherBoxButtonTitle: t('BasketSavedVouchers', 'Coupon Box'),
  }
}
