import { translatorWith } from '#test/translatorWith'
import { transformPickupSearchResponse } from './pickupStoreLines'

const t = translatorWith()

function store(storeNo: number, distance: number | null, parts: Record<string, string> = {}) {
  const attributes = Object.entries(parts).map(([key, value]) => ({ key, value }))
  const address = { attributes, countryCode: 'AU', geoLocation: null }
  return {
    storeNo,
    name: 'MAIN & HIGH',
    storeType: 'Fixed' as const,
    locations: [{ locationId: `${storeNo}-1`, distance, address }],
  }
}

test('the nearest stores are kept, and one without a distance counts as the nearest', () => {
  const stores = [store(1, 5.2), store(2, 0.8), store(3, null), store(4, 3.1)]

  expect(transformPickupSearchResponse(t, stores, 3).map(({ uid }) => uid)).toEqual([3, 2, 4])
})

test.each([
  [
    {
      unitNumber: '3',
      streetNumber: '12',
      streetName: 'High St',
      postCode: '2000',
      suburb: 'Bay',
      state: 'NSW',
    },
    '3/12 High St, 2000 Bay, NSW',
  ],
  [{ unitNumber: '', streetName: 'High St', state: 'NSW' }, 'High St, NSW'],
])('the address %j reads "%s"', (parts, address) => {
  expect(transformPickupSearchResponse(t, [store(1, 1, parts)], 1)).toMatchObject([
    { name: "Vantaro's Main & High", address },
  ])
})
