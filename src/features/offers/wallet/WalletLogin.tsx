import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { GenericCard } from '#/components/cards/GenericCard'
import { AutoHeightImage } from '#/components/images/AutoHeightImage'
import { useSignIn } from '#/features/auth/useSignIn'
import { useManagedAsset } from '#/features/order-start/useManagedAsset'
import { spacing } from '#/theme/standardTheme'

const BANNER_HEIGHT = 230

/** What a customer who is not signed in sees in place of the wallet. */
export function WalletLogin() {
  const { t } = useTranslation('offers-tab')
  const signIn = useSignIn()
  const banner = useManagedAsset('wallet_login')
  const label = t('OffersLogIn', 'Login')

  return (
    <GenericCard>
      <Pressable testID="offers-scene.login-banner" role="button" aria-label={label} onPress={() => signIn()}>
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
        onPress={() => signIn()}
        containerStyle={styles.button}
      />
    </GenericCard>
  )
}

const styles = StyleSheet.create({ banner: { height: BANNER_HEIGHT }, button: { marginTop: spacing.large } })
