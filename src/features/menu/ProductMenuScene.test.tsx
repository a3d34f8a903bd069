/*
 * Exercises the product menu in both its roles: the full menu by category, and the voucher menu
 * that a filterList makes of it. Most tests start from an order in progress and compare what the
 * cards show with the store, the current route and the events that the sandbox received. The tests
 * that expect something not to happen first wait for a sign that the work is done.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import * as pricing from '#/components/prices/usePricing'
import { buildOfferLine } from '#/features/product/order/buildOfferLine'
import { isBasketLine } from '#/ordering/basket/flattenBasket'
import type { SwapSetProduct } from '#/ordering/menu/menuCategory'
import { goBack, navigate, navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { getBasket } from '#/state/selectors/basketSelectors'
import { renderInApp } from '#test/renderInApp'
import { chooseStore, renderInStartedOrder } from '#test/startedOrder'
import type { Flags } from '../../../sandbox/state'
import type { ProductMenuParams } from './ProductMenuParams'
import { ProductMenuScene } from './ProductMenuScene'

/**
 * The tab position that the tests open, where the garlic bread is found.
 */
const SIDES = 2

/**
 * Any filterList, even an empty one, picks the voucherMenu route; without it the scene runs as
 * productMenu.
 */
function openMenu(params: ProductMenuParams, flags?: Flags) {
  const name = params.filterList ? 'voucherMenu' : 'productMenu'
  return renderInStartedOrder(<ProductMenuScene />, {
    route: { name, params },
    flags,
    otherRoutes: ['myOrder', 'payment'],
  })
}

// Puts back the real clock and usePricing, which some tests spy on; a frozen Date.now would
// otherwise leak into the next test.
afterEach(() => jest.restoreAllMocks())

test('builds only the category that shows, and reports each one', async () => {
  const { sandbox } = await openMenu({ index: SIDES })
  await screen.findByText('Garlic Bread')
  // Hidden elements are included, so this proves that the pizza cards were not built at all,
  // rather than built out of sight.
  expect(screen.queryByText('Margherita', { includeHiddenElements: true })).not.toBeOnTheScreen()

  fireEvent.press(screen.getByRole('tab', { name: 'Pizzas' }))

  await screen.findByText('Margherita')
  await waitFor(() =>
    expect(JSON.stringify(sandbox.events())).toMatch(/menu-category-Sides.*menu-category-Pizzas/),
  )
})

test('the products are renewed when they come back into view after an hour', async () => {
  const { sandbox } = await openMenu({ index: SIDES })
  const garlicBread = await screen.findByTestId('Garlic Bread.menuCard')
  expect(garlicBread).toHaveTextContent(/\$5\.00/)

  // Prices in the sandbox are in cents: 150 more turns $5.00 into $6.50.
  for (const size of sandbox.state.data.products.flatMap(({ sizes }) => sizes)) size.price += 150
  act(() => navigate('myOrder'))
  // The clock jumps while another screen is in front, so the return is what finds the products an
  // hour old. The spy still calls the real clock when the argument is worked out, and from then on
  // gives that one fixed time.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000)
  act(() => goBack())
  await waitFor(() => expect(garlicBread).toHaveTextContent(/\$6\.50/))
})

test('adding to the basket redraws no card', async () => {
  const cardDraws = jest.spyOn(pricing, 'usePricing')
  const { store } = await openMenu({ index: SIDES })
  const addButton = await screen.findByTestId('touchGarlic Bread-add-button')
  // Late draws of the first load must be over before the count is cleared, or they would be blamed
  // on the press.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)))
  // Shows that the spy does see the cards draw; without this the final check could pass for the
  // wrong reason.
  expect(cardDraws).toHaveBeenCalled()
  cardDraws.mockClear()

  fireEvent.press(addButton)

  await waitFor(() => expect(getBasket(store.getState()).total).toBe(5))
  // The total proves that the store changed and this text that the bar has redrawn, so a card
  // redraw would have been counted by now.
  await screen.findByText('1 item | $5.00')
  expect(cardDraws).not.toHaveBeenCalled()
})

test('the two-button bar places an order from the menu, once the basket holds something', async () => {
  const flags = { EnableMenuPlaceOrderAndShoppingCartButtons: true, ShowOmniBarOnEmptyCart: true }
  await openMenu({ index: SIDES }, flags)
  const placeOrder = () => screen.findByRole('button', { name: 'Place Order' })
  // The flags show the bar over an empty basket, where placing an order has to stay disabled.
  expect(await placeOrder()).toBeDisabled()

  fireEvent.press(await screen.findByTestId('touchGarlic Bread-add-button'))
  await screen.findByRole('button', { name: 'Basket, 1 item, $5.00' })
  fireEvent.press(await placeOrder())

  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('payment'))
})

