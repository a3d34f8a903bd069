import { act, screen, waitFor } from '@testing-library/react-native'
import { storeQuery } from '#/graphql/generated/documents'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import { renderHookInApp } from '#test/renderHookInApp'
import { chooseStore, WATTLE_STREET } from '#test/startedOrder'
import { planStart, type Slot, type StoreStatus } from './planStart'
import { useStartOrder } from './useStartOrder'

const LATER = '2040-03-05T18:00:00+11:00'
const divertedTo = (storeNo: number | null): StoreStatus => ({
  currentStoreStatus: 'ServiceMethodDiverted',
  currentStoreDivertToStoreNo: storeNo,
})

async function renderAtNorthgate(flags: Record<string, boolean> = { ServiceMethodOverrides: true }) {
  const app = await renderHookInApp(useStartOrder, { flags, otherRoutes: ['menuTabNavigator'] })
  await chooseStore(app.store, { serviceMethod: 'Delivery', storeNo: 1006 })
  return {
    ...app,
    header: () => selectBasketHeaderData(app.store.getState()),
    start: (slot?: Slot, status?: StoreStatus) => act(async () => void app.result().startOrder(slot, status)),
  }
}

const route = () => navigationRef.getCurrentRoute()?.name
const menuOpens = () => waitFor(() => expect(route()).toBe('menuTabNavigator'))

test.each<[Slot | undefined, StoreStatus | undefined, string, number | undefined]>([
  [undefined, undefined, 'ASAP', undefined],
  [{}, divertedTo(7), 'ASAP', 7],
  [{ slotTime: LATER, timeSlotStatus: 'Available' }, divertedTo(7), LATER, undefined],
  [{ slotTime: LATER, timeSlotStatus: 'ServiceMethodDiverted' }, divertedTo(7), LATER, 7],
  [{ timeSlotStatus: 'ServiceMethodDiverted', timeSlotDivertToStoreNo: 8 }, divertedTo(7), 'ASAP', 8],
  [undefined, divertedTo(0), 'ASAP', undefined],
])('slot %j at store %j is for %s and diverted to %s', (slot, status, time, divertToStoreNo) =>
  expect(planStart(slot, status)).toEqual({ time, divertToStoreNo }),
)

test('without the flag, a diverted store starts the order itself', async () => {
  const { start, header, store, sandbox } = await renderAtNorthgate({})
  await start(undefined, divertedTo(1001))

  expect(route()).toBe('menuTabNavigator')
  expect(header()).toMatchObject({ storeNo: 1006, time: null, scheduleType: 'NOW' })
  await waitFor(() => expect(store.getState().menuReducer.menuMetaData?.storeNo).toBe(1006))
  expect(sandbox.events('UBO.MOBILE.Flow.OrderTime.TimeSelected')[0]?.properties).toMatchObject({
    Time: 'ASAP',
  })
  expect(store.getState().lastOrderDetailsReducer).toEqual({})
})

test('a start that outruns the load of its store is for that store, not for one used before', async () => {
  const { start, header, store, sandbox } = await renderAtNorthgate({})
  const { store: fernleigh } = await fetchQuery(storeQuery, { storeNo: 1002 })
  sandbox.hold('store')

  act(() => void store.dispatch(rootActions.setStore(fernleigh)))
  await start()
  expect(header()?.storeNo).toBe(1002)

  act(() => void store.dispatch(rootActions.addCustomerAddress(WATTLE_STREET)))
  await start()
  expect(header()?.storeNo).toBe(WATTLE_STREET.storeNo)
})

test('a diversion moves the order and its address before the menu is fetched', async () => {
  const { start, header, store, sandbox } = await renderAtNorthgate()
  act(() => void store.dispatch(rootActions.savePickupStoreLocationId('1006-1')))
  await start({ slotTime: LATER }, divertedTo(1001))
  await menuOpens()

  expect(header()).toMatchObject({ storeNo: 1001, time: LATER, scheduleType: 'SELECT' })
  expect(store.getState().basketReducer.selectedDeliveryAddress?.storeNo).toBe(1001)
  const loads = sandbox.requests('store').filter(({ variables }) => variables?.storeNo === 1001)
  expect(loads.filter(({ variables }) => variables?.locationId)).toEqual([])
  await waitFor(() => expect(store.getState().menuReducer.menuMetaData?.storeNo).toBe(1001))
  expect(sandbox.events('UBO.MOBILE.Flow.TimedOrder.StoreDiverted')[0]?.properties).toMatchObject({
    StoreNo: 1006,
    DivertedStoreNo: 1001,
  })
})

