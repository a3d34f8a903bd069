/*
 * Runs the routers, the back button and the saved state together in a small app: a root stack
 * holds the tabs, and one tab holds a stack of its own. Tests act through the shared
 * `navigationRef` or by pressing tabs, then read the one page in front. Since that ref belongs to
 * the module, calls on it take effect only while a test has a container mounted. The last table
 * checks the reading of link queries alone.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import {
  CommonActions,
  NavigationContainer,
  useRoute,
  type NavigationAction,
  type NavigationContainerProps,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import { backButton } from '#/platform/back-button'
import { settings } from '#/platform/settings'
import { storage } from '#/platform/storage'
import { phone } from '#test/phone'
import { extractQueryParams } from './extractQueryParams'
import { getCurrentRoute, getRoute, goBack, navigationRef } from './navigationRef'
import { stackRouter } from './stackRouter'
import { tabRouter } from './tabRouter'
import { unmountOnBlur } from './unmountOnBlur'
import { useBackButtonHandler } from './useBackButtonHandler'
import { useNavigationPersistence } from './useNavigationPersistence'

const Stack = createNativeStackNavigator()
const Tabs = createBottomTabNavigator()

function Page() {
  const { name, params } = useRoute()
  return <Text testID="page">{params ? `${name} ${JSON.stringify(params)}` : name}</Text>
}

function OrderStack() {
  return (
    <Stack.Navigator UNSTABLE_router={stackRouter()}>
      <Stack.Screen name="basket" component={Page} />
      <Stack.Screen name="payment" component={Page} />
    </Stack.Navigator>
  )
}

function TabBar() {
  return (
    <Tabs.Navigator initialRouteName="menu" backBehavior="initialRoute" UNSTABLE_router={tabRouter('menu')}>
      <Tabs.Screen name="account" component={Page} />
      <Tabs.Screen name="menu" component={Page} />
      <Tabs.Screen name="myOrder" component={OrderStack} layout={unmountOnBlur} />
    </Tabs.Navigator>
  )
}

/**
 * The tree lets the root find screens by bare name: `payment` becomes `tabs` with `screen:
 * 'myOrder'`, and within that `screen: 'payment'`. The empty list marks `menu` as a tab without
 * inner screens.
 */
const router = stackRouter({ tabs: { menu: [], myOrder: ['basket', 'payment'] } }, 'home', 'tabs')

function Root(container: Pick<NavigationContainerProps, 'initialState' | 'onStateChange'>) {
  // Effects of children run first, so the container has subscribed to the back button before this
  // hook does, and the hook is asked first.
  useBackButtonHandler((route) => route === 'login')
  return (
    <NavigationContainer ref={navigationRef} {...container}>
      <Stack.Navigator UNSTABLE_router={router}>
        <Stack.Screen name="home" component={Page} />
        <Stack.Screen name="login" component={Page} />
        <Stack.Screen name="timedOrder" component={Page} />
        <Stack.Screen name="tabs" component={TabBar} />
      </Stack.Navigator>
    </NavigationContainer>
  )
}

const dispatch = (action: NavigationAction) => act(() => navigationRef.dispatch(action))
const go = (name: string, params?: object) => dispatch(CommonActions.navigate(name, params))
/** Fails unless one page is in front, so also on a blank screen. */
const expectShown = (page: string) => expect(screen.getByTestId('page')).toHaveTextContent(page)

