/*
 * Shows predictions in a popover tied to the search field and reports the id of the one pressed.
 * It keeps no open state of its own: the parent opens and closes it through the anchor.
 */
import { View } from 'react-native'
import { createUseStyles, ListItem, Popover } from '#/packages/ubo-ux'
import type { AddressPrediction } from '../core/addressSearchResult'

type Props = {
  anchorEl: View | null
  predictions: AddressPrediction[]
  /**
   * Disables the rows while true; left out, they stay pressable.
   */
  selectedAddressIsLoading?: boolean
  onClose: () => void
  onSelectAddress: (addressId: string) => void
}

export function PickupPredictionsList({
  anchorEl,
  predictions,
  selectedAddressIsLoading,
  onClose,
  onSelectAddress,
}: Props) {
  const styles = useStyles()
  // Without an anchor the popover has nowhere to hang, and without predictions it would be an
  // empty box.
  if (!anchorEl || predictions.length === 0) return null

  return (
    <Popover trackingId="pickup-view-list" anchorEl={anchorEl} gap={200} onClose={onClose}>
      <View testID="pickup-predictions-list" style={styles.box}>
        {predictions.map(({ addressId, title, subtitle }, index) => (
          <View key={addressId} testID={`pickup-predictions-list-item-${index}`}>
            <ListItem
              trackingId="pickup-select-address"
              media="location-on"
              label={title}
              text={subtitle}
              hasDivider={index < predictions.length - 1}
              disabled={selectedAddressIsLoading}
              onPress={() => onSelectAddress(addressId)}
            />
          </View>
        ))}
      </View>
    </Popover>
  )
}

/**
 * The hidden overflow clips the rows to the rounded corners of the box.
 */
const useStyles = createUseStyles(({ borders }) => ({
  box: { borderRadius: borders.radius.lg, overflow: 'hidden' },
}))
