import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import { getCustomerToken } from '#/services/customer/customerToken'
import { useCustomerDetails } from '#/services/customer/useCustomerDetails'
import { navigate, navigationRef } from '#/services/routing/navigationRef'
import { selectIsSessionChecked } from '#/state/selectors/sessionSelectors'
import { renderSignedIn } from '#test/renderSignedIn'
import { webPage } from '#test/webPage'
import { ProfileCompletionScene } from './ProfileCompletionScene'
import { useNavigateProfileCompletion } from './useNavigateProfileCompletion'

const page = webPage('webview-profile-completion')
const currentRoute = () => navigationRef.getCurrentRoute()?.name

function Root() {
  useNavigateProfileCompletion()
  return <Text>{useCustomerDetails().customer?.name}</Text>
}

type Prepare = NonNullable<Parameters<typeof renderSignedIn>[1]>['prepare']

const launchAs = (customerId: string, CustomerProfileCompletionScreen = true, prepare?: Prepare) =>
  renderSignedIn(<Root />, {
    customerId,
    prepare,
    otherRoutes: ['forceUpgrade'],
    flags: { customers: true, CustomerProfileCompletionScreen },
    scenes: { profileCompletion: ProfileCompletionScene },
  })

test.each([
  ['customer-mia', true],
  ['customer-sam', false],
])('%s is left alone while the flag is %s', async (customerId, flag) => {
  await launchAs(customerId, flag)
  expect(currentRoute()).toBe('subject')
})

test('only the exact success message closes the screen, and the customer stays signed in', async () => {
  const { sandbox, rerender } = await launchAs('customer-sam')
  await screen.findByTestId('webview-profile-completion')
  await page.post('"profile-completion-successful"')
  expect(currentRoute()).toBe('profileCompletion')

  const sam = sandbox.state.data.customers.find(({ id }) => id === 'customer-sam')!
  Object.assign(sam, { name: 'Sam', phoneNumber: '0491570156', termsAndConditionsAccepted: true })
  await page.post('profile-completion-successful')
  expect(currentRoute()).toBe('subject')
  expect(sandbox.requests('logout')).toEqual([])
  expect(await getCustomerToken()).not.toBeNull()

  // An outage mounts the navigation again.
  await screen.findByText('Sam')
  rerender(<Root key="after" />)
  expect(currentRoute()).toBe('subject')
})

test('an outage, which takes the whole navigation away, does not sign the customer out', async () => {
  const { sandbox } = await launchAs('customer-sam')
  await screen.findByTestId('webview-profile-completion')
  screen.unmount()

  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(sandbox.requests('logout')).toEqual([])
  expect(await getCustomerToken()).not.toBeNull()
})

test.each([
  ['the header', () => fireEvent.press(screen.getByRole('button', { name: 'back' }))],
  ['a swipe', () => act(() => navigationRef.goBack())],
])('leaving by %s signs the customer out', async (_, leave) => {
  await launchAs('customer-sam')
  await screen.findByTestId('webview-profile-completion')
  leave()
  await waitFor(async () => expect(await getCustomerToken()).toBeNull())
})

test('the page comes back when iOS takes it away, as it does when a modal screen opens beneath', async () => {
  const { sandbox } = await launchAs('customer-sam')
  await screen.findByTestId('webview-profile-completion')
  const target = navigationRef.getRootState()?.key
  const { key: source } = navigationRef.getCurrentRoute()!
  act(() => navigationRef.dispatch({ ...StackActions.pop(), source, target }))

  expect(await screen.findByTestId('webview-profile-completion')).toBeVisible()
  expect(navigationRef.getCurrentRoute()?.key).not.toBe(source)
  expect(sandbox.requests('logout')).toEqual([])
})

test('a forced upgrade stays in front of the page', async () => {
  let answer = () => {}
  const { store } = await launchAs('customer-sam', true, ({ sandbox }) => {
    answer = sandbox.hold('customer').release
  })
  act(() => navigate('forceUpgrade'))
  answer()
  await waitFor(() => expect(selectIsSessionChecked(store.getState())).toBe(true))
  expect(currentRoute()).toBe('forceUpgrade')

  act(() => navigationRef.goBack())
  expect(currentRoute()).toBe('profileCompletion')
})
