/*
 * Shows the account pages open to the customer and a button that signs out after a confirmation.
 * The menu also watches the session: when nobody is logged in and no page lies on top, it closes
 * itself and may open the login page. Both paths use leave, which adapts to whether the account
 * area is a tab or a modal.
 */
import { TabActions, useNavigation, useNavigationState } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import { Screen } from '#/components/screen/Screen'
import { Button, createUseStyles, Sheet, useTheme } from '#/packages/ubo-ux'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { closeOneScreen } from '#/services/routing/closeOneScreen'
import { navigate } from '#/services/routing/navigationRef'
import { AccountPageEntry } from './account-pages/AccountPageEntry'
import { useAccountPages } from './account-pages/accountPages'

export function MyAccountMenuScene() {
  const { t } = useTranslation('login')
  const navigation = useNavigation()
  const { colors } = useTheme()
  const styles = useStyles()
  const pages = useAccountPages()
  const { isLoggedIn } = useCustomerAuth()
  const { logout } = useAuthentication()
  const { reportInteraction } = useReportInteract()
  const isOpenedFromHeader = useFeatureBool('NavigateMyAccountFromHeader')
  const [isConfirming, setIsConfirming] = useState(false)

  // A tab cannot be closed, so there the menu jumps to storeMenu. Anywhere else the whole account
  // screen is closed, and without a parent navigator nothing happens.
  function leave() {
    const account = navigation.getParent()
    // The modal also opens before an order has started, when there is no menu to show.
    if (account?.getState().type === 'tab') account.dispatch(TabActions.jumpTo('storeMenu'))
    else if (account) closeOneScreen(account)
  }

  // An account page above the menu closes by itself, once it has nothing left to say.
  const isCovered = useNavigationState(({ index }) => index > 0)
  // With a page on top the index is 1, and the menu waits. When that page closes, the index falls
  // to 0 and the menu's own turn comes.
  const isOver = !isLoggedIn && !isCovered
  // An effect event reads the current flag and navigation without making the effect depend on
  // them, so it runs only when isOver changes.
  const turnAwayGuest = useEffectEvent(() => {
    // Has to be read before leaving, which takes the focus away. A menu that was not in front
    // closes without bringing up the login page.
    const wasInFront = navigation.isFocused()
    leave()
    if (wasInFront && !isOpenedFromHeader) requestAnimationFrame(() => navigate('login'))
  })
  useEffect(() => {
    if (isOver) turnAwayGuest()
  }, [isOver])

  function goToSignOut() {
    setIsConfirming(false)
    void reportInteraction('SignOut')
    // iOS cannot dismiss a screen and a sheet above it in one frame.
    requestAnimationFrame(() => {
      // Leaving comes before logging out. The other way round, the effect above could find the
      // menu still in front and open the login page for a customer who has just chosen to sign
      // out.
      leave()
      void logout()
    })
  }

  return (
    <Screen
      screenName="my-account"
      screenClass="my-account-menu-scene"
      backgroundColor={colors.surface.primary}
    >
      <ScrollView>
        {pages.map((page) => (
          <AccountPageEntry key={page.path} page={page} />
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <Button
          trackingId="my_account-show-logout_modal"
          testID="logout.button"
          type="secondary"
          size="large"
          label={t('logout-button')}
          onPress={() => setIsConfirming(true)}
        />
      </View>
      {isConfirming && (
        <Sheet
          trackingId="my_account-logout-modal"
          testID="logout-sheet"
          title={t('Logout Sheet Title', 'Are you sure you want to sign out?')}
          footerType="stacked"
          primaryButtonProps={{
            type: 'primary',
            label: t('Confirm Sign Out', 'Confirm Sign Out'),
            onPress: goToSignOut,
          }}
          secondaryButtonProps={{
            type: 'secondary',
            label: t('Cancel', 'Cancel'),
            onPress: () => setIsConfirming(false),
          }}
        />
      )}
    </Screen>
  )
}

const useStyles = createUseStyles(({ size }) => ({ footer: { padding: size[400] } }))
