import type { ProductBrief } from '#/ordering/menu/menuCategory'
import { getOptionChanges, NOT_SELECTED_OPTION as NONE } from './getOptionChanges'

const WINGS: ProductBrief = { code: 'WINGS', type: 'Product', name: 'Wings', imageUrl: '', smallImageUrl: '' }

test.each([
  [{ A: 1, B: 1 }, ['A', 'B'], []],
  [{ A: 1, B: 1 }, ['C', 'B'], ['Add C', 'Remove A']],
  [{ A: 1, B: 1 }, ['C', 'C'], ['Add C', 'Remove A', 'Add C', 'Remove B']],
  [{ A: 1 }, [NONE, NONE], ['Remove A']],
  [{ A: 2 }, ['A', 'A'], []],
  [{ A: 2 }, ['A', 'B'], ['Add B', 'Remove A']],
])('the recipe %j with the slots %j gives %j', (recipe, options, expected) => {
  const defaultOptions = Object.entries(recipe).map(([code, quantity]) => ({ code, quantity }))
  const changes = getOptionChanges({ product: { ...WINGS, defaultOptions }, options })
  expect(changes.map(({ action, code }) => `${action} ${code}`)).toEqual(expected)
})
