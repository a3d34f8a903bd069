/*
 * Lays out the home screen in layers: background, a thin scrim over it, then the top bar, an open
 * area and the order panel. Later siblings are painted above earlier ones, so their order matters.
 * Mounting the scene also starts the market prompt, which opens the country picker whenever home
 * is in front without a market.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Screen } from '#/components/screen/Screen'
import { useDebugActionHandler } from '#/features/address-host/useDebugActionHandler'
import { useNavigateToAccount } from '#/features/auth/useNavigateToAccount'
import { useAppUpdate } from '#/features/prompts/useAppUpdate'
import { Button, createUseStyles, TopBarDefault } from '#/packages/ubo-ux'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { HomeBackground } from './HomeBackground'
import { useMarketPrompt } from './market-picker/useMarketPrompt'
import { OrderPanel } from './OrderPanel'

export function HomeScene() {
  const styles = useStyles()
  const { showAppUpdateBanner } = useAppUpdate()
  useMarketPrompt()

  return (
    <Screen
      screenName="home"
      screenClass="home-scene"
      safeArea={false}
      statusBarStyle={showAppUpdateBanner ? 'dark-content' : 'light-content'}
      style={styles.screen}
    >
      <HomeBackground />
      <View style={[StyleSheet.absoluteFill, styles.scrim]} />
      <HomeTopBar />
      <View style={styles.picture}>
        <DebugButton />
      </View>
      <OrderPanel />
    </Screen>
  )
}

function HomeTopBar() {
  const { t } = useTranslation('login')
  const { isLoggedIn } = useCustomerAuth()
  const { onAccountButtonPress } = useNavigateToAccount()
  const hasAccounts = useFeatureBool('customers')

  // `onAccountButtonPress` gets the form to open, 'login' or 'register', and no argument for a
  // customer who is signed in.
  const account = {
    isUserSignedIn: isLoggedIn,
    signInLabel: t('SignIn'),
    signUpLabel: t('SignUp'),
    onSignIn: () => onAccountButtonPress('login'),
    onSignUp: () => onAccountButtonPress('register'),
    onUser: () => onAccountButtonPress(),
  }

  // Spreading `false` adds no props, so without the 'customers' flag the bar gets neither labels
  // nor account handlers.
  return <TopBarDefault trackingId="home-view-header" isOverlay {...(hasAccounts && account)} />
}

/**
 * Renders nothing unless the debug hook allows it, leaving the area above the panel empty.
 */
function DebugButton() {
  const { showDebugButton, onDebugPress } = useDebugActionHandler()
  if (!showDebugButton) return null

  return (
    <Button
      trackingId="home-navigate-debug"
      type="overlay"
      size="small"
      iconLeft="bug-report"
      iconLeftFilled
      label="Open Debug"
      onPress={onDebugPress}
    />
  )
}

/**
 * `picture` grows into the spare height, which pushes the order panel to the bottom edge and
 * leaves the background in view.
 */
const useStyles = createUseStyles(({ colors, size }) => ({
  screen: { paddingTop: size[200], backgroundColor: colors.surface.secondaryInverted },
  scrim: { backgroundColor: colors.special.scrimSubtler },
  picture: { flexGrow: 1, alignItems: 'flex-end', justifyContent: 'flex-end', padding: size[400] },
}))
