import memoize from 'lodash/memoize'
import { loadCulture } from '#/platform/intl'
import { getAllConfigs } from '#/services/market/currentMarket'

type CurrencyDisplay = 'symbol' | 'narrowSymbol'

// Building a formatter is slow on phones, and every menu card formats a price.
const getFormatter = memoize(
  (locales: string[], currency: string, currencyDisplay: CurrencyDisplay, digits?: number) => {
    // A market may format its prices in another culture than the one that the app speaks.
    locales.forEach((locale) => loadCulture(locale))
    return new Intl.NumberFormat(locales, {
      style: 'currency',
      currency,
      currencyDisplay,
      minimumFractionDigits: digits,
      maximumFractionDigits: digits,
    })
  },
  (...settings) => settings.join('|'),
)

function getCurrencySymbol(locale: string, currency: string): string {
  const parts = getFormatter([locale], currency, 'symbol').formatToParts(0)
  return parts.find(({ type }) => type === 'currency')?.value ?? ''
}

function formatForMarket(amount: number, culture: string): string {
  const [language = '', market = ''] = culture.split('-')
  const config = getAllConfigs()[market]
  if (!config) throw new Error(`There is no market "${market}"`)
  const {
    CURRENCY_CODE: currency,
    CURRENCY_FORMAT_LOCALE: formatLocale,
    CURRENCY_DECIMAL_DIGITS_OVERRIDE: digits,
    CURRENCY_SYMBOL_OVERRIDE: ownSymbol,
  } = config

  const locales = formatLocale ? [formatLocale] : [culture, language]
  const text = getFormatter(locales, currency, 'narrowSymbol', digits ? Number(digits) : undefined).format(
    amount,
  )
  if (!ownSymbol) return text
  const symbol = getCurrencySymbol(formatLocale || culture, currency)
  // Given as a function, so that a "$" in the symbol is not read as a replacement pattern.
  return symbol ? text.replace(symbol, () => ownSymbol) : text
}

/** An amount in the currency's main unit, as the market of the culture ("fr-BE") writes it. Never fails. */
export function getFormattedPrice(amount: number | null | undefined, culture: string): string {
  const value = amount || 0
  try {
    return formatForMarket(value, culture)
  } catch (error) {
    console.error(
      `Could not format ${value} for the culture "${culture}"; retrying with "en-AU" and "AUD"`,
      error,
    )
    return getFormatter(['en-AU'], 'AUD', 'narrowSymbol', 2).format(value)
  }
}
