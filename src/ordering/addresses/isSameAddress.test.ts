import { isSameAddress, isSameHouse } from './isSameAddress'

const HOUSE = { streetNo: '12', streetName: 'Queen Street', suburb: 'Harbourside', postCode: '2000' }

test.each([
  ['in capitals, without a suburb', { streetName: 'QUEEN STREET', suburb: null, unitNo: '' }, true],
  ['with its number in words', { streetNo: 'No.12' }, true],
  ['next door', { streetNo: '14' }, false],
  ['with a flat', { unitNo: '3' }, false],
  ['on another floor', { floorNo: '3' }, false],
  ['in a room that its building names', { buildingName: '灯ビル 102' }, false],
  ['in the next suburb', { suburb: 'Northgate', postCode: '2100' }, false],
])('whether an address %s is the same, however it reads', (_case, changes, isSame) => {
  const house = { customerAddress: HOUSE, displayAddress: 'Home' }
  const other = { customerAddress: { ...HOUSE, ...changes } }
  for (const displayAddress of ['Home', 'Work'])
    expect(isSameAddress(house, { ...other, displayAddress })).toBe(isSame)
})

test.each([
  ['a flat whose building is left out', { unitNo: '12', buildingName: 'Lantern Court' }, { unitNo: '12' }],
  ['a room in wide digits', { buildingName: '灯ビル１０２' }, { buildingName: '灯ビル 102' }],
])('%s is the same', (_case, one, other) => {
  const [first, second] = [one, other].map((door) => ({ customerAddress: { ...HOUSE, ...door } }))
  expect(isSameAddress(first!, second!)).toBe(true)
})

test('a Malaysian flat is the same in three fields and in one', () => {
  const [inFields, inOne] = [{ blockNo: 'C', floorNo: '7', unitNo: '12' }, { unitNo: 'C/7/12' }].map(
    (flat) => ({ customerAddress: { ...HOUSE, ...flat } }),
  )
  expect(isSameAddress(inFields!, inOne!)).toBe(true)
})

test.each([
  [{ streetName: '灯町2丁目' }, { streetName: '灯町2-' }, true],
  [{ streetName: '灯町1丁目' }, { streetName: '灯町2-' }, false],
  [{ postCode: '2000' }, HOUSE, true],
  [{}, HOUSE, undefined],
])('%j is the house %j: %s', (found, house, isSame) => expect(isSameHouse(found, house)).toBe(isSame))
