import type { InitialState } from '@react-navigation/native'
import { rootActions } from '#/state/rootActions'
import { stateAfter } from '#test/stateAfter'
import { restorableState } from './savedState'

const stack = (...names: string[]) => ({ index: names.length - 1, routes: names.map((name) => ({ name })) })

const tabs = (shown: string, names: string[]) => ({
  index: 0,
  routes: [{ name: 'menuTabNavigator', state: { ...stack(...names), index: names.indexOf(shown) } }],
})

const halves = (...names: string[]) => ({ name: 'halfAndHalf', state: stack(...names) })
const routes = (...list: InitialState['routes']) => ({ index: list.length - 1, routes: list })

test.each([
  [stack('menuTabNavigator', 'hardUpsell', 'payment'), stack('menuTabNavigator', 'payment')],
  [routes(halves('halfAndHalf', 'halfPizzaList')), routes(halves('halfAndHalf'))],
  [
    routes({ name: 'product' }, halves('halfAndHalf'), { name: 'product', params: { isPortion: true } }),
    routes({ name: 'product' }, halves('halfAndHalf')),
  ],
  [stack('home', 'menuTabNavigator'), stack('home', 'menuTabNavigator')],
  [stack('home', 'menuTabNavigator', 'forceUpgrade'), stack('home', 'menuTabNavigator')],
  [stack('forceUpgrade'), undefined],
  [stack('home', 'myAccountModal', 'profileCompletion'), stack('home')],
  [
    tabs('myAccount', ['myAccount', 'moreOptions', 'storeMenu']),
    tabs('storeMenu', ['moreOptions', 'storeMenu']),
  ],
  [
    tabs('moreOptions', ['myAccount', 'moreOptions', 'storeMenu']),
    tabs('moreOptions', ['moreOptions', 'storeMenu']),
  ],
])('screens that could not carry on are never restored (%#)', (saved, restored) => {
  expect(restorableState(saved, stateAfter())).toEqual(restored)
})

test('a link that opened a search on home does not open it again at the next launch', () => {
  const saved = routes({ name: 'home', params: { deepLinkUrl: 'vantaros://delivery' } })
  expect(restorableState(saved, stateAfter())).toEqual(stack('home'))
})

test.each([
  ['a day ago', false, '2026-03-02T12:00:00Z'],
  ['in five days', true, '2026-03-08T12:00:00Z'],
  ['at a time that the phone does not know', false, undefined],
])('two days on, the tracker of an order due %s is restored: %s', (_, isRestored, pickUpOrDeliveryTime) => {
  jest.useFakeTimers({ now: new Date('2026-03-01T12:00:00Z') })
  const state = stateAfter(
    rootActions.addToLocalKivOrderHistory('that'),
    rootActions.saveNewHistoryOrder({ orderId: 'that', pickUpOrDeliveryTime }),
  )
  jest.setSystemTime(new Date('2026-03-03T12:00:00Z'))

  const saved = routes({ name: 'menuTabNavigator' }, { name: 'tracker', params: { order: 'that' } })
  expect(restorableState(saved, state)?.routes).toHaveLength(isRestored ? 2 : 1)
  jest.useRealTimers()
})
