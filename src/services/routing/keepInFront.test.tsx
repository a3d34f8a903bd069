/*
 * Checks which root routes remain, and in what order, when something opens while
 * `profileCompletion` is in front. Each case mounts a container, builds the stack home,
 * myAccountModal, profileCompletion, runs one action and compares the route names from bottom to
 * top.
 */
import { CommonActions, NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react-native'
import { keepInFront } from './keepInFront'
import { goBack, navigate, navigationRef, resetRoot } from './navigationRef'
import { stackRouter } from './stackRouter'

const { Navigator, Screen } = createNativeStackNavigator()
const Page = () => null
const router = keepInFront(stackRouter([], 'home'), 'profileCompletion', 'forceUpgrade')

const Account = () => (
  <Navigator>
    <Screen name="menu" component={Page} />
    <Screen name="details" component={Page} />
  </Navigator>
)

const routes = () => navigationRef.getRootState()?.routes ?? []

function navigateWithinAccount() {
  // Index 1 is `myAccountModal`. Targeting the key of its inner stack makes that stack handle the
  // action, and the root hears of it only as a change of focus. That exercises
  // `getStateForRouteFocus` in `keepInFront`, without which the screen in front would be popped.
  const target = routes()[1]?.state?.key
  navigationRef.dispatch({ ...CommonActions.navigate('details'), target })
}

test.each<[string, () => void, string[]]>([
  ['another screen', () => navigate('login'), ['home', 'myAccountModal', 'login', 'profileCompletion']],
  ['the bottom screen', () => navigate('home'), ['home', 'profileCompletion']],
  ['a new stack', () => resetRoot({ routes: [{ name: 'tracker' }] }), ['tracker', 'profileCompletion']],
  ['a screen within one behind', navigateWithinAccount, ['home', 'myAccountModal', 'profileCompletion']],
  [
    'the exception',
    () => navigate('forceUpgrade'),
    ['home', 'myAccountModal', 'profileCompletion', 'forceUpgrade'],
  ],
  ['what lies behind, by going back', goBack, ['home', 'myAccountModal']],
])('the screen in front, on opening %s', (_, open, expected) => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Navigator UNSTABLE_router={router}>
        <Screen name="home" component={Page} />
        <Screen name="myAccountModal" component={Account} />
        {['login', 'tracker', 'forceUpgrade', 'profileCompletion'].map((name) => (
          <Screen key={name} name={name} component={Page} />
        ))}
      </Navigator>
    </NavigationContainer>,
  )
  act(() => navigate('myAccountModal'))
  act(() => navigate('profileCompletion'))
  // Noted before the action, because a name alone would also match a new route that had lost the
  // screen's contents.
  const { key } = navigationRef.getCurrentRoute() ?? {}

  act(open)
  expect(routes().map(({ name }) => name)).toEqual(expected)
  // It is the same screen still, with whatever has been typed into it.
  if (expected.includes('profileCompletion')) expect(routes().map((route) => route.key)).toContain(key)
})
