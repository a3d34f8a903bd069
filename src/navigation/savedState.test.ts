import { restorableState } from './savedState'

const stack = (...names: string[]) => ({ index: names.length - 1, routes: names.map((name) => ({ name })) })

const tabs = (shown: string, names: string[]) => ({
  index: 0,
  routes: [{ name: 'menuTabNavigator', state: { ...stack(...names), index: names.indexOf(shown) } }],
})

test.each([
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
])('the upgrade and account screens are never restored (%#)', (saved, restored) => {
  expect(restorableState(saved)).toEqual(restored)
})
