/*
 * Lets the customer complete and confirm the chosen address: a summary, the fields and a button in
 * one scrolling column. The hook receives the address and the callbacks of the search, and returns
 * the labels, the handlers and whether the button is enabled. This component only connects them.
 */
import { View } from 'react-native'
import { Button, createUseStyles } from '#/packages/ubo-ux'
import { AddressInfoComponent } from '../../components/AddressInfoComponent'
import { AddressFieldsContainer } from '../../fields/AddressFieldsContainer'
import { useConfirmAddressComponent } from '../../fields/useConfirmAddressComponent'
import { CardOverMap } from '../CardOverMap'
import type { DeliverySearch } from '../deliverySearchTypes'
import { ScrollArea } from '../ScrollArea'

type Props = Pick<
  DeliverySearch,
  'viewMode' | 'deliveryAddress' | 'deliveryAddressChange' | 'navigationAction'
> & { testID: string }

/**
 * State in the hook lasts as long as the card is mounted. The container keys the card by the
 * address's `lastUsed`, so an address with another `lastUsed` starts afresh, while an edit that
 * leaves it alone keeps the card.
 */
export function ConfirmAddressComponent({
  testID,
  viewMode,
  deliveryAddress,
  deliveryAddressChange,
  navigationAction,
}: Props) {
  const card = useConfirmAddressComponent({
    viewMode,
    deliveryAddress,
    deliveryAddressChange,
    navigationAction,
  })
  const styles = useStyles()

  // In the list view `CardOverMap` draws only its children, so the title and `onBack` have no
  // effect there.
  return (
    <CardOverMap viewMode={viewMode} title={card.confirmAddressTitle} onBack={card.onClose}>
      <ScrollArea testID={testID}>
        <AddressInfoComponent address={deliveryAddress} testID={`${testID}.info`} />
        <View style={styles.form}>
          <AddressFieldsContainer
            viewMode={viewMode}
            deliveryAddress={deliveryAddress}
            onAddressFieldsChange={card.onAddressFieldsChange}
            hideOptionalFields={card.hideAdditionalFields}
          />
          <Button
            trackingId="delivery-confirm-address"
            testID="confirm-address.button"
            type="primary"
            size="medium"
            label={card.confirmAddressButtonLabel}
            disabled={!card.confirmButtonEnabled}
            onPress={card.onConfirmDeliveryAddress}
          />
        </View>
      </ScrollArea>
    </CardOverMap>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  form: { gap: size[300], padding: size[400], paddingTop: size[100] },
}))
