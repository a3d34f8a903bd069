import type { Action } from '@reduxjs/toolkit'
import { act, renderHook } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import { phone } from '#test/phone'
import { createAppStore } from './createAppStore'
import { useOrderValidation } from './useOrderValidation'

const DAY = 86_400_000

const delivery = [rootActions.selectServiceMethod({ serviceMethod: 'Delivery' })]
const pickup = [rootActions.selectServiceMethod({ serviceMethod: 'Pickup' })]
const startedDelivery = [...delivery, rootActions.selectOrderTime({ orderTime: null, surchargeNotes: [] })]
const validated = rootActions.validateBasket.failure('offline')

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test.each<[order: string, route: string, restarts: boolean, choices: Action[], awayMs: number]>([
  ['a pickup from yesterday', 'basket', true, pickup, DAY],
  ['a pickup from tomorrow', 'basket', true, pickup, -DAY],
  ['a pickup from today', 'basket', false, pickup, DAY - 1],
  ['a pickup from yesterday', 'login', false, pickup, DAY],
  ['a started delivery without address', 'basket', true, startedDelivery, 0],
  ['a delivery without address', 'home', false, delivery, 0],
  ['a delivery without address', 'delivery_manual', false, delivery, 0],
  ['a delivery without address', 'confirmAddress', false, delivery, 0],
  ['a delivery from yesterday', 'delivery_manual', true, delivery, DAY],
  ['a delivery from yesterday', 'delivery_manual_addressList', false, delivery, DAY],
])('coming back to %s on %s restarts it: %s', async (_, route, restarts, choices, awayMs) => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: route, name: route })
  jest.spyOn(navigationRef, 'getRootState').mockImplementation()
  const navigate = jest.spyOn(navigationRef, 'dispatch').mockImplementation()
  const { store, restored } = createAppStore()
  await restored
  for (const choice of choices) store.dispatch(choice)
  // Ends the pricing that a start asks for, which would apply the same rule.
  store.dispatch(rootActions.clearBasket())
  store.dispatch(validated)
  renderHook(useOrderValidation, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> })

  jest.setSystemTime(Date.now() + awayMs)
  await act(async () => {
    phone.setAppState('active')
    await jest.advanceTimersByTimeAsync(0)
  })

  expect(selectBasketHeaderData(store.getState()) === undefined).toBe(restarts)
  expect(navigate).toHaveBeenCalledTimes(restarts ? 1 : 0)
})
