/*
 * Drives the change-order sheet in a rendered app. Each test starts an order before the sheet
 * opens, acts as a customer would and then checks the screen or the state. Holds and edits on the
 * sandbox imitate slow or unusual answers, and must be in place before the request they are meant
 * to affect.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import type { TimedOrderSlotsQuery } from '#/graphql/generated/types'
import { rootActions } from '#/state/rootActions'
import { renderSheet } from '#test/addressPackage'
import { returnAfter } from '#test/returnAfter'
import { startOrderIn, WATTLE_STREET } from '#test/startedOrder'

afterEach(() => jest.restoreAllMocks())

const button = (name: string) => screen.findByRole('button', { name })

async function edit(rowId: string) {
  // The row is looked up each time, because a change of service method draws it anew.
  const editButton = () => within(screen.getByTestId(rowId)).getByRole('button', { name: 'Edit' })
  fireEvent.press(await waitFor(editButton))
}

/**
 * Waits first, because a press on a disabled button does nothing and the test would fail later
 * with a less clear message. The button is looked up again for the press in case it was redrawn.
 */
async function pressWhenEnabled(name: string) {
  await waitFor(() => expect(screen.getByRole('button', { name })).toBeEnabled())
  fireEvent.press(screen.getByRole('button', { name }))
}

// A restart that finished after the commit would clear the new details. The changed order id shows
// that the restart took place, and the basket header and store show that the commit outlived it.
test('the restart does not wipe the details that are committed after it', async () => {
  const { store, sheet } = await renderSheet('ChangeOrderDetails', {
    otherRoutes: ['menuTabNavigator'],
    beforeOpening: (app) => startOrderIn(app.store),
  })
  // Read before confirming, since the restart replaces it.
  const { orderId } = store.getState().currentOrderDetailsReducer
  await pressWhenEnabled('Confirm')
  fireEvent.press(await button('Yes, Change Method'))
  await waitFor(() => expect(sheet.current.isOpen).toBe(false))

  const { currentOrderDetailsReducer: order, storeReducer } = store.getState()
  expect(order.orderId).not.toBe(orderId)
  expect(order.basketHeaderData).toMatchObject({
    serviceMethod: 'Pickup',
    storeNo: 1001,
    scheduleType: 'NOW',
  })
  expect(storeReducer.currentStore?.storeNo).toBe(1001)
})

test('an order whose store is still on its way can be confirmed once that has come', async () => {
  // Does nothing until `beforeOpening` puts the real release here. It is declared outside so that
  // the test can let the store through after its first check.
  let release = () => {}
  await renderSheet('ChangeOrderDetails', {
    async beforeOpening({ store, sandbox }) {
      await startOrderIn(store, { serviceMethod: 'Delivery' })
      // Held after the order has started, so that the start is not kept waiting, but before the
      // new address is dispatched, so that the store request for that address is.
      release = sandbox.hold('store').release
      act(() => void store.dispatch(rootActions.addCustomerAddress(WATTLE_STREET)))
    },
  })
  expect(await button('Confirm')).toBeDisabled()

  act(() => release())
  await pressWhenEnabled('Confirm')
  expect(await button('Yes, Change Method')).toBeOnTheScreen()
})

// Each row has a store status, an order time and the notice expected. Without a time, a closed
// store asks for a later one, while a store about to close reports the slot as unavailable. In the
// last row the store is open, but the time lies in the past.
test.each([
  ['ClosingSoonServiceMethodUnavailable', undefined, 'Timeslot Unavailable'],
  ['Closed', undefined, 'Schedule for later'],
  ['Available', '2020-01-01T18:00:00+11:00', 'Timeslot Unavailable'],
] as const)('a store that is %s cannot be confirmed for the time %s', async (status, time, notice) => {
  await renderSheet('ChangeOrderDetails', {
    beforeOpening: ({ store, sandbox }) => {
      // Edited before the order starts, so that the first answer the sheet sees already has this
      // status.
      sandbox.edit<TimedOrderSlotsQuery>('orderingTimeSlots', ({ orderingTimeSlots }) => {
        if (orderingTimeSlots) orderingTimeSlots.currentStoreStatus = status
      })
      return startOrderIn(store, { time })
    },
  })

  expect(await screen.findByText(notice)).toBeOnTheScreen()
  expect(await button('Confirm')).toBeDisabled()
})

test('a change that is about to be confirmed waits for new times when the customer comes back', async () => {
  const { sandbox } = await renderSheet('ChangeOrderDetails', {
    beforeOpening: (app) => startOrderIn(app.store),
  })
  // The question has to be open before the customer leaves, as the test is about what becomes of
  // it on the return.
  await pressWhenEnabled('Confirm')
  await button('Yes, Change Method')

  // Held only now: the times that enabled the button have arrived, and just the request made on
  // the return is left waiting. The question must go too, or its yes button would still accept the
  // old times.
  sandbox.hold('orderingTimeSlots')
  await returnAfter(10)
  expect(screen.queryByText('Yes, Change Method')).toBeNull()
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled()
})

test("with dynamic territories, a new address does not keep the old one's store", async () => {
  await renderSheet('ChangeOrderDetails', {
    flags: {
      DynamicTerritories: true,
      LovableHome: true,
      'DeliveryAddressSearch-UseGoogleAddressProvider': true,
    },
    beforeOpening: (app) => startOrderIn(app.store, { serviceMethod: 'Delivery' }),
  })
  await edit('change-delivery-address')
  fireEvent.changeText(await screen.findByRole('searchbox'), '3 Cobble')
  fireEvent.press(await screen.findByRole('button', { name: /3 Cobble/ }))

  // Kingsmere delivers there, and is too busy to take the order.
  const row = () => screen.getByTestId('change-delivery-address')
  // Address and status are matched in one expression, so the new address beside the old store's
  // status does not pass.
  await waitFor(() => expect(row()).toHaveTextContent(/3 Cobble Street.*Busy/i))
  expect(await button('Confirm')).toBeDisabled()
})

describe('the choice of another delivery store', () => {
  const flags = { ShowAlternativeDeliveryStores: true }

  test("is offered for the running order's address", async () => {
    await renderSheet('ChangeOrderDetails', {
      flags,
      beforeOpening: ({ store }) => startOrderIn(store, { serviceMethod: 'Delivery' }),
    })
    await edit('change-order-time')
    await pressWhenEnabled('Now')

    expect(await screen.findByText('Best Available Store')).toBeOnTheScreen()
  })

  // The delivery address comes from the last order here, not from the running one. Pressing Now
  // therefore leads back to an enabled Confirm instead of the choice of stores.
  test('is skipped for any other, which keeps its own store', async () => {
    const deliveryAddress = {
      countryCode: 'AU',
      displayAddress: { title: '12 Wattle Street' },
      attributes: [],
      geoLocation: { latitude: -33.871, longitude: 151.205 },
    }
    await renderSheet('ChangeOrderDetails', {
      flags,
      // Saved in `prepare`, apart from the start of the running order in `beforeOpening`, so that
      // the two stay different orders.
      prepare: ({ store }) => void store.dispatch(rootActions.saveNewLastOrder({ deliveryAddress })),
      beforeOpening: ({ store }) => startOrderIn(store, { storeNo: 1004 }),
    })
    fireEvent.press(await screen.findByText('Delivery'))
    await edit('change-order-time')
    await pressWhenEnabled('Now')

    await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm' })).toBeEnabled())
    expect(screen.getByTestId('change-delivery-address')).toHaveTextContent(/12 Wattle Street.*Open now/)
  })
})
