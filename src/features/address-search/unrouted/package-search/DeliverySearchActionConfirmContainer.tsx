import {
  useConfirmDeliverySearchActionContainer,
  type ConfirmActionProps,
} from '#/packages/address-feature/delivery-search/cards/useConfirmDeliverySearchActionContainer'
import { usePreConfirmDeliverySearchActionContainer } from '#/packages/address-feature/delivery-search/cards/usePreConfirmDeliverySearchActionContainer'
import { ConfirmAddressComponent } from './ConfirmAddressComponent'
import { DeliveryAddressErrorContainer } from './DeliveryAddressErrorContainer'
import { useHidesActionButtons } from './useHidesActionButtons'

/** The confirm card, or what is wrong with the chosen place. */
export function DeliverySearchActionConfirmContainer(search: ConfirmActionProps) {
  const confirm = useConfirmDeliverySearchActionContainer(search)
  const preConfirm = usePreConfirmDeliverySearchActionContainer(search)
  const hideActionButtons = useHidesActionButtons(search.currentError)

  if (confirm.displayConfirmAddressContainer)
    return (
      // Each selection gets a fresh card: the last one may have been confirmed, which locks its button.
      <ConfirmAddressComponent
        key={search.deliveryAddress?.lastUsed}
        {...search}
        deliveryAddress={search.deliveryAddress}
        testID="delivery-search-action-confirm"
      />
    )
  if (preConfirm.displayConfirmAddressContainer) return null

  return (
    <DeliveryAddressErrorContainer
      {...search}
      currentComponent="ConfirmAddress"
      displayAsCard
      hideActionButtons={hideActionButtons}
    />
  )
}
