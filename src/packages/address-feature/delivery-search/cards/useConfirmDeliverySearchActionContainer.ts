/*
 * Decides whether the confirm card shows for the chosen address, and lets it be closed. Closing
 * clears the current error and remembers the address by reference, so a new address object can
 * bring the card back, even with equal content.
 */
import { useState } from 'react'
import type { Address } from '../../core/address'
import type { DeliverySearch } from '../deliverySearchTypes'
import { shouldDisplayConfirmAddress } from '../selection/selectionVisibility'
import { useSelectionFlags } from '../selection/useSelectionFlags'

export type ConfirmActionProps = Omit<DeliverySearch, 'toggleViewMode' | 'setAddressInput'>

export function useConfirmDeliverySearchActionContainer({ setCurrentError, ...search }: ConfirmActionProps) {
  const flags = useSelectionFlags()
  // Undefined also equals a missing address, so without one the card is hidden from the start.
  const [closedFor, setClosedFor] = useState<Address>()

  function onClose() {
    setCurrentError(undefined)
    setClosedFor(search.deliveryAddress)
  }

  return {
    ...search,
    displayConfirmAddressContainer:
      closedFor !== search.deliveryAddress && shouldDisplayConfirmAddress(search, search.viewMode, flags),
    onClose,
  }
}
