/*
 * Binds price formatting to the current locale, so that callers pass only an amount.
 */
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import { useLanguage } from '#/services/language/LanguageContext'

export function useFormatPrice() {
  const { locale } = useLanguage()
  return (amount: number | null | undefined) => getFormattedPrice(amount, locale)
}
