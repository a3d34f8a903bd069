import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { GenericCard } from '#/components/cards/GenericCard'
import { AutoHeightImage } from '#/components/images/AutoHeightImage'
import { useManagedAsset } from '#/features/order-start/useManagedAsset'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { spacing } from '#/theme/standardTheme'

const BANNER_HEIGHT = 230

/** What a customer who is not signed in sees in place of the wallet. */
export function WalletLogin() {
  const { t } = useTranslation('offers-tab')
  const navigation = useNavigation()
  const { login } = useAuthentication()
  const hasIdentityProvider = useFeatureBool('ForgeRockIdentityProvider', false)
  const banner = useManagedAsset('wallet_login')
  const label = t('OffersLogIn', 'Login')

  function signIn() {
    if (hasIdentityProvider) void login()
    else navigation.navigate('login')
  }

  return (
    <GenericCard>
      <Pressable testID="offers-scene.login-banner" role="button" aria-label={label} onPress={signIn}>
        <AutoHeightImage
          source={banner}
          accessibilityLabel=""
          contentFit="contain"
          maxHeight={BANNER_HEIGHT}
          style={styles.banner}
        />
      </Pressable>
      <ActionButton
        testID="offers-scene-local.login-button"
        text={label}
        onPress={signIn}
        containerStyle={styles.button}
      />
    </GenericCard>
  )
}

const styles = StyleSheet.create({ banner: { height: BANNER_HEIGHT }, button: { marginTop: spacing.large } })
