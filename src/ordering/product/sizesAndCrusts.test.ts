/*
 * Checks how a size is found, listed and priced, and what becomes of crust and size changes when
 * the size changes. Most cases share one pizza with three sizes, whose default is neither the
 * first nor the cheapest. The last group moves a size change from a half-and-half pizza to one of
 * its halves.
 */
import { aPortion, aProduct, aSize } from '#test/orderingRecords'
import { getDefaultSizeAndEnergy } from '../menu/energy'
import { getChangedCrust, getProductCrustCode, mapMenuItemToCrustItemData } from './crusts'
import { fixSizeCustomisationDifference } from './halfNHalf'
import {
  getPickerSize,
  getProductDefaultSize,
  getProductSelectedSize,
  getProductSize,
  mapMenuItemToSizeItemData,
} from './sizes'

/**
 * The order runs from dear to cheap with M as the default, so falling back to the first size (L)
 * gives another answer than falling back to the default.
 */
const sizes = [
  aSize('L', { price: 18, crusts: ['THIN', 'CLASSIC'] }),
  aSize('M', { price: 14, crusts: ['CLASSIC', 'THIN', 'STUFFED'] }),
  aSize('S', { price: 10, crusts: ['CLASSIC'] }),
]
const pizza = (size?: string, crust?: string) =>
  aProduct(sizes, {
    defaultSize: 'M',
    changes: { size: size ? { add: size } : undefined, base: crust ? { add: crust } : undefined },
  })

// M costs 14, so S at 10 shows -4 and L at 18 shows 4. The default itself has no difference to
// show.
test('the size picker runs from cheap to dear, priced against the default size', () => {
  const { elements, selected, defaultItem } = mapMenuItemToSizeItemData(pizza('L'))
  expect(elements.map(({ index, code, price }) => [index, code, price])).toEqual([
    [0, 'S', -4],
    [1, 'M', undefined],
    [2, 'L', 4],
  ])
  expect([selected?.code, defaultItem?.code]).toEqual(['L', 'M'])
})

// For XL, the product size falls back to the default M, the picker size to the first size L, and
// the selected size to null.
test('each size lookup has its own answer to an unknown code', () => {
  const unknown = pizza('XL')
  expect([
    getProductSize(unknown)?.code,
    getPickerSize(unknown)?.code,
    getProductSelectedSize(unknown),
  ]).toEqual(['M', 'L', null])
  const misnamed = aProduct(sizes, { defaultSize: 'XL' })
  expect([getProductDefaultSize(misnamed)?.code, getDefaultSizeAndEnergy(misnamed).defaultSize]).toEqual([
    'L',
    null,
  ])
})

test('after a size change, the crust shown and priced is the one that the new size comes with', () => {
  expect(getProductCrustCode(pizza('L'))).toBe('THIN')
  expect(mapMenuItemToCrustItemData(pizza('L')).selected?.code).toBe('THIN')
})

// CLASSIC stays because L offers it and comes with THIN. A crust that the new size already comes
// with needs no change, and one that it does not offer is dropped.
test.each([
  ['L', 'CLASSIC', { add: 'CLASSIC', remove: 'THIN', media: { add: 'CLASSIC name', remove: 'THIN name' } }],
  ['L', 'THIN', undefined],
  ['L', 'STUFFED', undefined],
  ['S', 'THIN', undefined],
])('changing to size %s with the crust %s', (size, crust, change) =>
  expect(getChangedCrust(pizza(size, crust))).toEqual(change),
)

// The size change is restated against the half's own default. Without a chosen size, a half with
// default M still needs the change from M to L, while choosing M leaves it nothing to change. The
// half keeps its sauce but loses its crust change.
test.each([
  [undefined, 'L', undefined],
  [undefined, 'M', { add: 'L', remove: 'M', media: { add: 'L name', remove: 'M name' } }],
  ['M', 'M', undefined],
  ['S', 'M', { add: 'S', remove: 'M', media: { add: 'chosen', remove: 'M name' } }],
])('a large half-and-half changed to %s, with a half whose default is %s', (chosen, defaultSize, change) => {
  const size = chosen ? { add: chosen, remove: 'L', media: { add: 'chosen', remove: 'L name' } } : undefined
  const half = aProduct(sizes, { defaultSize, changes: { sauce: { add: 'BBQ' }, base: { add: 'STUFFED' } } })
  expect(fixSizeCustomisationDifference({ ...aPortion(sizes), changes: { size } }, half)).toEqual({
    size: change,
    sauce: { add: 'BBQ' },
  })
})
