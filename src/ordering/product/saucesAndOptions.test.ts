/*
 * Checks which sauces the pickers offer, how the halves of a pizza agree on one sauce, and how
 * option changes and numbered slots turn into each other. Several cases go full circle: slots
 * become changes, the changes are put back on the product, and the slots are read again. Small
 * helpers build the products and write changes as short strings such as 'Add B'.
 */
import { aChange, aPortion, aProduct, aSize } from '#test/orderingRecords'
import {
  getHalfNHalfLineSauceChange,
  getHalfNHalfPresetSauceCode,
  getHalfNHalfSharedSauces,
  mapMenuItemToPortionSauceItemData,
} from './halfNHalf'
import type { ItemData } from './itemData'
import {
  getEditedProductNonPizzaSauces,
  getOptionChanges,
  getOptionSlots,
  getProductNonPizzaSaucesChanges,
  mapMenuItemToNonPizzaSauceItemData,
} from './options'
import { mapMenuItemToSauceItemData } from './sauces'

const codes = ({ elements }: ItemData) => elements.map(({ code }) => code)
/**
 * The minimum of 1 keeps the "no sauce" choice out unless a test passes 0.
 */
const withSauces = (sauces: string[], min = 1) => aProduct([aSize('L', { sauces, rule: { min } })])

const toChanges = (changes: string[]) =>
  changes.map((change) => {
    const [action, code = ''] = change.split(' ')
    return aChange(action === 'Add' ? 'Add' : 'Remove', code)
  })

// A picker with fewer than two choices hides. A lone TOMATO with a minimum of 1 therefore offers
// nothing, while a minimum of 0 adds "no sauce" as the second choice.
test.each([
  [['TOMATO'], 0, ['TOMATO', 'no-sauce']],
  [['TOMATO'], 1, []],
  [['TOMATO', 'BBQ'], 1, ['TOMATO', 'BBQ']],
])('the sauces %j with a minimum of %i offer %j', (sauces, min, offered) => {
  expect(codes(mapMenuItemToSauceItemData(withSauces(sauces, min)))).toEqual(offered)
})

describe('a half-and-half pizza', () => {
  const portion = aPortion([aSize('L')])
  // Both halves offer TOMATO and BBQ, but only the left has GARLIC, so GARLIC can never be the
  // shared sauce.
  const [left, right] = [withSauces(['GARLIC', 'TOMATO', 'BBQ']), withSauces(['BBQ', 'TOMATO'])]
  const withTomato = { ...portion, changes: { sauce: { add: 'TOMATO' } } }

  test("starts from its own sauce, else from a half's recipe sauce that both offer", () => {
    const shared = getHalfNHalfSharedSauces('L', left, right)
    expect(getHalfNHalfPresetSauceCode(portion, 'L', left, right, shared)).toBe('BBQ')
    expect(getHalfNHalfPresetSauceCode(withTomato, 'L', left, right, shared)).toBe('TOMATO')
  })

  // The portion without a sauce change gets an empty picker even though the halves share two
  // sauces. The shared sauces come in the order of the left half.
  test('offers the shared sauces once one is preset', () => {
    const picker = mapMenuItemToPortionSauceItemData(left, right)
    expect([codes(picker(portion)), codes(picker(withTomato))]).toEqual([[], ['TOMATO', 'BBQ']])
  })

  test('gets its sauce back from a line only when the halves share one', () => {
    expect(getHalfNHalfLineSauceChange('L', right, left)).toEqual({ code: 'BBQ', name: 'BBQ name' })
    expect(getHalfNHalfLineSauceChange('L', right, withSauces(['GARLIC']))).toBeNull()
  })
})

// Slot 0 lies below the minimum of 1 and must hold an option. Slot 1 has reached it, so "no sauce"
// is put first.
test('only the slots beyond the minimum can be left empty', () => {
  const wings = aProduct([aSize('6', { options: ['A', 'B'], rule: { min: 1, max: 2 } })])
  expect([0, 1].map((slot) => codes(mapMenuItemToNonPizzaSauceItemData('A', slot)(wings)))).toEqual([
    ['A', 'B'],
    ['no-sauce', 'A', 'B'],
  ])
})