describe('navigating by name', () => {
  // `void` hides the render result from Jest, which accepts only a promise or nothing from a hook.
  beforeEach(() => void render(<Root />))

  test('pops back to a route that is already in the stack', () => {
    go('login')
    go('timedOrder')
    go('login', { initState: 'register' })
    expectShown('login {"initState":"register"}')

    // Returning to `login` closed `timedOrder`, so a single step back reaches `home`.
    act(goBack)
    expectShown('home')
  })

  test('a new key pushes a second route of the same name, and a known key returns to its route', () => {
    const open = (storeNo: number) =>
      dispatch({
        type: 'NAVIGATE',
        payload: { name: 'timedOrder', key: `ORDER_${storeNo}`, params: { storeNo } },
      })

    open(1)
    open(2)
    expectShown('timedOrder {"storeNo":2}')
    act(goBack)
    expectShown('timedOrder {"storeNo":1}')

    open(2)
    // `ORDER_1` still lies beneath `ORDER_2`. Returning to it drops `ORDER_2`, so the next step
    // back reaches `home`, not store 2.
    open(1)
    expectShown('timedOrder {"storeNo":1}')
    act(goBack)
    expectShown('home')
  })

  test("reaches a route whose navigators are not mounted, above its stack's first screen", () => {
    go('payment', { step: 'card' })
    expectShown('payment {"step":"card"}')

    // Nobody opened `basket`. It lies beneath `payment` because `nestedDestination` sends
    // `initial: false`.
    act(goBack)
    expectShown('basket')
  })

  test('reaches a nested route from a sibling tab and from a screen above the tabs', () => {
    go('menu')
    go('payment')
    expectShown('payment')

    go('login')
    go('basket')
    expectShown('basket')
    // The first step back is taken by the tabs, which return to their initial route. The second
    // leaves them for `home`, as `login` was closed on the way to `basket`.
    act(goBack)
    expectShown('menu')
    act(goBack)
    expectShown('home')
  })

  test('a tab that unmounts on blur survives a screen above the tabs, but starts afresh after another tab', () => {
    go('payment')
    go('login')
    act(goBack)
    expectShown('payment')

    // This changes the tabs' own state, so the order stack is unmounted. Covering the tabs with
    // `login` left that state alone.
    go('menu')
    fireEvent.press(screen.getByText('myOrder'))
    expectShown('basket')
  })

  test('a tab that unmounts on blur is drawn again when it is named from outside the tabs', () => {
    go('basket')
    go('menu')
    // The tab is selected from above, through the parameters of `tabs`. If `WhileSelected` missed
    // that change, the tab would stay blank and no page would be found.
    go('tabs', { screen: 'myOrder' })
    expectShown('basket')
  })
})

test('going to the bottom route closes all others, though the stack began without it', () => {
  render(<Root initialState={{ routes: [{ name: 'tabs' }] }} />)
  go('login')
  // There is no `home` to return to, so the router puts a new one in an emptied stack: `[tabs,
  // login]` becomes `[home]`.
  go('home')
  expectShown('home')
  expect(navigationRef.canGoBack()).toBe(false)
})

test('a kept route stays open beneath screens that were opened before it', () => {
  const keyed = { type: 'NAVIGATE', payload: { name: 'timedOrder', key: 'ORDER_1' } }
  render(<Root />)
  go('login')
  dispatch(keyed)
  go('tabs')
  expectShown('menu')

  // The stack is home, login, timedOrder, tabs. `login` at index 1 lies beneath the kept `tabs` at
  // index 3, so a second one is pushed; popping back to the first would close `tabs`.
  go('login')
  // While `tabs` is open, its key is appended to `ORDER_1`, which is taken further down. The
  // second dispatch finds the route that the first one pushed and adds nothing.
  dispatch(keyed)
  dispatch(keyed)
  expectShown('timedOrder')
  act(goBack)
  expectShown('login')
  act(goBack)
  expectShown('menu')
  act(goBack)
  expectShown('timedOrder')

  go('tabs')
  go('home')
  expect(navigationRef.canGoBack()).toBe(false)
})

test('the current route waits for the container, where other calls are dropped', async () => {
  // Nothing is rendered yet, so this promise can settle only through the `ready` event.
  const route = getCurrentRoute()
  goBack()
  expect(getRoute(navigationRef)).toEqual([null, null])

  render(<Root />)
  await expect(route).resolves.toMatchObject({ name: 'home' })
})

