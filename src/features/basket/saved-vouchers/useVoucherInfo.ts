/*
 * Turns a saved voucher into the texts for display: the placeholders in its media texts are filled
 * from its value, expiry date and service methods, and missing texts fall back to the code or the
 * bare date.
 */
import { DateTime } from 'luxon'
import { useTranslation } from 'react-i18next'
import { useLanguage } from '#/services/language/LanguageContext'
import { interpolateBracketVariables } from './interpolateBracketVariables'
import type { SavedVoucher } from './savedVoucher'

/** The texts that a saved voucher is shown with, in the words of the offers tab or of the home screen. */
export function useVoucherInfo(
  { voucherCode, value, displayExpiryDate, conditions, media }: SavedVoucher,
  namespace: 'saved-vouchers' | 'home' = 'saved-vouchers',
) {
  const { t } = useTranslation(namespace)
  const { locale } = useLanguage()

  const date = DateTime.fromISO(displayExpiryDate, { zone: 'system', locale }).toLocaleString(
    DateTime.DATE_SHORT,
  )
  const methods = [conditions.forPickup && t('Pick Up'), conditions.forDelivery && t('Delivery')]
  // A value of 5 gives the percentage "5%". For 0 or no value it is undefined, so that the
  // placeholder stays instead of reading "0%".
  const variables = {
    Expiry: date,
    ServiceMethod: methods.filter(Boolean).join(', '),
    Value: value,
    Percentage: value ? `${value}%` : undefined,
  }
  const fill = (text?: string | null) => interpolateBracketVariables(text ?? '', variables)

  // An empty title also falls back to the code, because `fill` turns missing media into an empty
  // string.
  return {
    voucherTitle: fill(media?.name) || voucherCode,
    description: fill(media?.description),
    disclaimer: fill(media?.disclaimer),
    expiryText: media ? t('VoucherExpires', { defaultValue: 'Expires {{date}}', date }) : date,
    apply: t('saved-vouchers:VoucherApply', 'Apply'),
  }
}