// In the last row the raw changes are Remove A, Add B, Remove B, Add A. B was added before it was
// removed, so its pair is dropped as a move; A was removed first, so its pair stays.
test.each([
  [['A'], ['no-sauce'], ['Remove A']],
  [['A'], ['B'], ['Remove A', 'Add B']],
  [['A'], ['A', 'no-sauce'], ['Add A']],
  [
    ['A', 'B'],
    ['B', 'A'],
    ['Remove A', 'Add A'],
  ],
])('the default options %j with the choices %j', (defaults, chosen, expected) => {
  const changes = getProductNonPizzaSaucesChanges([], defaults, chosen)
  expect(changes.map(({ action, code }) => `${action} ${code}`)).toEqual(expected)
})

// Added codes that match a kept default are taken as that default, and the rest fill the gaps.
// With Remove A, Add C, Add B, the B is the included one, so C takes the place of A and the last
// slot stays empty.
test.each([
  [[], ['A', 'B', 'no-sauce']],
  [['Add C'], ['A', 'B', 'C']],
  [
    ['Add A', 'Add B', 'Add A'],
    ['A', 'B', 'A'],
  ],
  [
    ['Remove A', 'Add B'],
    ['no-sauce', 'B', 'no-sauce'],
  ],
  [
    ['Remove A', 'Add C', 'Add B'],
    ['C', 'B', 'no-sauce'],
  ],
])('with A and B included, the changes %j fill the slots with %j', (changes, slots) => {
  const size = aSize('6', { options: ['A', 'B', 'C'], recipeOptions: { A: 1, B: 1 }, rule: { max: 3 } })
  expect(getOptionSlots(aProduct([size], { changes: { options: toChanges(changes) } }))).toEqual(slots)
})

test.each([
  [
    ['A', 'A', 'no-sauce'],
    ['Add A', 'Add A'],
  ],
  [
    ['B', 'A', 'no-sauce'],
    ['Remove A', 'Add B'],
  ],
  [
    ['A', 'B', 'no-sauce'],
    ['Remove A', 'Add B'],
  ],
  [['A', 'no-sauce', 'no-sauce'], ['Remove A']],
  [
    ['B', 'A', 'A'],
    ['Remove A', 'Add B', 'Add A'],
  ],
  [
    ['B', 'B', 'A'],
    ['Remove A', 'Add B', 'Remove A', 'Add B', 'Add A'],
  ],
])('with A included twice, the slots %j are sent as %j, and edited they are the same', (slots, expected) => {
  const wings = aProduct([aSize('6', { options: ['A', 'B'], recipeOptions: { A: 2 }, rule: { max: 3 } })])
  const options = getOptionChanges(wings, slots)
  expect(options.map(({ action, code }) => `${action} ${code}`)).toEqual(expected)
  // Only the contents are compared, because the changes do not record the slot. A, B and B, A both
  // become Remove A, Add B, and both are read back as B, A.
  expect(getOptionSlots({ ...wings, changes: { options } }).sort()).toEqual([...slots].sort())
})

// The changes are Remove A, Add B, Remove B, Add C, Add B. B occurs three times, so it is not
// dropped as a move, and both of its units survive the way back.
test('an included dip that changes slots while another one joins it is still both when edited', () => {
  const size = aSize('6', { options: ['A', 'B', 'C'], recipeOptions: { A: 1, B: 1 }, rule: { max: 3 } })
  const wings = aProduct([size])
  const slots = ['B', 'C', 'B']
  expect(getOptionSlots({ ...wings, changes: { options: getOptionChanges(wings, slots) } })).toEqual(slots)
})

// In the first case B is first taken as the kept default, which leaves slot 0 empty below the
// minimum of 2. The slots are then filled again with every added code, so B also takes the place
// of A.
test.each([
  ['a menu card', 2, ['Add B', 'Remove A'], ['B', 'B']],
  ['the product screen', 3, ['Remove A', 'Add C', 'Add B'], ['C', 'B', 'B']],
])('no required slot is empty when %s has doubled an included dip', (_screen, count, changes, slots) => {
  const rule = { min: count, max: count }
  const size = aSize('6', { options: ['A', 'B', 'C'], recipeOptions: { A: 1, B: 1 }, rule })
  expect(getOptionSlots(aProduct([size], { changes: { options: toChanges(changes) } }))).toEqual(slots)
})

// The product needs no sizes here, since only its changes are read. The single B comes before the
// three units of A, and the removal of C adds nothing.
test('an edited line fills the slots with single options first', () => {
  const options = [aChange('Add', 'A', 3), aChange('Remove', 'C'), aChange('Add', 'B')]
  expect(getEditedProductNonPizzaSauces(aProduct([], { changes: { options } }))).toEqual(['B', 'A', 'A', 'A'])
})
