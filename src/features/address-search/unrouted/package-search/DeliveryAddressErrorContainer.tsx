/*
 * Turns the current error of the search into a panel, or into nothing when the hook has none to
 * display. The panel stands bare inside a card that already exists, or gets a GenericCard of its
 * own with displayAsCard.
 */
import { GenericCard } from '#/components/cards/GenericCard'
import {
  useDeliveryAddressSearchErrorsContainer,
  type ErrorsContainerProps,
} from '#/packages/address-feature/delivery-search/errors/useDeliveryAddressSearchErrorsContainer'
import { AddressSearchErrorComponent } from './AddressSearchErrorComponent'
import { toAppIcon } from './toAppIcon'

type Props = ErrorsContainerProps & { displayAsCard?: boolean; hideActionButtons?: boolean }

/** Draws the current error, if it belongs to the caller's place. */
export function DeliveryAddressErrorContainer({ displayAsCard, hideActionButtons, ...search }: Props) {
  const { errorToDisplay } = useDeliveryAddressSearchErrorsContainer(search)
  if (!errorToDisplay) return null

  const { title, message, icon, adjustPinMessage, closeButton, leftButton, rightButton } = errorToDisplay
  // With hideActionButtons the left and right buttons are left out of the props altogether, while
  // the close button is still passed on.
  const panel = (
    <AddressSearchErrorComponent
      title={title}
      message={message}
      icon={toAppIcon(icon)}
      adjustPinMessage={adjustPinMessage}
      closeButton={closeButton}
      {...(!hideActionButtons && { leftButton, rightButton })}
    />
  )
  return displayAsCard ? <GenericCard>{panel}</GenericCard> : panel
}
