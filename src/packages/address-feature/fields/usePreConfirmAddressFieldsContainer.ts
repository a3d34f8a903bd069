/*
 * Runs the short form shown before confirmation. It stores the latest edit of each attribute, with
 * the verdict that came with it, and reports them to the parent as one update. The market and
 * address decide the fields.
 */
import { useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useDeepChangeEffect } from '../core/useDeepChangeEffect'
import type { AddressFieldValue } from './addressAttributeField'
import { getPreConfirmAddressFields } from './preConfirmFields'
import type { AddressFormProps } from './useAddressFieldsContainer'

export type PreConfirmFormProps = Pick<AddressFormProps, 'deliveryAddress' | 'onAddressFieldsChange'>

/** This form is there to be filled in, so it is not valid before the first edit. */
export function usePreConfirmAddressFieldsContainer({
  deliveryAddress,
  onAddressFieldsChange,
}: PreConfirmFormProps) {
  const { currentCountryCode } = useCustomer()
  const [edits, setEdits] = useState<AddressFieldValue[]>([])

  // The length check is needed because every is true for an empty list.
  const update = { allValid: edits.length > 0 && edits.every(({ isValid }) => isValid), addressFields: edits }
  useDeepChangeEffect(update, () => onAddressFieldsChange(update))

  // Replaces the earlier edit of the same attribute, so typing "1" and then "12" leaves one entry
  // with "12".
  const edit = (value: AddressFieldValue) =>
    setEdits((current) => [
      ...current.filter(({ attributeName }) => attributeName !== value.attributeName),
      value,
    ])

  return {
    addressFields: deliveryAddress
      ? getPreConfirmAddressFields(deliveryAddress, edit, currentCountryCode)
      : [],
  }
}
