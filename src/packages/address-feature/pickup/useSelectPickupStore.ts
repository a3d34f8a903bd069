/*
 * Holds the place chosen in the pickup search and the way it was chosen, by autocomplete or by
 * current location. Choosing a place clears the error on show, while unselecting drops only the
 * selection and leaves the error to the caller.
 */
import { useState } from 'react'
import { StoreTypes } from '../core/storeRecord'
import type { PickupPlace, PickupSearchControls, PickupSelectionAction } from './pickupSearch'

type PickupSelection = PickupPlace & { selectedMethod: 'AutoCompleteAddressSearch' | 'CurrentLocation' }

export function useSelectPickupStore({ setError }: Pick<PickupSearchControls, 'setError'>) {
  const [pickupStoreValidation, setSelection] = useState<PickupSelection>()

  function pickupStoreChange(action: PickupSelectionAction, place?: PickupPlace) {
    if (action === 'UnSelectingStore') return setSelection(undefined)
    // A choice without a place changes nothing, the error included.
    if (!place) return

    setError(undefined)
    if (action === 'SelectedAddressFromAutoComplete') {
      setSelection({ ...place, type: StoreTypes.Recent, selectedMethod: 'AutoCompleteAddressSearch' })
    } else if (action === 'SelectedCurrentLocation') {
      setSelection({ ...place, selectedMethod: 'CurrentLocation' })
    }
  }

  return { pickupStoreChange, pickupStoreValidation }
}
