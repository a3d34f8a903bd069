/*
 * Draws the form for the remaining details of the selected delivery address, with a confirm button
 * below it. All state comes from one scene hook: edits go back through its `addressFieldsChange`,
 * and it supplies the button's label, its disabled state and what a press does. The version of the
 * address fields picks one of two forms, which share the same props.
 */
import { View } from 'react-native'
import { Button, createUseStyles } from '#/packages/ubo-ux'
import { AddressFieldsContainer } from '../../fields/AddressFieldsContainer'
import { LegacyAddressFields } from '../../fields/LegacyAddressFields'
import { useDeliveryAddressAdditionalDetailsScene } from '../../fields/useDeliveryAddressAdditionalDetailsScene'

export function DeliveryAddressAdditionalDetailsScene() {
  const scene = useDeliveryAddressAdditionalDetailsScene()
  const styles = useStyles()
  // `as const` keeps `viewMode` the literal 'List' instead of a plain string, so that the object
  // can be spread into either form.
  const form = {
    deliveryAddress: scene.selectedDeliveryAddress,
    onAddressFieldsChange: scene.addressFieldsChange,
    viewMode: 'List',
  } as const

  return (
    <View style={styles.scene}>
      <View style={styles.fields}>
        {scene.addressFieldsVersion === 'WCAv1' ? (
          <LegacyAddressFields {...form} />
        ) : (
          <AddressFieldsContainer {...form} layout="Stacked" />
        )}
      </View>
      <View style={styles.bar}>
        <Button
          trackingId="address-confirm-additional_details"
          type="primary"
          size="medium"
          label={scene.confirmButtonLabel}
          disabled={scene.confirmButtonDisabled}
          onPress={scene.confirm}
        />
      </View>
    </View>
  )
}

/**
 * The scene and the fields both grow, so spare height goes to the fields and the bar stays at the
 * bottom.
 */
const useStyles = createUseStyles(({ borders, colors, size }) => ({
  scene: { flexGrow: 1 },
  fields: { flexGrow: 1, padding: size[400] },
  bar: { padding: size[400], borderTopWidth: borders.width.thin, borderTopColor: colors.border.secondary },
}))
