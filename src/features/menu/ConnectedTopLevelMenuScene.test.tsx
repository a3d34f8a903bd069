/*
 * Runs the top-level menu inside an app with a started order and checks where its tiles, its
 * special offer and its order-again card lead. The tests edit the sandbox's answers, press what is
 * on the screen, and then read the store and the current route. Store changes are awaited, since
 * pricing goes through a validateBasket request.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { buildOfferLine } from '#/features/product/order/buildOfferLine'
import type { MenuVarietyQuery, ValidateBasketMutation } from '#/graphql/generated/types'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { getBasket, getCoupons } from '#/state/selectors/basketSelectors'
import { phone } from '#test/phone'
import { renderInStartedOrder } from '#test/startedOrder'
import { ConnectedTopLevelMenuScene } from './ConnectedTopLevelMenuScene'

const otherRoutes = ['productMenu', 'myOrder']

test('a tile opens its own tab, also when an earlier page has no tile', async () => {
  await renderInStartedOrder(<ConnectedTopLevelMenuScene />, {
    otherRoutes,
    prepare: ({ sandbox }) =>
      sandbox.edit<MenuVarietyQuery>('menuTransitional', ({ menuTransitional }) => {
        // Without a logo the first page gets no tile. Sides must still open index 2, its place
        // among all the pages; counted among the remaining tiles it would be 1.
        if (menuTransitional?.pages[0]) menuTransitional.pages[0].media.logo = null
      }),
  })

  fireEvent.press(await screen.findByRole('button', { name: 'Sides' }))

  expect(
    screen.queryByTestId('Pizzas.touchableOpacity', { includeHiddenElements: true }),
  ).not.toBeOnTheScreen()
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'productMenu', params: { index: 2 } })
})

test('the special offer closes for an arriving link, and is added after its popup has gone', async () => {
  const { store } = await renderInStartedOrder(<ConnectedTopLevelMenuScene />, { otherRoutes })
  // The popup is opened twice, so each call looks up the tile and the button anew.
  async function openPopup() {
    fireEvent.press(await screen.findByRole('button', { name: 'Special Offers' }))
    return screen.findByRole('button', { name: 'Add to Order' })
  }

  await openPopup()
  act(() => phone.openLink('https://example.com/pickup'))
  expect(screen.queryByText('Meal for One')).not.toBeOnTheScreen()

  fireEvent.press(await openPopup())
  // The order matters here: the popup goes while the route is still 'subject', and after that the
  // coupon arrives and the route becomes 'myOrder'.
  await waitFor(() => expect(screen.queryByText('Meal for One')).not.toBeOnTheScreen())
  expect(navigationRef.getCurrentRoute()?.name).toBe('subject')

  await waitFor(() => expect(getCoupons(store.getState())).toMatchObject([{ code: 'MEAL' }]))
  expect(navigationRef.getCurrentRoute()?.name).toBe('myOrder')
})

describe('ordering again', () => {
  // Leaves a saved order behind and an empty basket. Nothing is rendered during this, so each test
  // mounts the scene itself with rerender once the order exists.
  async function afterAnOrder() {
    const app = await renderInStartedOrder(null, { otherRoutes, flags: { StoreMenuOrderAgain: true } })
    const { store } = app
    const add = {
      ...buildOfferLine({ itemCode: 'SIDE.GARLICBREAD', name: 'Garlic Bread', subItemCode: 'REGULAR' }),
      quantity: 3,
    }
    act(() => void store.dispatch(rootActions.addLineToBasket({ add })))
    // Three at $5.00 make 15. Waiting for the total means that the basket is saved with its price,
    // which the card later shows as '3 items | $15.00'.
    await waitFor(() => expect(getBasket(store.getState()).total).toBe(15))
    act(() => {
      // Saving has to come before clearing, or there would be no lines left to remember.
      store.dispatch(rootActions.saveBasket())
      store.dispatch(rootActions.clearBasket())
    })
    return app
  }

  test('puts the last order, priced afresh, into the basket', async () => {
    const { store, rerender } = await afterAnOrder()
    rerender(<ConnectedTopLevelMenuScene />)

    fireEvent.press(await screen.findByText('3 items | $15.00'))

    await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('myOrder'))
    expect(getBasket(store.getState())).toMatchObject({
      total: 15,
      lines: [{ productCode: 'SIDE.GARLICBREAD', quantity: 3 }],
    })
  })

  test('keeps the vouchers of the basket that it replaces', async () => {
    const { store, rerender } = await afterAnOrder()
    rerender(<ConnectedTopLevelMenuScene />)
    // The card is found before the voucher is added and pressed afterwards, so the press replaces
    // a basket that already holds WELCOME.
    const orderAgain = await screen.findByText('3 items | $15.00')
    const source = 'Form'
    act(
      () =>
        void store.dispatch(
          rootActions.addVoucherToBasket({ voucherCode: 'WELCOME', source, onVoucherSuccess: jest.fn() }),
        ),
    )
    await waitFor(() => expect(getCoupons(store.getState())).toMatchObject([{ code: 'WELCOME' }]))

    fireEvent.press(orderAgain)
    await waitFor(() =>
      expect(getBasket(store.getState()).lines).toMatchObject([
        { productCode: 'SIDE.GARLICBREAD', quantity: 3 },
        { code: 'WELCOME' },
      ]),
    )
  })

  test('is withdrawn when the backend objects to the order at a new time', async () => {
    const { store, sandbox, rerender } = await afterAnOrder()
    rerender(<ConnectedTopLevelMenuScene />)
    await screen.findByText('Order Again')

    // The objection is put in place before the new time is chosen, because choosing it is what
    // sends the next validation.
    sandbox.edit<ValidateBasketMutation>('validateBasket', ({ validateBasket }) => {
      if (validateBasket) validateBasket.validationErrors = [{ code: '1000', message: 'Sold out' }]
    })
    const orderTime = new Date().toISOString()
    act(() => void store.dispatch(rootActions.selectOrderTime({ orderTime, surchargeNotes: [] })))
    await waitFor(() => expect(screen.queryByText('Order Again')).not.toBeOnTheScreen())

    // The last request must carry the new time, which shows that the card went because of that
    // check and not an earlier one.
    expect(sandbox.requests('validateBasket').at(-1)?.variables).toMatchObject({
      input: { header: { time: orderTime } },
    })
  })
})
