export type GetFormattedPrice = (amount?: number) => string

type Currency = { locale?: string; currencyCode?: string }

/** Formats with the narrow symbol ("$", never "A$"), or as a bare number where the currency is unusable. */
export function createGetFormattedPrice({ locale, currencyCode }: Currency): GetFormattedPrice {
  return (amount = 0) => {
    try {
      return new Intl.NumberFormat(locale, {
        style: 'currency',
        currency: currencyCode,
        currencyDisplay: 'narrowSymbol',
      }).format(amount)
    } catch {
      return String(amount)
    }
  }
}
