/*
 * Keeps the chosen address in React state and turns each change into a selection event. For every
 * accepted event it starts a pick and builds a context around the current state, then hands both
 * the context and the address to applySelectionEvent. Writes and errors pass through a check that
 * the pick is still the latest.
 */
import { useState } from 'react'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import type { Address } from '../../core/address'
import type { DeliveryAddressChange, DeliverySearch } from '../deliverySearchTypes'
import { useStoreDeliverySearch } from '../position/useStoreDeliverySearch'
import { applySelectionEvent } from './applySelectionEvent'
import type { SelectionContext } from './selectionContext'
import { useDeliveryAddressValidation } from './useDeliveryAddressValidation'
import { useSearchDeliveryAddressMatch } from './useSearchDeliveryAddressMatch'
import { useSelectionFlags } from './useSelectionFlags'

type Props = Pick<DeliverySearch, 'viewMode' | 'toggleViewMode' | 'startPick'> & {
  setError: DeliverySearch['setCurrentError']
  addressInput?: string
  onSelected: (selection: Address) => void
}

/** Holds the search's one selection. */
export function useSelectDeliveryAddress(props: Props) {
  const { setError, viewMode, toggleViewMode, addressInput = '', startPick, onSelected } = props
  const [selection, setSelection] = useState<Address>()
  const flags = useSelectionFlags()
  const reporter = useReportAutoCompleteDelivery()
  const { validationAddress } = useDeliveryAddressValidation()
  const { findMatchingDeliveryAddress } = useSearchDeliveryAddressMatch()
  const { getDeliveryStoreByGeolocation } = useStoreDeliverySearch()

  const deliveryAddressChange: DeliveryAddressChange = (action, address) => {
    // This comes before startPick, so an ignored call does not displace a pick whose lookup is
    // still running. Unselecting does start one, which keeps an earlier lookup from bringing the
    // selection back.
    if (!address && action !== 'UnSelectingAddress') return

    // A lookup that answers after the customer has chosen again must not overrule them.
    const { isLatest, waitFor } = startPick()
    const context: SelectionContext = {
      action,
      selection,
      viewMode,
      addressInput,
      flags,
      reporter,
      validationAddress,
      findMatchingDeliveryAddress: (...search) => waitFor(findMatchingDeliveryAddress(...search)),
      getDeliveryStoreByGeolocation: (position) => waitFor(getDeliveryStoreByGeolocation(position)),
      toggleViewMode,
      setSelection: (next) => {
        // The check belongs at the moment of writing, since another pick may have started while
        // this one was waiting.
        if (!isLatest()) return
        setSelection(next)
        // The parent hears of each address written, including refused ones, but not of a cleared
        // selection.
        if (next) onSelected(next)
      },
      setError: (error) => isLatest() && setError(error),
    }
    void applySelectionEvent(context, address)
  }

  return { deliveryAddressChange, deliveryAddressValidation: selection }
}
