/*
 * Runs the older address form. The visible fields are built once from the legacy table, edits are
 * gathered by attribute, and the resulting update goes to the parent whenever its content changes.
 */
import { useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useDeepChangeEffect } from '../core/useDeepChangeEffect'
import type { AddressFieldValue } from './addressAttributeField'
import { addressFieldIsVisible, createAddressAttributeFields } from './addressFields'
import { toFieldsUpdate, type TypedValues, withEdit } from './fieldsUpdate'
import { marketsLegacyAddressFieldsConfig } from './marketsLegacyAddressFieldsConfig'
import type { AddressFormProps } from './useAddressFieldsContainer'
import { useValidation } from './useValidation'

export type LegacyFormProps = Pick<AddressFormProps, 'deliveryAddress' | 'onAddressFieldsChange' | 'viewMode'>

/** The older field set, the same in every market. It is made once, for the address that it opens with. */
export function useLegacyAddressFields({
  deliveryAddress,
  onAddressFieldsChange,
  viewMode,
}: LegacyFormProps) {
  const { currentCountryCode } = useCustomer()
  const validators = useValidation()
  const [typed, setTyped] = useState<TypedValues>({})

  const addressFieldChange = (value: AddressFieldValue) => setTyped((current) => withEdit(current, value))

  // The initializer runs on the first render only, so a later address, market or view mode does
  // not alter the fields. They keep the first addressFieldChange, which goes on working because it
  // relies only on the state setter and the current state that it passes in.
  const [fields] = useState(
    () =>
      deliveryAddress &&
      createAddressAttributeFields(
        deliveryAddress,
        addressFieldChange,
        false,
        false,
        undefined,
        currentCountryCode,
        viewMode,
        marketsLegacyAddressFieldsConfig,
      ).filter(addressFieldIsVisible),
  )

  // Opened without an address, the form has no fields and stays invalid.
  const update = fields ? toFieldsUpdate(fields, typed, validators) : { allValid: false, addressFields: [] }
  useDeepChangeEffect(update, () => onAddressFieldsChange(update))

  return { addressFields: fields ?? [], addressFieldChange }
}
