/*
 * Checks that topping changes, prices and the ingredient card agree on quantities, and that the
 * topping limits stop a change with the right message. One pizza serves most cases, and its card
 * sections are built by the real transform and then passed to the rule check. The last case covers
 * swapping one cheese for another.
 */
import { alerts } from '#/platform/alerts'
import { aChange, aProduct, aSize } from '#test/orderingRecords'
import { translatorWith } from '#test/translatorWith'
import { getCheeseToppingChanges } from './cheese'
import { productIngredientsTransform } from './productIngredientsTransform'
import { validateProductWithChanges } from './toppingRules'
import { getProductToppings, productChangesTransform } from './toppings'

/**
 * HAM is both offered and in the recipe, OREGANO is only in the recipe, and EGG is only offered.
 * The recipe puts three units on the pizza.
 */
const parts = { toppings: ['EGG', 'HAM'], recipeToppings: { OREGANO: 1, HAM: 2 } }
const pizza = aProduct([aSize('L', parts)])

// Changes are relative to the recipe's 2 HAM: 1 is sent as Add -1, 3 as Add 1, and 2 needs no
// change. Going to 0 is a Remove of the full 2.
test.each([
  ['HAM', 0, [aChange('Remove', 'HAM', 2)]],
  ['HAM', 1, [aChange('Add', 'HAM', -1)]],
  ['HAM', 2, []],
  ['HAM', 3, [aChange('Add', 'HAM', 1)]],
  ['EGG', 0, []],
  ['EGG', 2, [aChange('Add', 'EGG', 2)]],
])('setting %s to %i replaces its change, and pricing and the card agree', (code, quantity, expected) => {
  // The earlier quantity of 9 would show up in the result if the new change were added to it
  // instead of replacing it.
  const earlier = aChange('Add', code, 9)
  const toppings = productChangesTransform(pizza, quantity, earlier, [earlier])
  expect(toppings).toEqual(expected)

  const priced = getProductToppings({ ...pizza, changes: { toppings } }).find(
    ({ componentCode }) => componentCode === code,
  )
  const row = productIngredientsTransform(toppings, pizza, 'AU')[1]?.data.find(
    ({ item }) => item.code === code,
  )
  expect([priced?.quantity ?? 0, row?.item.quantity]).toEqual([quantity, quantity])
})

// UNKNOWN gets no row, as it is neither offered nor in the recipe. OREGANO comes after HAM despite
// the recipe's order, because fixed rows follow the offered ones.
test('the card lists what is on the pizza, even when removed, and then all that can be added', () => {
  const sections = productIngredientsTransform(
    [aChange('Remove', 'HAM', 2), aChange('Add', 'UNKNOWN')],
    pizza,
    'AU',
  )
  expect(
    sections.map(({ data }) => data.map(({ item }) => [item.code, item.quantity, item.swappable])),
  ).toEqual([
    [
      ['HAM', 0, true],
      ['OREGANO', 1, false],
    ],
    [
      ['EGG', 0, true],
      ['HAM', 0, true],
    ],
  ])
  expect(productIngredientsTransform([], aProduct([aSize('L')]), 'AU')).toEqual([])
})

// The total counts what is on before the change. Going from 0 to 1 with 3 units on breaks a
// maximum of 3 but not of 4, and going down is allowed at the maximum. In the second row both
// upper limits are broken, and the one for a single topping is reported because it is checked
// first.
test.each([
  [{ maxPerIngredient: 2 }, 1, 2, undefined],
  [{ maxPerIngredient: 2, max: 3 }, 2, 3, 'MaximumSingleTopping'],
  [{ max: 3 }, 0, 1, 'MaximumToppings'],
  [{ max: 4 }, 0, 1, undefined],
  [{ max: 3 }, 2, 1, undefined],
  [{ min: 3 }, 2, 1, 'MinimumToppings'],
  [{ min: 3, max: 3 }, 1, 1, undefined],
])(
  'with three units on and the limits %j, going from %i to %i breaks %s',
  (rule, previousQuantity, quantity, broken) => {
    // Spying again on a method that is already mocked returns the same mock, so the reset keeps
    // the calls of earlier rows out of this one.
    const show = jest.spyOn(alerts, 'show').mockReset().mockImplementation()
    const report = jest.fn()
    const product = aProduct([aSize('L', { ...parts, rule })])
    const sections = productIngredientsTransform([], product, 'AU')

    const allowed = validateProductWithChanges({
      product,
      quantity,
      previousQuantity,
      sections,
      translation: translatorWith(),
      report,
    })

    expect(allowed).toBe(!broken)
    expect(show.mock.calls).toEqual(broken ? [[broken, `${broken}Message`, [{ text: 'OK' }]]] : [])
    expect(report.mock.calls).toEqual(
      broken ? [[{ label: `${broken}Message`, category: 'warning', severity: 'low', source: 'Client' }]] : [],
    )
  },
)

// The earlier Add of CHEESE must go, not just be followed by a Remove: matching an array also
// checks its length. The unrelated HAM change stays.
test("vegan cheese replaces the recipe's mozzarella", () => {
  const size = aSize('L', { toppings: ['CHEESE', 'CHVEGAN'], recipeToppings: { CHEESE: 1 } })
  const item = aProduct([size], { changes: { toppings: [aChange('Add', 'CHEESE'), aChange('Add', 'HAM')] } })
  expect(getCheeseToppingChanges(item, 'CHVEGAN', 2)).toMatchObject([
    aChange('Add', 'HAM'),
    aChange('Remove', 'CHEESE'),
    aChange('Add', 'CHVEGAN', 2),
  ])
})