test('the last order keeps its address with its own store, however often a diverted order is started', async () => {
  const { start, header, store } = await renderAtNorthgate({
    ServiceMethodOverrides: true,
    HomepageQuickStart: true,
  })
  await start(undefined, divertedTo(1001))
  await menuOpens()
  await waitFor(() => expect(store.getState().storeReducer.currentStore?.storeNo).toBe(1001))
  // The customer is back from the menu.
  await start({ slotTime: LATER })

  expect(header()).toMatchObject({ storeNo: 1001, time: LATER })
  expect(store.getState().lastOrderDetailsReducer.deliveryAddress?.additionalProperties?.storeNo).toBe('1006')
})

test('an order that outlasts its customer’s session teaches the next one nothing of their account', async () => {
  const { start, store } = await renderAtNorthgate({ HomepageQuickStart: true })
  const lent = { ...WATTLE_STREET, deliveryInstructions: 'Ring the top bell' }
  act(() => {
    store.dispatch(rootActions.migrateLogin('customer-leo'))
    store.dispatch(
      rootActions.addCustomerAddress({ ...lent, fromAccount: 'customer-mia|12|Wattle Street||||' }),
    )
  })
  await start()

  const { customerReducer, lastOrderDetailsReducer } = store.getState()
  expect(lastOrderDetailsReducer.deliveryAddress).toBeDefined()
  expect(JSON.stringify([customerReducer, lastOrderDetailsReducer])).not.toContain('Ring the top bell')
})

test("a diversion to the order's own store starts there", async () => {
  const { start, header, result } = await renderAtNorthgate()
  await start({ slotTime: LATER }, divertedTo(1006))
  await menuOpens()

  expect(header()).toMatchObject({ storeNo: 1006, time: LATER })
  expect(result().divertState).toBeUndefined()
})

test('a diversion whose store fails to load says so, and can be tried again', async () => {
  const { start, header, result, sandbox } = await renderAtNorthgate()
  sandbox.fail('store', { error: 'Out of service' })
  await start(undefined, divertedTo(1001))

  await screen.findByText('Something went wrong, please try again')
  expect(result().divertState).toBeUndefined()
  expect(route()).toBe('subject')

  sandbox.restore()
  await start(undefined, divertedTo(1001))
  await menuOpens()
  expect(header()?.storeNo).toBe(1001)
})

test('a new start calls off a pending diversion', async () => {
  const { start, header, result, store, sandbox } = await renderAtNorthgate()
  const storeLoad = sandbox.hold('store')
  await start({ slotTime: LATER }, divertedTo(1001))
  expect(result()).toMatchObject({ divertState: 'Diverting', currentOrderTime: LATER })

  await start()
  storeLoad.release()
  await waitFor(() => expect(store.getState().menuReducer.menu).toBeDefined())

  expect(header()).toMatchObject({ storeNo: 1006, time: null })
  expect(store.getState().storeReducer.currentStore?.storeNo).toBe(1006)
})

test('an order that is chosen meanwhile calls off a pending diversion', async () => {
  const { start, header, result, store, sandbox } = await renderAtNorthgate()
  const storeLoad = sandbox.hold('store', { times: 1 })
  await start({ slotTime: LATER }, divertedTo(1001))

  await chooseStore(store, { storeNo: 1002 })
  storeLoad.release()
  await waitFor(() => expect(result().divertState).toBeUndefined())
  expect(header()).toMatchObject({ serviceMethod: 'Pickup', storeNo: 1002 })
  expect(route()).toBe('subject')
})

test('the last order keeps the pickup store and the delivery address side by side', async () => {
  const { start, result, store, rerender } = await renderAtNorthgate({ HomepageQuickStart: true })
  act(() => void store.dispatch(rootActions.saveNewLastOrder({ storeNo: 1004, lastOrderId: 'order-1' })))

  await start()
  const { deliveryAddress, ...rest } = store.getState().lastOrderDetailsReducer
  expect(rest).toEqual({ lastServiceMethod: 'Delivery', storeNo: 1004, lastOrderId: 'order-1' })
  expect(deliveryAddress).toBeDefined()

  await chooseStore(store, { storeNo: 1002 })
  // A start can close the screen that it was pressed on.
  act(() => {
    void result().startOrder()
    rerender(null)
  })
  expect(store.getState().lastOrderDetailsReducer).toEqual({
    lastServiceMethod: 'Pickup',
    storeNo: 1002,
    deliveryAddress,
    lastOrderId: 'order-1',
  })
})
