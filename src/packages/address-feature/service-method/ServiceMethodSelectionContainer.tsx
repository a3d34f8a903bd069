/*
 * Lays out the controls of the home sheet: the order buttons first, then order tracking, debug,
 * loyalty and pricing, and a last row with language and account. It takes navigation, the last
 * order and the login state from contexts and decides which optional buttons appear; the debug
 * button decides that for itself.
 */
import { View } from 'react-native'
import { createUseStyles } from '#/packages/ubo-ux'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useAccountLogin, useFeatures } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import { AboutOurPricingButton } from './AboutOurPricingButton'
import { AccountButton } from './AccountButton'
import { DebugButton } from './DebugButton'
import { LanguageSelector } from './LanguageSelector'
import { LoyaltyButton } from './LoyaltyButton'
import { ServiceMethodButtons } from './ServiceMethodButtons'
import { TrackMyOrderButton } from './TrackMyOrderButton'

/** Where an order starts on the home sheet. */
export function ServiceMethodSelectionContainer() {
  const styles = useStyles()
  const { navigateToDelivery, navigateToPickupStoreSearchFeature } = useNavigation()
  const { lastOrderDetails } = useCustomer()
  const { isLoggedIn } = useAccountLogin()
  // The flags come back in the order of the names, so the two lists must be kept in step.
  const [hasLoyalty, hasPricingNote] = useFeatures().featureEnabled(
    'LoyaltyV2Enabled',
    'ShowAboutOurPricingMessage',
  )

  // Loyalty is offered only to customers who are not logged in, as its modal leads to creating an
  // account. A customer without a last order passes undefined to the tracking button.
  return (
    <View style={styles.column}>
      <ServiceMethodButtons onDelivery={navigateToDelivery} onPickup={navigateToPickupStoreSearchFeature} />
      <TrackMyOrderButton lastOrderId={lastOrderDetails?.lastOrderId} />
      <DebugButton />
      {hasLoyalty && !isLoggedIn && <LoyaltyButton />}
      {hasPricingNote && <AboutOurPricingButton />}
      <View style={styles.row}>
        <View style={styles.half}>
          <LanguageSelector />
        </View>
        <View style={styles.half}>
          <AccountButton />
        </View>
      </View>
    </View>
  )
}

/**
 * `half` gives the language and account buttons equal widths, however long their labels are.
 */
const useStyles = createUseStyles(({ size }) => ({
  column: { gap: size[300], padding: size[400] },
  row: { flexDirection: 'row', gap: size[300] },
  half: { flex: 1 },
}))
