import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { SwapSetProduct } from '#/ordering/menu/menuCategory'
import { phone } from '#test/phone'
import { renderInStartedOrder } from '#test/startedOrder'
import type { Flags } from '../../../sandbox/state'
import type { ProductMenuParams } from './ProductMenuParams'
import { ProductMenuScene } from './ProductMenuScene'

const SIDES = 2
const DETAILS = 'Vegetarian, A warm baguette with garlic and parsley butter.'
const ALLOWED: SwapSetProduct = {
  code: 'SIDE.GARLICBREAD',
  type: 'Product',
  defaultSize: 'REGULAR',
  hasSurcharge: true,
  surcharge: 1.5,
  baseProduct: null,
  filterSizes: false,
  sizes: [],
}

async function openMenu(params: ProductMenuParams, flags?: Flags) {
  const name = params.filterList ? 'voucherMenu' : 'productMenu'
  const app = await renderInStartedOrder(<ProductMenuScene />, { route: { name, params }, flags })
  await screen.findByRole('button', { name: 'Garlic Bread' })
  return app
}

test.each<[string, ProductMenuParams, Flags, string]>([
  ['a card', { index: SIDES }, {}, `$5.00, ${DETAILS}`],
  ['a lowest price', { index: SIDES }, { 'menu-card-from-price': true }, `From $5.00, ${DETAILS}`],
  ['a card without a description', { index: SIDES }, { MinimalistMenuEnabled: true }, '$5.00, Vegetarian'],
  [
    'what a product costs extra in a deal',
    { filterList: [ALLOWED] },
    { MinimalistMenuEnabled: true },
    'Add +$1.50, Vegetarian',
  ],
])('%s is read as it shows', async (_title, params, flags, text) => {
  await openMenu(params, flags)
  await waitFor(() =>
    expect(screen.getByRole('button', { name: 'Garlic Bread' })).toHaveAccessibilityValue({ text }),
  )
})

test('"Add" names its product, and says at once how much of it the basket holds', async () => {
  const { sandbox } = await openMenu({ index: SIDES })
  const add = (text: string) => fireEvent.press(screen.getByRole('button', { name: 'Add', value: { text } }))

  sandbox.hold('validateBasket')
  add('Garlic Bread')
  add('Cheesy Garlic Bread')
  await waitFor(() => expect(phone.spoken).toEqual(['Garlic Bread, 1', 'Cheesy Garlic Bread, 1']))
  add('Garlic Bread')
  await waitFor(() => expect(phone.spoken.slice(2)).toEqual(['Garlic Bread, 2']))
})
