/*
 * Passes the props through and adds a flag, worked out from the selected address, for showing the
 * pre-confirm card.
 */
import type { DeliverySearch } from '../deliverySearchTypes'
import { showsPreConfirmCard } from '../selection/selectionVisibility'

export function usePreConfirmDeliverySearchActionContainer<
  Props extends Pick<DeliverySearch, 'deliveryAddress'>,
>(props: Props) {
  return { ...props, displayConfirmAddressContainer: showsPreConfirmCard(props.deliveryAddress) }
}
