/*
 * Shows the pre-confirm card and, for an address that has chomes, the chome list under it. The
 * hook alone decides whether anything is drawn. DeliverySearchActionConfirmContainer asks the same
 * hook and leaves out its error panel when this card is due, because the card shows the error
 * itself.
 */
import { ScrollView, StyleSheet } from 'react-native'
import type { ConfirmActionProps } from '#/packages/address-feature/delivery-search/cards/useConfirmDeliverySearchActionContainer'
import { hasChomes } from '#/packages/address-feature/delivery-search/cards/useDeliveryAddressChome'
import { usePreConfirmDeliverySearchActionContainer } from '#/packages/address-feature/delivery-search/cards/usePreConfirmDeliverySearchActionContainer'
import { spacing } from '#/theme/standardTheme'
import { ChomeListContainer } from './ChomeListContainer'
import { PreConfirmAddressComponent } from './PreConfirmAddressComponent'

export function DeliverySearchActionPreConfirmContainer(search: ConfirmActionProps) {
  const { displayConfirmAddressContainer } = usePreConfirmDeliverySearchActionContainer(search)
  if (!displayConfirmAddressContainer) return null

  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.area} contentContainerStyle={styles.cards}>
      <PreConfirmAddressComponent {...search} testID="delivery-search-action-pre-confirm" />
      {hasChomes(search.deliveryAddress) && <ChomeListContainer deliveryAddress={search.deliveryAddress} />}
    </ScrollView>
  )
}

/**
 * The margin taken from the area is given back as padding of the content, so both values must stay
 * equal for the cards to keep their place.
 */
const styles = StyleSheet.create({
  // Reaches out over the screen's margin, so that the cards' shadows are not cut off.
  area: { margin: -spacing.large },
  cards: { gap: spacing.extraLarge, padding: spacing.large },
})
