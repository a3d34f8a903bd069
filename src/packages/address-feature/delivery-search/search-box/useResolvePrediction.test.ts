/*
 * Checks that a Singapore postcode is replaced by the building at its position only when the
 * postcodes agree. 238801 matches and takes the title "8 Lantern Walk"; 999999 does not, so the
 * address of the prediction keeps its own title.
 */
import { renderAddressHook } from '#test/addressPackage'
import { packageAddress } from '#test/packageAddresses'
import { useResolvePrediction } from './useResolvePrediction'

const LANTERN_WALK = { latitude: 1.303, longitude: 103.833 }

test.each([
  ['the building at its position', '238801', '8 Lantern Walk'],
  ['itself when that building has another', '999999', ''],
])('a Singapore postcode resolves to %s', async (_, postcode, street) => {
  const { result } = await renderAddressHook(() => useResolvePrediction('List'), {
    market: 'SG',
    flags: { 'DeliveryAddressSearch-UseGoogleAddressProvider': true },
  })
  // Being complete, this address needs no lookup by id, which leaves the search by position as the
  // step under test.
  const completeAddress = packageAddress(
    'SG',
    { postcode },
    {
      geoLocation: LANTERN_WALK,
      displayAddress: { title: '' },
      addressProviderDetails: { provider: 'google', providerAddressId: 'id', searchByType: 'postcode' },
    },
  )

  const { data } = await result.current('id', [
    { addressId: 'id', provider: 'google', title: postcode, subtitle: '', completeAddress },
  ])

  expect(data?.displayAddress.title).toBe(street)
})
