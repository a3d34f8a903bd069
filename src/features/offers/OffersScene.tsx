/*
 * Lays out the offers screen: a title, then the customer's wallet and the store offers, each
 * behind its own feature flag. The sections get no props from the scene, so either can be switched
 * off without touching the other. With both off, only the title remains.
 */
import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Screen } from '#/components/screen/Screen'
import { OrderDetailHeader } from '#/features/basket/header/OrderDetailHeader'
import { useFeatureBool } from '#/services/flags/useFeature'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'
import { OrderBar } from './OrderBar'
import { SectionHeading } from './SectionHeading'
import { OffersStore } from './store-offers/OffersStore'
import { useHasOrderBar } from './useHasOrderBar'
import { OffersWallet } from './wallet/OffersWallet'

export function OffersScene() {
  const { t } = useTranslation('saved-vouchers')
  const navigation = useNavigation()
  // The flag alone decides whether the wallet is mounted, not the sign-in, because the wallet also
  // holds the invitation for signed-out customers.
  const hasAccounts = useFeatureBool('customers')
  const hasStoreOffers = useFeatureBool('NativeAppStoreOffers')
  // Without a bar, the footer below receives `false`, which React renders as nothing.
  const hasOrderBar = useHasOrderBar()

  return (
    <Screen
      scroll
      screenName="offers"
      screenClass="offers-scene"
      backgroundColor={colours.backgroundColor}
      headerComponent={
        <OrderDetailHeader trackingId="offers-view-header" goBack={() => navigation.goBack()} />
      }
      footerComponent={hasOrderBar && <OrderBar scene="offers-scene" style={styles.orderBar} />}
    >
      <View style={styles.content}>
        <SectionHeading testID="offers-scene.title" text={t('Title', "Vantaro's Wallet")} />
        {hasAccounts && <OffersWallet />}
        {hasStoreOffers && <OffersStore />}
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { gap: spacing.large, padding: spacing.large },
  orderBar: { marginVertical: 10 },
})
