import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { TimedOrderSlotsQuery } from '#/graphql/generated/types'
import { rootActions } from '#/state/rootActions'
import { selectIsOrderStarted } from '#/state/selectors/orderSelectors'
import { letThrough } from '#test/letThrough'
import { renderHookInApp } from '#test/renderHookInApp'
import { renderInApp } from '#test/renderInApp'
import { returnAfter } from '#test/returnAfter'
import { chooseStore } from '#test/startedOrder'
import { useAlternativeStores } from './stores/useAlternativeStores'
import { TimedOrderScene } from './TimedOrderScene'

const FAILURE = 'Something went wrong, please try again'
const button = (name: string) => screen.findByRole('button', { name })

test("another store never shows the previous store's times, nor a status that is unknown", async () => {
  const { store, sandbox } = await renderInApp(<TimedOrderScene />)
  await chooseStore(store)
  await button('Order Now')

  sandbox.fail('orderingTimeSlots', { error: 'Out of service' })
  await chooseStore(store, { storeNo: 1003 })

  await screen.findByText(FAILURE)
  expect(screen.getByText("Vantaro's Millbrook")).toBeOnTheScreen()
  expect(screen.queryByText('Order Now')).toBeNull()
  expect(screen.queryByText(/Open/)).toBeNull()
})

test('the times can be waited for, and asked for again', async () => {
  const { store, sandbox } = await renderInApp(<TimedOrderScene />)
  const times = sandbox.hold('orderingTimeSlots')
  sandbox.fail('orderingTimeSlots', { error: 'Out of service' })
  await chooseStore(store)
  expect(screen.getByRole('progressbar')).toBeOnTheScreen()

  times.release()
  const tryAgain = await button('Try again')
  sandbox.restore()
  fireEvent.press(tryAgain)
  await button('Order Now')
  expect(screen.queryByText(FAILURE)).toBeNull()
  expect(screen.queryByRole('progressbar')).toBeNull()
})

describe('a customer who comes back', () => {
  afterEach(() => jest.restoreAllMocks())

  test('after a glance at another app finds the chosen time; after more, as long as it is offered', async () => {
    const { store, sandbox } = await renderInApp(<TimedOrderScene />)
    sandbox.setClock('2026-03-04T17:00:00+11:00')
    await chooseStore(store)
    fireEvent.press(await button('Order Later'))
    fireEvent.press(screen.getByRole('combobox', { name: 'Choose Time' }))
    fireEvent.press(await button('6:00 pm'))

    await returnAfter(1)
    expect(sandbox.requests('orderingTimeSlots')).toHaveLength(1)

    const times = sandbox.hold('orderingTimeSlots', { times: 1 })
    await returnAfter(10)
    expect(screen.queryByRole('button', { name: /Order/ })).toBeNull()
    act(() => times.release())
    await button('Schedule Order')
    expect(screen.getByText('6:00 pm')).toBeOnTheScreen()

    sandbox.setClock('2026-03-04T17:50:00+11:00')
    await returnAfter(40)
    await button('Schedule Order')
    expect(screen.getByRole('combobox', { name: 'Choose Time' })).toBeOnTheScreen()
  })

  test('is told when the new times fail to load', async () => {
    const { store, sandbox } = await renderInApp(<TimedOrderScene />)
    await chooseStore(store)
    await button('Order Now')
    sandbox.fail('orderingTimeSlots', { error: 'Out of service' })
    await returnAfter(10)

    await button('Try again')
    expect(screen.queryByText('Order Now')).toBeNull()
  })

  test('finds no order that was started with the old times', async () => {
    const { store, sandbox } = await renderInApp(<TimedOrderScene />, {
      flags: { ServiceMethodOverrides: true },
      otherRoutes: ['menuTabNavigator'],
    })
    await chooseStore(store, { serviceMethod: 'Delivery', storeNo: 1006 })
    const now = await button('Order Now')
    const divertedStore = sandbox.hold('store')
    fireEvent.press(now)
    await returnAfter(10)
    await letThrough(divertedStore)

    await button('Order Now')
    expect(selectIsOrderStarted(store.getState())).toBe(false)
  })
})

