/*
 * Covers the narrow symbol, a missing amount read as zero, and the bare number left when Intl
 * rejects the currency or locale.
 */
import { createGetFormattedPrice } from './createGetFormattedPrice'

test.each([
  ['en-US', 'AUD', 1234.5, '$1,234.50'],
  ['en-AU', 'AUD', undefined, '$0.00'],
  ['en-AU', undefined, 1234.5, '1234.5'],
  ['not a locale', 'AUD', 12.5, '12.5'],
])('%s with %s formats %s as %s', (locale, currencyCode, amount, text) => {
  expect(createGetFormattedPrice({ locale, currencyCode })(amount)).toBe(text)
})
