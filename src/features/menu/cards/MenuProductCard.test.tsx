/*
 * Tests MenuProductCard inside a started order, with the flag for the quantity picker on. Each
 * test draws a card with showCard, works its pickers with choose, and then reads the outcome from
 * the price on screen, the route's params, the tracked events or the call to onAddToBasket.
 * Drawing another product in the same place imitates a list that recycles its cards, since React
 * then keeps the card's state.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ProductBrief } from '#/ordering/menu/menuCategory'
import { getMenuItemByCode } from '#/ordering/menu/voucherCategory'
import * as featureEvents from '#/services/flags/trackFeatureEvent'
import { navigationRef } from '#/services/routing/navigationRef'
import { getCategoriesWithProductBrief } from '#/state/selectors/menuSelectors'
import { renderInStartedOrder } from '#test/startedOrder'
import { MenuProductCard } from './MenuProductCard'

/**
 * Resolves once an Add or Select button is on screen. Its two helpers share one onAddToBasket
 * mock, so expectToAdd looks at the latest call only.
 */
async function showCard(code: string) {
  const app = await renderInStartedOrder(null, {
    flags: { ShowQuantityPickerOnMenuCard: true },
    otherRoutes: ['product'],
  })
  const onAddToBasket = jest.fn()

  // The renewed fields are laid over the product's record from the store, which imitates a menu
  // that changed under the card.
  function recycleFor(productCode: string, renewed: Partial<ProductBrief> = {}) {
    const product = getMenuItemByCode(getCategoriesWithProductBrief(app.store.getState()), productCode)
    app.rerender(
      product && (
        <MenuProductCard
          // A new menu brings the same product in a new record.
          product={{ ...product, ...renewed }}
          onAddToBasket={onAddToBasket}
          getBaseProductPrice={() => undefined}
        />
      ),
    )
  }

  // Only the fields named in the choice are compared. The 0 is the surcharge, which the card
  // passes as the second argument.
  async function expectToAdd(choice: object) {
    fireEvent.press(screen.getByRole('button', { name: 'Add' }))
    await waitFor(() => expect(onAddToBasket).toHaveBeenLastCalledWith(expect.objectContaining(choice), 0))
  }

  recycleFor(code)
  await screen.findByRole('button', { name: /^(Add|Select)$/ })
  return { recycleFor, expectToAdd }
}

/**
 * Takes a pattern, so that a test can name just the end of a picker's testID.
 */
const choose = (testID: RegExp, value: string) => fireEvent(screen.getByTestId(testID), 'valueChange', value)

// PAN is chosen first to show that it does not survive: LARGE puts its own starting crust,
// CLASSIC, in its place, and the price goes from $11.00 to $14.00.
test('a new size brings its own crust and price, and the product screen opens with both', async () => {
  await showCard('PIZZA.CHEESE')
  choose(/menuCard.base$/, 'PAN')
  await screen.findByText('$11.00')

  choose(/menuCard.size$/, 'LARGE')
  await screen.findByText('$14.00')
  fireEvent.press(screen.getByRole('button', { name: 'Just Cheese' }))

  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    itemCode: 'PIZZA.CHEESE',
    preselectedCustomisableItems: { preselectedSize: 'LARGE', preselectedBase: 'CLASSIC' },
  })
})

test('a card that offers no crusts leaves the crust to the product screen', async () => {
  await showCard('PIZZA.MARGHERITA')
  fireEvent.press(screen.getByRole('button', { name: 'Margherita' }))

  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    preselectedCustomisableItems: { preselectedSize: 'MEDIUM', preselectedBase: undefined },
  })
})

test('a size that lacks the chosen crust counts as a change of crust too', async () => {
  const track = jest.spyOn(featureEvents, 'trackFeatureEvent')
  await showCard('PIZZA.CHEESE')
  choose(/menuCard.base$/, 'STUFFED')
  // Drops what the choice of crust reported, so that only the events of the size change are
  // compared below.
  track.mockClear()

  choose(/menuCard.size$/, 'SMALL')

  await screen.findByText('$7.00')
  // Fixes the number and the order of the events: the size first, then the crust.
  expect(track.mock.calls).toEqual([['changesize'], ['changecrust']])
  track.mockRestore()
})

// The choice hangs on the product's code. The same code in a new record keeps the dip and the
// quantity of 4, while another code starts again from that product's standard choice.
test('a card keeps its choice when the menu is renewed, but not when it is recycled', async () => {
  const { recycleFor, expectToAdd } = await showCard('SIDE.WINGS')
  choose(/option-0$/, 'DIP.TRUFFLE')
  choose(/menuCard.quantity$/, '4')
  await screen.findByText('$10.00')
  recycleFor('SIDE.WINGS')
  await expectToAdd({ quantity: 4, options: ['DIP.TRUFFLE'] })

  recycleFor('PIZZA.HAM')
  await expectToAdd({ quantity: 1, size: 'MEDIUM', base: 'CLASSIC', options: [] })

  recycleFor('SIDE.GARLICBREAD')
  // Read without waiting, so the new product's price must be there as soon as the redraw returns.
  expect(screen.getByText('$5.00')).toBeOnTheScreen()
})

const AIOLI = { code: 'DIP.AIOLI', name: 'Aioli', price: 0 }
/**
 * The price of 1 is what separates $10.00 from $9.00 in the cases below.
 */
const TRUFFLE = { code: 'DIP.TRUFFLE', name: 'Truffle Mayo', price: 1 }
/**
 * A quantity of 2 is one entry here, but the card makes two slots of it, each holding one dip.
 */
const included = (quantity: number) => [{ code: AIOLI.code, quantity }]

// Each row gives the case's name, the fields that the new menu changes, and the option codes
// expected in the basket. In the last row the first slot keeps the chosen truffle, and the second,
// for which nothing was chosen, takes the included aioli.
test.each<[string, Partial<ProductBrief>, string[]]>([
  ['no dips', { options: undefined, defaultOptions: undefined }, []],
  ['only the included dip', { options: [], defaultOptions: included(1) }, [AIOLI.code]],
  ['other dips', { options: [AIOLI], minOptions: 0, defaultOptions: included(1) }, [AIOLI.code]],
  ['more dips', { options: [AIOLI, TRUFFLE], defaultOptions: included(2) }, [TRUFFLE.code, AIOLI.code]],
])('a card adds only what it shows once a new menu has %s for the dish', async (_case, renewed, options) => {
  const { recycleFor, expectToAdd } = await showCard('SIDE.WINGS')
  choose(/option-0$/, TRUFFLE.code)
  await screen.findByText('$10.00')

  recycleFor('SIDE.WINGS', renewed)

  await expectToAdd({ options })
  await screen.findByText(options.includes(TRUFFLE.code) ? '$10.00' : '$9.00')
})

test('a chosen crust goes with the menu that offered it', async () => {
  const { recycleFor, expectToAdd } = await showCard('PIZZA.CHEESE')
  choose(/menuCard.base$/, 'PAN')
  await screen.findByText('$11.00')

  // MEDIUM now lists CLASSIC alone, so the held PAN is no longer found and the price falls back
  // from $11.00 to $10.00.
  recycleFor('PIZZA.CHEESE', { basesBySize: { MEDIUM: [{ code: 'CLASSIC', name: 'Classic' }] } })

  await expectToAdd({ base: 'CLASSIC' })
  await screen.findByText('$10.00')
})