test('a store without trading days offers no date', async () => {
  const { store, sandbox } = await renderInApp(<TimedOrderScene />)
  sandbox.edit<TimedOrderSlotsQuery>('orderingTimeSlots', ({ orderingTimeSlots }) => {
    if (orderingTimeSlots) orderingTimeSlots.dayOfTradeTimeSlots = []
  })
  await chooseStore(store)
  await button('Order Now')
  expect(screen.queryByText('Order Later')).toBeNull()

  await chooseStore(store, { storeNo: 1003 })
  await screen.findByText('No available order times today')
  expect(screen.queryByRole('combobox')).toBeNull()
})

test("dates are written as in the customer's country", async () => {
  const { store, sandbox } = await renderInApp(<TimedOrderScene />)
  sandbox.setClock('2026-12-26T18:00:00+11:00')
  sandbox.edit<TimedOrderSlotsQuery>('orderingTimeSlots', ({ orderingTimeSlots }) => {
    if (orderingTimeSlots) orderingTimeSlots.nextOpenDateTime = '2026-12-28T11:00:00+11:00'
  })
  await chooseStore(store, { storeNo: 1003 })

  await screen.findByText('Closed now, Opens at 11:00 AM, 28 December')
  expect(screen.getByText('Sunday 27 December 2026')).toBeOnTheScreen()
})

test('a store that cannot be loaded is reported', async () => {
  const { store } = await renderInApp(<TimedOrderScene />)
  act(() => void store.dispatch(rootActions.selectStoreFail('no such store')))

  await screen.findByText(FAILURE)
})

test('scheduling without a slot starts nothing', async () => {
  const { store } = await renderInApp(<TimedOrderScene />)
  await chooseStore(store)
  fireEvent.press(await button('Order Later'))
  fireEvent.press(await button('Schedule Order'))

  expect(store.getState().currentOrderDetailsReducer.basketHeaderData?.scheduleType).toBeUndefined()
})

test('the estimate is shown and reported', async () => {
  const flags = { EstimatedDeliveryTimeInOrderTime: true }
  const { store, sandbox } = await renderInApp(<TimedOrderScene />, { flags })
  await chooseStore(store, { serviceMethod: 'Delivery' })

  await screen.findByText('Approx 25 - 35 minutes')
  await waitFor(() =>
    expect(sandbox.events('UBO.MOBILE.Flow.OrderTime.EstimatedOrderTime')).toMatchObject([
      { properties: { estimated_time_range: '25-35' } },
    ]),
  )
  expect(sandbox.requests('preOrderEstimate')[0]?.variables).toMatchObject({
    deliveryAddress: { street: 'Wattle Street' },
  })
})

describe('changing the delivery store', () => {
  async function renderDelivery() {
    const app = await renderHookInApp(useAlternativeStores, {
      flags: { ShowAlternativeDeliveryStores: true },
    })
    await chooseStore(app.store, { serviceMethod: 'Delivery' })
    return app
  }

  test('moves the order to the chosen alternative', async () => {
    const { store, sandbox, result, rerender } = await renderDelivery()
    await act(() => result().fetchStores())
    await act(() => result().fetchStores('2040-03-05T18:00:00+11:00'))
    expect(sandbox.requests('storeAlternativeStores')).toHaveLength(1)

    // The customer is back from the menu.
    act(() => void store.dispatch(rootActions.selectOrderTime({ orderTime: null, surchargeNotes: [] })))
    rerender(<TimedOrderScene />)
    fireEvent.press(await button('Change'))
    fireEvent.press(screen.getByRole('radio', { name: "Vantaro's Fernleigh" }))
    fireEvent.press(await button('Done'))

    await screen.findByText('Delivery store updated.')
    await waitFor(() => expect(sandbox.requests('orderingTimeSlots').at(-1)?.variables?.storeNo).toBe(1002))
    expect(store.getState().storeReducer).toMatchObject({
      currentStore: { storeNo: 1002 },
      originalStore: { storeNo: 1001 },
    })
    expect(selectIsOrderStarted(store.getState())).toBe(false)
  })

  test('says when there are no alternatives', async () => {
    const { rerender } = await renderDelivery()
    rerender(<TimedOrderScene />)
    fireEvent.press(await button('Change'))
    expect(screen.getByText('No other stores available')).toBeOnTheScreen()

    fireEvent.press(await button('Done'))
    expect(screen.queryByText('Choose Delivery Store')).toBeNull()
  })
})