test.each([
  ['goes back where there is history', ['timedOrder'], true, 'home'],
  ['leaves the app on an exit route, whatever lies behind it', ['login'], false, 'login'],
  ['leaves the app when there is nothing to go back to', [], false, 'home'],
])('the back button %s', (_, visited, isStillOpen, routeAfter) => {
  render(<Root />)
  visited.forEach((name) => go(name))

  // `spyOn` hands back a spy that is already in place, with its calls, so the count is cleared for
  // each case.
  const exitApp = jest.spyOn(backButton, 'exitApp').mockClear().mockReturnValue()
  // On `login` the hook calls `exitApp` itself and reports the press as handled; with nothing
  // behind, it declines and the fallback below calls it. Either way the spy counts one call.
  act(() => {
    // The system closes the app when nobody handles the press.
    if (!phone.pressBack()) backButton.exitApp()
  })
  expect(exitApp).toHaveBeenCalledTimes(isStillOpen ? 0 : 1)
  expectShown(routeAfter)
})

describe('the saved navigation state', () => {
  const saved = { index: 1, routes: [{ name: 'home' }, { name: 'login', params: { initState: 'login' } }] }
  const restore = (load: () => Promise<unknown>) =>
    renderHook(() => useNavigationPersistence({ load, save: () => Promise.resolve() }, 'KEY')).result

  test.each([
    ['is restored', () => Promise.resolve(saved), saved],
    ['counts as none when damaged', () => Promise.resolve({ routes: 'home' }), undefined],
    ['counts as none when it cannot be read', () => Promise.reject(new Error('locked')), undefined],
  ])('%s', async (_, load, state) => {
    const result = restore(load)
    // The container takes its initial state only when it mounts, so it must not be drawn before
    // loading has settled, whether well or badly.
    expect(result.current.isRestored).toBe(false)

    await waitFor(() => expect(result.current.isRestored).toBe(true))
    expect(result.current.initialNavigationState).toEqual(state)
  })

  test('reopens the screen that was left, not the one that was last asked for by name', async () => {
    function Restored() {
      const { isRestored, initialNavigationState, onNavigationStateChange } = useNavigationPersistence(
        storage,
        'KEY',
      )
      return (
        isRestored && <Root initialState={initialNavigationState} onStateChange={onNavigationStateChange} />
      )
    }
    render(<Restored />)
    await screen.findByTestId('page')
    go('payment')
    // The tabs handle this themselves, so the root's `tabs` route still carries the directions to
    // `payment`. Saved as they are, they would be followed on the next mount.
    go('menu')
    screen.unmount()

    render(<Restored />)
    await screen.findByTestId('page')
    expectShown('menu')
    // The order tab's route was given directions too, one level down, which is why they are
    // removed from nested states as well.
    fireEvent.press(screen.getByText('myOrder'))
    expectShown('basket')
  })

  test('shows the initial tab in place of one that is gone', () => {
    // The saved index 1 points at `offers`, which `TabBar` lacks. `tabRouter` then focuses `menu`,
    // where the first tab would be `account`.
    const tabs = { index: 1, routes: [{ name: 'menu' }, { name: 'offers' }] }
    render(<Root initialState={{ routes: [{ name: 'tabs', state: tabs }] }} />)
    expectShown('menu')
  })

  test('is not read in a build that turns restoring off', () => {
    jest.replaceProperty(settings, 'PERSIST_LAST_ROUTE', false)
    const load = jest.fn()

    // No waiting is needed: with restoring off, the hook starts out as restored, with no state.
    expect(restore(load).current.isRestored).toBe(true)
    expect(load).not.toHaveBeenCalled()
  })
})

// Of a repeated name the last value wins, so `vc=1&vc=2` gives `2`. The unclosed bracket makes
// `URL` throw, which yields an empty record.
test.each([
  ['vantaros://pickup?vc=1&vc=2&name=a+b%26c', { vc: '2', name: 'a b&c' }],
  ['?pc=P001', { pc: 'P001' }],
  ['/menu?categoryCode=Menu.Pizza#top', { categoryCode: 'Menu.Pizza' }],
  ['https://[?vc=1', {}],
  [undefined, {}],
])('the query of %s is %j', (link, params) => expect(extractQueryParams(link)).toEqual(params))
