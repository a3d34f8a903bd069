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
import { unmountOnBlur } from './unmountOnBlur'
import { useBackButtonHandler } from './useBackButtonHandler'
import { useNavigationPersistence } from './useNavigationPersistence'

const Stack = createNativeStackNavigator()
const Tabs = createBottomTabNavigator()

function Page() {
  return <Text>Page {useRoute().name}</Text>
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
    <Tabs.Navigator>
      <Tabs.Screen name="menu" component={Page} />
      <Tabs.Screen name="myOrder" component={OrderStack} layout={unmountOnBlur} />
    </Tabs.Navigator>
  )
}

function Root(container: Pick<NavigationContainerProps, 'initialState' | 'onStateChange'>) {
  useBackButtonHandler((route) => route === 'login')
  return (
    <NavigationContainer ref={navigationRef} {...container}>
      <Stack.Navigator UNSTABLE_router={stackRouter({ tabs: { menu: [], myOrder: ['basket', 'payment'] } })}>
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
const rootRoutes = () => navigationRef.getRootState()?.routes ?? []
const current = () => getRoute(navigationRef)[1]

describe('navigating by name', () => {
  beforeEach(() => void render(<Root />))

  test('pops back to a route that is already in the stack', () => {
    go('login')
    go('timedOrder')
    go('login', { initState: 'register' })

    expect(rootRoutes()).toMatchObject([
      { name: 'home' },
      { name: 'login', params: { initState: 'register' } },
    ])
  })

  test('a new key pushes a second route of the same name, and a known key returns to its route', () => {
    const open = (key: string, params?: object) =>
      dispatch({ type: 'NAVIGATE', payload: { name: 'timedOrder', key, params } })

    open('TIMED_ORDER_1')
    open('TIMED_ORDER_2')
    expect(rootRoutes()).toHaveLength(3)

    open('TIMED_ORDER_1', { storeNo: 1 })
    expect(rootRoutes()).toMatchObject([{ name: 'home' }, { key: 'TIMED_ORDER_1', params: { storeNo: 1 } }])
  })

  test("reaches a route whose navigators are not mounted, above its stack's first screen", () => {
    go('payment', { step: 'card' })
    expect(current()).toMatchObject({ name: 'payment', params: { step: 'card' } })

    act(goBack)
    expect(current()?.name).toBe('basket')
  })

  test('reaches a nested route from a sibling tab and from a screen above the tabs', () => {
    go('menu')
    go('payment')
    expect(current()?.name).toBe('payment')

    go('login')
    go('basket')
    expect(current()?.name).toBe('basket')
    expect(rootRoutes().map(({ name }) => name)).toEqual(['home', 'tabs'])
  })

  test('a tab that unmounts on blur survives a screen above the tabs, but starts afresh after another tab', () => {
    go('payment')
    go('login')
    act(goBack)
    expect(current()?.name).toBe('payment')

    go('menu')
    expect(screen.queryByText('Page payment', { includeHiddenElements: true })).toBeNull()

    fireEvent.press(screen.getByText('myOrder'))
    expect(current()?.name).toBe('basket')
  })
})

test('the current route waits for the container, where other calls are dropped', async () => {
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

  const exitApp = jest.spyOn(backButton, 'exitApp').mockClear().mockReturnValue()
  act(() => {
    // The system closes the app when nobody handles the press.
    if (!phone.pressBack()) backButton.exitApp()
  })
  expect(exitApp).toHaveBeenCalledTimes(isStillOpen ? 0 : 1)
  expect(current()?.name).toBe(routeAfter)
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
    await screen.findByText('Page home')
    go('payment')
    go('menu')
    screen.unmount()

    render(<Restored />)
    await screen.findByText('Page menu')
    fireEvent.press(screen.getByText('myOrder'))
    expect(current()?.name).toBe('basket')
  })

  test('is not read in a build that turns restoring off', () => {
    jest.replaceProperty(settings, 'PERSIST_LAST_ROUTE', false)
    const load = jest.fn()

    expect(restore(load).current.isRestored).toBe(true)
    expect(load).not.toHaveBeenCalled()
  })
})

test.each([
  ['vantaros://pickup?vc=1&vc=2&name=a+b%26c', { vc: '2', name: 'a b&c' }],
  ['?pc=P001', { pc: 'P001' }],
  ['/menu?categoryCode=Menu.Pizza#top', { categoryCode: 'Menu.Pizza' }],
  ['https://[?vc=1', {}],
  [undefined, {}],
])('the query of %s is %j', (link, params) => expect(extractQueryParams(link)).toEqual(params))
