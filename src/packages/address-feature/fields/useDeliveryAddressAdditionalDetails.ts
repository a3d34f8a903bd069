/*
 * Keeps the state of the step that asks for further delivery details. It decides whether the step
 * applies, which field set to use and whether the customer may go on. The fields report through
 * addressFieldsChange, and the last report sets isValid.
 */
import { useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import type { AddressFieldsUpdate } from './addressAttributeField'
import { useWcaAdditionalFields } from './useWcaAdditionalFields'

/** "WCAv1" is the legacy field set, "WCAv2" the market's own. */
type AddressFieldsVersion = 'WCAv1' | 'WCAv2'

const getAddressFieldsVersion = (displayAdditionalFieldsWca: boolean): AddressFieldsVersion =>
  displayAdditionalFieldsWca ? 'WCAv2' : 'WCAv1'

export function useDeliveryAddressAdditionalDetails() {
  const { displayAdditionalFieldsWca, shouldSaveExtraAddress } = useWcaAdditionalFields()
  const { selectedDeliveryAddress, serviceMethod } = useCustomer()
  const isEnabled = serviceMethod === 'Delivery' && (displayAdditionalFieldsWca || shouldSaveExtraAddress)

  // Frozen at the first render. Before any report, isValid is false if the step applied then and
  // true if it did not, even if isEnabled changes later.
  const [atStart] = useState({ isEnabled, hasAddress: selectedDeliveryAddress !== undefined })
  const [addressFieldsUpdate, setAddressFieldsUpdate] = useState<AddressFieldsUpdate>()

  return {
    isEnabled,
    addressFieldsVersion: getAddressFieldsVersion(displayAdditionalFieldsWca),
    // A step that does not apply holds nothing up.
    isValid: addressFieldsUpdate?.allValid ?? !atStart.isEnabled,
    addressFieldsUpdate,
    // Reports are kept only if there was an address when the step opened.
    addressFieldsChange: (update: AddressFieldsUpdate) => {
      if (atStart.hasAddress) setAddressFieldsUpdate(update)
    },
    selectedDeliveryAddress,
  }
}
