import { useState } from 'react'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import type { Address } from '../../core/address'
import type { DeliveryAddressChange, DeliverySearch } from '../deliverySearchTypes'
import { useStoreDeliverySearch } from '../position/useStoreDeliverySearch'
import { useLatestTurn } from '../useLatestTurn'
import { applySelectionEvent } from './applySelectionEvent'
import type { SelectionContext } from './selectionContext'
import { useDeliveryAddressValidation } from './useDeliveryAddressValidation'
import { useSearchDeliveryAddressMatch } from './useSearchDeliveryAddressMatch'
import { useSelectionFlags } from './useSelectionFlags'

type Props = Pick<DeliverySearch, 'viewMode' | 'toggleViewMode'> & {
  setError: DeliverySearch['setCurrentError']
  addressInput?: string
}

/** Holds the search's one selection. */
export function useSelectDeliveryAddress({ setError, viewMode, toggleViewMode, addressInput = '' }: Props) {
  const [selection, setSelection] = useState<Address>()
  const flags = useSelectionFlags()
  const reporter = useReportAutoCompleteDelivery()
  const { validationAddress } = useDeliveryAddressValidation()
  const { findMatchingDeliveryAddress } = useSearchDeliveryAddressMatch()
  const { getDeliveryStoreByGeolocation } = useStoreDeliverySearch()
  const startTurn = useLatestTurn()

  const deliveryAddressChange: DeliveryAddressChange = (action, address) => {
    if (!address && action !== 'UnSelectingAddress') return

    // A lookup that answers after the customer has chosen again must not overrule them.
    const isLatest = startTurn()
    const context: SelectionContext = {
      action,
      selection,
      viewMode,
      addressInput,
      flags,
      reporter,
      validationAddress,
      findMatchingDeliveryAddress,
      getDeliveryStoreByGeolocation,
      toggleViewMode,
      setSelection: (next) => isLatest() && setSelection(next),
      setError: (error) => isLatest() && setError(error),
    }
    void applySelectionEvent(context, address)
  }

  return { isValidating: false, deliveryAddressChange, deliveryAddressValidation: selection }
}
