/*
 * Draws the card on which the customer completes and confirms the chosen address. The hook gets
 * every prop but the test id and decides on the title, the state of the button and whether
 * optional fields are hidden, while the component only lays out the parts. Changes to the fields
 * go back to the hook through onAddressFieldsChange, and the hook answers with
 * confirmButtonEnabled, without which the button stays disabled.
 */
import { View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { GenericCard } from '#/components/cards/GenericCard'
import {
  useConfirmAddressComponent,
  type ConfirmAddressProps,
} from '#/packages/address-feature/fields/useConfirmAddressComponent'
import { layout } from '../../layout'
import { ClosableTitle } from '../ClosableTitle'
import { AddressFieldsContainer } from './AddressFieldsContainer'
import { AddressInfoComponent } from './AddressInfoComponent'

export function ConfirmAddressComponent({ testID, ...search }: ConfirmAddressProps & { testID: string }) {
  const card = useConfirmAddressComponent(search)

  return (
    <GenericCard testID={testID}>
      <View style={layout.form}>
        <ClosableTitle testID={testID} title={card.confirmAddressTitle} onClose={card.onClose} />
        <AddressInfoComponent testID={`${testID}.info`} address={search.deliveryAddress} />
        <AddressFieldsContainer
          viewMode={search.viewMode}
          deliveryAddress={search.deliveryAddress}
          hideOptionalFields={card.hideAdditionalFields}
          onAddressFieldsChange={card.onAddressFieldsChange}
        />
        <ActionButton
          testID={`${testID}.button`}
          text={card.confirmAddressButtonLabel}
          loading={card.isLoading}
          disabled={!card.confirmButtonEnabled}
          onPress={card.onConfirmDeliveryAddress}
        />
      </View>
    </GenericCard>
  )
}
