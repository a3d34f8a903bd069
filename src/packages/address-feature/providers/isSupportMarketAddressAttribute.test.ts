/*
 * Checks attribute names in markets with their own list and in Taiwan, which goes by the
 * Australian one.
 */
import { isSupportMarketAddressAttribute } from './isSupportMarketAddressAttribute'

test.each([
  ['chome', 'JP', true],
  ['state', 'NZ', false],
  ['state', 'TW', true],
  ['district', 'TW', false],
])('%s in %s is supported: %s, a market without a list going by Australia', (name, market, isSupported) => {
  expect(isSupportMarketAddressAttribute(name, market)).toBe(isSupported)
})
