import { settledStores } from './settledStores'

/** "A" is a store of the account and "r" a recent one; "?" marks those that are still awaited. */
const listed = (text: string) =>
  text.split(' ').map((name, storeNo) => ({
    storeNo,
    saved: name.startsWith('A'),
    isAwaited: name.endsWith('?'),
    media: { name, displayAddress: '' },
    geo: { latitude: 0, longitude: 0 },
    timeZone: 'Australia/Sydney',
  }))

test.each([
  ['A1 A2? r1', 'A1'],
  ['r1? r2 A1', 'A1'],
  ['r1 A1?', ''],
  ['r1 r2? r3', 'r1'],
  ['r1 r2 r3 r4? A1?', 'r1 r2 r3'],
  // Should r3 fail to load, A1 takes its place in the list, and stands first.
  ['r1 r2 r3? A1', ''],
  ['r1 r2 A1', 'A1 r1 r2'],
])('of "%s", only "%s" can no longer move', (stores, settled) => {
  expect(settledStores(listed(stores)).map(({ media }) => media?.name)).toEqual(
    settled.split(' ').filter(Boolean),
  )
})
