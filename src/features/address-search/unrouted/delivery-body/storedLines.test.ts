/*
 * Checks which of six stored addresses stay in the list, and in what order, with and without a
 * current location.
 */
import { createInstance } from 'i18next'
import { storedLines } from './storedLines'

const addresses = [1, 2, 3, 4, 9, 5].map((lastUsed) => ({
  displayAddress: `used ${lastUsed}`,
  storeNo: 1001,
  saved: lastUsed === 1,
  lastUsed,
}))

test.each([
  [false, ['used 1', 'used 2', 'used 3', 'used 4', 'used 9']],
  [true, ['used 1', 'used 9', 'used 2', 'used 3']],
])('with a current location: %s, the list is %j', async (hasLocation, shown) => {
  // In cimode, t returns the keys themselves, so no translations need loading.
  const t = await createInstance().init({ lng: 'cimode' })
  expect(storedLines(addresses, hasLocation, t).map(({ address }) => address)).toEqual(shown)
})
