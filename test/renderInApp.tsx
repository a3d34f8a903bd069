import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { render, waitFor } from '@testing-library/react-native'
import type { ComponentType, ReactNode } from 'react'
import { Provider } from 'react-redux'
import { AppProviders } from '#/app/AppProviders'
import { createAppStore } from '#/app/store/createAppStore'
import { OrderDetailsPillProvider } from '#/components/app-frame/OrderDetailsPillProvider'
import { SpotlightProvider } from '#/components/app-frame/SpotlightProvider'
import { engagementService } from '#/platform/engagement/sdk'
import { splash } from '#/platform/splash'
import { navigationRef } from '#/services/routing/navigationRef'
import { stackRouter } from '#/services/routing/stackRouter'
import type { Sandbox } from '../sandbox/createSandbox'
import { installSandbox } from './installSandbox'
import { phone } from './phone'

type Store = ReturnType<typeof createAppStore>['store']

type Options = {
  flags?: Sandbox['state']['flags']
  market?: string
  /** The route that shows the subject. */
  route?: { name: string; params?: object }
  /** Empty routes that the subject may open; `navigationRef.getCurrentRoute()` tells where it went. */
  otherRoutes?: string[]
  /** Further routes with their real screens, for a screen that closes itself or opens the next. */
  scenes?: Record<string, ComponentType>
  /** Runs before the first draw. Backend requests wait until the providers have mounted. */
  prepare?: (app: { store: Store; sandbox: Sandbox }) => unknown
}

const { Navigator, Screen } = createNativeStackNavigator()
const EmptyScene = () => null

/** Draws the subject as a screen inside the app's real providers, with a sandbox of its own. */
export async function renderInApp(subject: ReactNode, options: Options = {}) {
  const {
    flags,
    market = 'AU',
    route = { name: 'subject' },
    otherRoutes = [],
    scenes = {},
    prepare,
  } = options
  const sandbox = installSandbox()
  Object.assign(sandbox.state.flags, flags)
  phone.storage.set('USER_COUNTRY', market)
  // Every launch finds Swrve unstarted, but here its stand-in lives as long as the test file.
  engagementService.stopTracking()

  const { store, restored } = createAppStore()
  await restored
  await prepare?.({ store, sandbox })

  const app = (content: ReactNode) => (
    <Provider store={store}>
      <AppProviders>
        <NavigationContainer ref={navigationRef} onReady={() => splash.hide()}>
          <OrderDetailsPillProvider>
            <SpotlightProvider>
              <Navigator UNSTABLE_router={stackRouter()}>
                <Screen name={route.name} initialParams={route.params}>
                  {() => content}
                </Screen>
                {otherRoutes.map((name) => (
                  <Screen key={name} name={name} component={EmptyScene} />
                ))}
                {Object.entries(scenes).map(([name, Scene]) => (
                  <Screen key={name} name={name} component={Scene} />
                ))}
              </Navigator>
            </SpotlightProvider>
          </OrderDetailsPillProvider>
        </NavigationContainer>
      </AppProviders>
    </Provider>
  )

  const { rerender } = render(app(subject))
  await waitFor(() => expect(navigationRef.isReady()).toBe(true))

  return { store, sandbox, rerender: (content: ReactNode) => rerender(app(content)) }
}
