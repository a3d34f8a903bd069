/*
 * Checks through the real store and a doctored sample menu which crust choices count as swaps. The
 * default size takes its standard crust from the card, while other sizes take it from the menu's
 * recipes.
 */
import { waitFor } from '@testing-library/react-native'
import { getMenuItemByCode } from '#/ordering/menu/voucherCategory'
import { getCategoriesWithProductBrief } from '#/state/selectors/menuSelectors'
import { editMenuItem } from '#test/editMenuItem'
import { renderHookInApp } from '#test/renderHookInApp'
import { startOrderIn } from '#test/startedOrder'
import { useSizeChanges } from './useSizeChanges'

test("a card's crust is a change only against the crust that the chosen size comes with", async () => {
  const { store, sandbox, result } = await renderHookInApp(useSizeChanges)
  // The first size loses its recipe crust, which sets up the case with nothing to remove.
  editMenuItem(sandbox, 'PIZZA.CHEESE', ({ sizes: [small] }) => {
    if (small?.recipe) small.recipe.base = null
  })
  await startOrderIn(store)
  const listed = getMenuItemByCode(getCategoriesWithProductBrief(store.getState()), 'PIZZA.CHEESE')
  if (!listed) throw new Error('The sample menu has lost its cheese pizza')
  // Its default size now comes on another crust than the other sizes do.
  const product = { ...listed, defaultBaseCode: 'THIN' }
  const swap = (base: string, size: string) => result().getBasketLineBaseSwap(product, base, size)
  // The recipe crust of a size other than the default can be read only once the menu is in the
  // store, so the swaps are checked after this.
  await waitFor(() => expect(result().defaultBaseFromSize(product, 'LARGE')).toBe('CLASSIC'))

  expect(swap('THIN', 'MEDIUM')).toBeUndefined()
  expect(swap('CLASSIC', 'MEDIUM')).toEqual({ add: 'CLASSIC', remove: 'THIN' })
  expect(swap('CLASSIC', 'LARGE')).toBeUndefined()
  expect(swap('THIN', 'LARGE')).toEqual({ add: 'THIN', remove: 'CLASSIC' })
  // With no standard crust to remove, the swap only adds.
  expect(swap('THIN', 'SMALL')).toEqual({ add: 'THIN' })
  // An unknown size has no crusts to choose from, so no swap results.
  expect(swap('PAN', 'UNKNOWN')).toBeUndefined()
})
