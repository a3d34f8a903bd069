import { useState } from 'react'
import type { AdditionalFieldsRecord } from '#/features/delivery-address/additional-fields/additionalFieldsRecord'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import { VALID_ADDRESS, type AddressValidationResult } from './addressRequirements'

type Shown = {
  address?: DeliveryAddressRequest
  validation: AddressValidationResult
  corrections?: AdditionalFieldsRecord
  /** Changes with every address shown, so that each gets an empty form. */
  formKey: number
}

/** The address on offer for confirmation. What the customer typed for it comes and goes with it. */
export function useShownAddress() {
  const [shown, setShown] = useState<Shown>({ validation: VALID_ADDRESS, formKey: 0 })

  return {
    ...shown,
    show: (address: DeliveryAddressRequest, validation: AddressValidationResult) =>
      setShown(({ formKey }) => ({ address, validation, formKey: formKey + 1 })),
    drop: () => setShown(({ formKey }) => ({ validation: VALID_ADDRESS, formKey })),
    correct: (change: AdditionalFieldsRecord) =>
      setShown((held) => ({ ...held, corrections: { ...held.corrections, ...change } })),
  }
}