// Both cases use the productMenu route. The second makes the scene filter by an empty list, and a
// failed load must still offer the retry there.
test.each([{}, { filterList: [] }])(
  'a menu that failed to load is asked for again, with %j',
  async (params) => {
    const { store, sandbox } = await renderInApp(<ProductMenuScene />, {
      route: { name: 'productMenu', params },
    })
    // The failure is set up before a store is chosen, so that no menu can arrive first.
    sandbox.fail('menuTransitional', { error: 'The menu is down' })
    await chooseStore(store)
    act(() => {
      store.dispatch(rootActions.selectOrderTime({ orderTime: null, surchargeNotes: [] }))
      store.dispatch(rootActions.fetchMenu.request())
    })
    const retry = await screen.findByRole('button', { name: 'Loading failed. Press here to retry' })

    // The backend has to answer again before the press, since the retry sends its request straight
    // away.
    sandbox.restore()
    fireEvent.press(retry)
    await waitFor(() => expect(retry).not.toBeOnTheScreen())
    await waitFor(() => expect(store.getState().menuReducer.menu).toBeDefined())
  },
)

describe('as a voucher menu', () => {
  const allowed = (code: string, surcharge: number): SwapSetProduct => ({
    code,
    type: 'Product',
    defaultSize: 'REGULAR',
    hasSurcharge: surcharge > 0,
    surcharge,
    baseProduct: null,
    filterSizes: false,
    sizes: [],
  })
  // One product without a surcharge and one at 2.5 extra, so each run shows both kinds of button.
  const filterList = [allowed('SIDE.GARLICBREAD', 0), allowed('SIDE.CHEESYBREAD', 2.5)]

  // Without flags both buttons say Add. The first flag gives the words and the notice about
  // additional cost; adding the second puts the amount on the button, and the notice goes.
  test.each([
    [{}, ['Add', 'Add'], false],
    [{ VoucherPricingInMenuUpgradeButton: true }, ['Select', 'Upgrade'], true],
    [
      { VoucherPricingInMenuUpgradeButton: true, VoucherSoftPinningMenuUpgradeButton: true },
      ['Select', '+$2.50'],
      false,
    ],
  ])('with the flags %j the buttons are %j', async (flags, labels, hasNotice) => {
    await openMenu({ filterList }, { ...flags, ShowOmniBarOnEmptyCart: true })

    const buttons = await screen.findAllByTestId(/^text.*Bread-\w+-button$/)

    expect(buttons.flatMap(({ children }) => children)).toEqual(labels)
    expect(screen.queryByText(/additional cost/) !== null).toBe(hasNotice)
    // The voucherMenu route leaves out the checkout bar, even with the flag that shows it over an
    // empty basket.
    expect(screen.queryByText('View Basket')).not.toBeOnTheScreen()
  })

  test('a minimalist card shows the surcharge in place of price, description and button', async () => {
    await openMenu({ filterList }, { MinimalistMenuEnabled: true })
    expect(await screen.findByTestId('Cheesy Garlic Bread.menuCard')).toHaveTextContent(
      'Cheesy Garlic BreadAdd +$2.50',
    )
  })

  test('a swap replaces the line, is reported as an upgrade and returns to the basket', async () => {
    const { store, sandbox } = await renderInStartedOrder(null, {
      scenes: { voucherMenu: ProductMenuScene },
      otherRoutes: ['myOrder'],
    })
    const add = buildOfferLine({ itemCode: 'SIDE.GARLICBREAD', name: 'Garlic Bread', subItemCode: 'REGULAR' })
    act(() => void store.dispatch(rootActions.addLineToBasket({ add })))
    await waitFor(() => expect(getBasket(store.getState()).total).toBe(5))
    // The line is read back from the store after pricing, so the swap gets the line as the basket
    // really holds it.
    const lineData = getBasket(store.getState()).lines.find(isBasketLine)
    act(() => navigate('voucherMenu', { filterList, lineData }))

    fireEvent.press(await screen.findByTestId('touchCheesy Garlic Bread-add-button'))

    // A total of 7 with a single line means that the garlic bread was replaced; had the new
    // product been added beside it, the total would be 12.
    await waitFor(() =>
      expect(getBasket(store.getState())).toMatchObject({
        total: 7,
        lines: [{ productCode: 'SIDE.CHEESYBREAD' }],
      }),
    )
    expect(navigationRef.getCurrentRoute()?.name).toBe('myOrder')
    await waitFor(() => expect(JSON.stringify(sandbox.events())).toMatch(/ProductRemovedFromBasket.*upgrade/))
  })
})
