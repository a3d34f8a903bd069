import type { InitialState } from '@react-navigation/native'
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
  expect(restorableState(saved)).toEqual(restored)
})

test('a link that opened a search on home does not open it again at the next launch', () => {
  const saved = routes({ name: 'home', params: { deepLinkUrl: 'vantaros://delivery' } })
  expect(restorableState(saved)).toEqual(stack('home'))
})
