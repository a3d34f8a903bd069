import type { AddressAttributeName } from '../core/addressAttributeNames'
import type { AddressFieldProps, AddressFieldsUpdate, AddressFieldValue } from './addressAttributeField'
import { fieldIsValid } from './fieldRules'
import type { Validators } from './validators'

/** What the customer has typed, by attribute. */
export type TypedValues = Partial<Record<AddressAttributeName, string>>

export const withEdit = (typed: TypedValues, { attributeName, value }: AddressFieldValue): TypedValues => ({
  ...typed,
  [attributeName]: value,
})

/**
 * Each field's value as it stands, judged by the rules that the field has now. A field that started empty and was
 * not edited says nothing about the address, which may hold a value that the form did not show.
 */
export function toFieldsUpdate(
  fields: readonly AddressFieldProps[],
  typed: TypedValues,
  validators: Validators,
): AddressFieldsUpdate {
  const values = fields.map((field) => {
    const value = typed[field.addressAttributeName] ?? field.initialValue ?? ''
    return {
      attributeName: field.addressAttributeName,
      value,
      isValid: fieldIsValid(value, field, validators),
    }
  })
  return {
    allValid: values.every(({ isValid }) => isValid),
    addressFields: values.filter(({ attributeName, value }) => value || typed[attributeName] !== undefined),
  }
}
