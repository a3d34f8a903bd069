import { NavigationContainer, type InitialState, type NavigationState } from '@react-navigation/native'
import { KeyboardAvoidingView, StyleSheet } from 'react-native'
import { OrderDetailsPillProvider } from '#/components/app-frame/OrderDetailsPillProvider'
import { SpotlightProvider } from '#/components/app-frame/SpotlightProvider'
import { LoadingOval } from '#/components/icons/LoadingOval'
import { AppUpdateBanner } from '#/features/prompts/AppUpdateBanner'
import { useAppUpdate } from '#/features/prompts/useAppUpdate'
import { useLastOrderCheck } from '#/packages/address-feature/last-order/useLastOrderCheck'
import { prepareIntl } from '#/platform/intl'
import { SafeAreaProvider } from '#/platform/safe-area'
import { splash } from '#/platform/splash'
import { useBackButtonHandler } from '#/services/routing/useBackButtonHandler'
import { useNavigationRef } from '#/services/routing/useNavigationRef'
import { canExit } from './canExit'
import { LinkRouter } from './links/linkServices'
import { DOCUMENT_TITLE } from './navigatorOptions'
import { RootNavigator } from './navigators/RootNavigator'
import { ReturningCustomerProvider } from './ReturningCustomerContext'

export type NavigationProps = {
  initialState?: InitialState
  onStateChange?: (state: NavigationState | undefined) => void
  onReady?: () => void
}

/** The first route depends on whether a returning customer's order can be started for them. */
export function Navigation(props: NavigationProps) {
  const { loading, canStartUserJourneyOnMenu } = useLastOrderCheck()
  if (loading) return <LoadingOval />

  return (
    <ReturningCustomerProvider isStarted={canStartUserJourneyOnMenu}>
      <ScreenTree {...props} startsOnMenu={canStartUserJourneyOnMenu} />
    </ReturningCustomerProvider>
  )
}

function ScreenTree({
  initialState,
  onStateChange,
  onReady,
  startsOnMenu,
}: NavigationProps & { startsOnMenu: boolean }) {
  const { showAppUpdateBanner, onAppUpdate } = useAppUpdate()
  const containerRef = useNavigationRef()
  useBackButtonHandler(canExit)

  function showFirstScreen() {
    onReady?.()
    splash.hide()
    prepareIntl()
  }

  return (
    <NavigationContainer
      ref={containerRef}
      initialState={initialState}
      onStateChange={onStateChange}
      onReady={showFirstScreen}
      documentTitle={DOCUMENT_TITLE}
    >
      <OrderDetailsPillProvider>
        <SpotlightProvider>
          <KeyboardAvoidingView behavior="padding" style={styles.frame}>
            {showAppUpdateBanner && <AppUpdateBanner onPress={onAppUpdate} />}
            <SafeAreaProvider>
              <RootNavigator initialRouteName={startsOnMenu ? 'menuTabNavigator' : 'home'} />
            </SafeAreaProvider>
          </KeyboardAvoidingView>
        </SpotlightProvider>
      </OrderDetailsPillProvider>
      <LinkRouter />
    </NavigationContainer>
  )
}

const styles = StyleSheet.create({ frame: { flex: 1 } })
