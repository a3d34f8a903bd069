import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { DebugScreen } from '#/features/debug/DebugScreen'
import { FeatureFlagScene } from '#/features/debug/FeatureFlagScene'
import { OopsScreen } from '#/features/outage/OopsScreen'
import { useIssueType } from '#/features/outage/useIssueType'
import { WebDetourScene } from '#/features/outage/WebDetourScene'
import { splash } from '#/platform/splash'
import { navigationRef } from '#/services/routing/navigationRef'
import { stackRouter } from '#/services/routing/stackRouter'
import { useBackButtonHandler } from '#/services/routing/useBackButtonHandler'
import { canExit } from './canExit'
import { withErrorHandlerScreen } from './error/withErrorHandlerScreen'
import { FEATURE_FLAG_HEADER, pageHeader } from './headers/pageHeader'
import { DOCUMENT_TITLE, NO_HEADER } from './navigatorOptions'
import { TextsBoundary } from './TextsBoundary'

type OopsRoutes = Record<'oopsScreen' | 'debugScreen' | 'featureFlag' | 'webDetour', undefined>

const { Navigator, Screen } = createNativeStackNavigator<OopsRoutes>()

const DEBUG_HEADER = pageHeader({ trackingId: 'debug-view-header', testID: 'debug-screen', title: 'Debug' })

const OopsStack = withErrorHandlerScreen(() => (
  <Navigator
    screenLayout={({ children }) => <TextsBoundary>{children}</TextsBoundary>}
    UNSTABLE_router={stackRouter()}
  >
    <Screen name="oopsScreen" component={OopsScreen} options={NO_HEADER} />
    <Screen name="debugScreen" getComponent={() => DebugScreen} options={DEBUG_HEADER} />
    <Screen name="featureFlag" getComponent={() => FeatureFlagScene} options={FEATURE_FLAG_HEADER} />
  </Navigator>
))

/** A container is never ready without a navigator, so even a lone scene stands in one. */
const DetourStack = () => (
  <Navigator>
    <Screen name="webDetour" component={WebDetourScene} options={NO_HEADER} />
  </Navigator>
)

/** All that there is of the app during an outage. Nothing of its state is saved. */
export function OopsNavigator() {
  const isFullDetour = useIssueType() === 'detour-full'
  useBackButtonHandler(canExit)

  return (
    <NavigationContainer
      key={String(isFullDetour)}
      ref={isFullDetour ? undefined : navigationRef}
      onReady={() => splash.hide()}
      documentTitle={DOCUMENT_TITLE}
    >
      {isFullDetour ? <DetourStack /> : <OopsStack />}
    </NavigationContainer>
  )
}
