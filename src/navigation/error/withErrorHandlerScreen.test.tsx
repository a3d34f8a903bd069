/*
 * Drives a failure through the real store, providers and navigation: a guarded navigator opens a
 * route whose component throws, the failure event is read from the sandbox, and the retry button
 * brings the home route back. The guard wraps the whole navigator and not the single scene, so the
 * navigator goes down together with the route that failed.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { AppProviders } from '#/app/AppProviders'
import { createAppStore } from '#/app/store/createAppStore'
import { navigate, navigationRef } from '#/services/routing/navigationRef'
import { installSandbox } from '#test/installSandbox'
import { phone } from '#test/phone'
import { withErrorHandlerScreen } from './withErrorHandlerScreen'

const { Navigator, Screen } = createNativeStackNavigator()

const Home = () => <Text>Home</Text>

function Broken(): never {
  throw new Error('No dough')
}

const Root = withErrorHandlerScreen(() => (
  <Navigator>
    <Screen name="home" component={Home} />
    <Screen name="addressSearchResults" component={Broken} />
  </Navigator>
))

test('a screen that takes the root navigator down is reported with its route but no address, and the app starts over', async () => {
  // React logs the errors that a boundary catches, and this keeps the expected one out of the
  // output.
  jest.spyOn(console, 'error').mockImplementation()
  const sandbox = installSandbox()
  phone.storage.set('USER_COUNTRY', 'AU')
  const { store, restored } = createAppStore()
  await restored
  render(
    <Provider store={store}>
      <AppProviders>
        <NavigationContainer ref={navigationRef}>
          <Root />
        </NavigationContainer>
      </AppProviders>
    </Provider>,
  )
  await waitFor(() => expect(navigationRef.isReady()).toBe(true))

  // The params mix values that may be reported with ones that may not: storeNo stays 7001, while
  // unitNo and the whole of chome arrive as "(private)".
  const chome = { uid: 0, name: '灯町1丁目', additionalData: { storeNo: 7001, rawAddress: null } }
  await act(async () => navigate('addressSearchResults', { storeNo: 7001, address: { unitNo: '3' }, chome }))
  await waitFor(() =>
    expect(sandbox.events('UBO.MOBILE.Flow.Error.Mobile')[0]?.properties).toMatchObject({
      message: 'No dough',
      name: 'addressSearchResults',
      params: '{"storeNo":7001,"address":{"unitNo":"(private)"},"chome":"(private)"}',
    }),
  )

  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }))
  expect(await screen.findByText('Home')).toBeOnTheScreen()
})
