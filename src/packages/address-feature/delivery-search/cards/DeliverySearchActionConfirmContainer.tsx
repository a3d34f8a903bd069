import { View } from 'react-native'
import { createUseStyles } from '#/packages/ubo-ux'
import { DeliveryAddressErrorPanel } from '../errors/DeliveryAddressErrorPanel'
import { ConfirmAddressComponent } from './ConfirmAddressComponent'
import {
  type ConfirmActionProps,
  useConfirmDeliverySearchActionContainer,
} from './useConfirmDeliverySearchActionContainer'

/** The bottom area of the search: the confirm card, or what is wrong with the chosen place. */
export function DeliverySearchActionConfirmContainer(props: ConfirmActionProps) {
  const { displayConfirmAddressContainer } = useConfirmDeliverySearchActionContainer(props)
  const styles = useStyles()

  return (
    <View
      style={[displayConfirmAddressContainer && styles.shrinking, props.viewMode === 'Map' && styles.overMap]}
    >
      {displayConfirmAddressContainer ? (
        // Each selection gets a fresh card: the last one may have been confirmed, which locks its button.
        <ConfirmAddressComponent
          key={props.deliveryAddress?.lastUsed}
          {...props}
          testID="delivery-search-action-confirm"
        />
      ) : (
        <DeliveryAddressErrorPanel {...props} currentComponent="ConfirmAddress" />
      )}
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  shrinking: { flexShrink: 1 },
  overMap: { padding: size[300], pointerEvents: 'box-none' },
}))
