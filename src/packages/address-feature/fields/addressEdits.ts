import { type Address, type AddressAttribute, type AddressViewMode, getAttributeValue } from '../core/address'
import type { AddressAttributeName } from '../core/addressAttributeNames'
import { getDisplayAddressByAttributes } from '../core/displayAddress'
import type { AddressFieldsUpdate } from './addressAttributeField'
import type { AttributeValidationRule } from './addressRequirementMappingsByCountry'
import { getAddressAttributeValidationRules } from './addressRequirements'

type FieldValue = { attributeName: string; value?: string }

/** An empty value removes its attribute, and a new attribute goes last. */
export function updateDeliveryAddressAttributes(
  attributes: readonly AddressAttribute[],
  fieldValues: readonly FieldValue[],
): AddressAttribute[] {
  return fieldValues.reduce(
    (merged, { attributeName: name, value }) => {
      if (!value) return merged.filter((attribute) => attribute.name !== name)
      return merged.some((attribute) => attribute.name === name)
        ? merged.map((attribute) => (attribute.name === name ? { ...attribute, value } : attribute))
        : [...merged, { name, value }]
    },
    [...attributes],
  )
}

type ValueForm = {
  name: AddressAttributeName
  /** By language; "$1" stands for the bare value. */
  replacementRule: Partial<Record<string, string>>
  /** Recognises a value that already has the form, in any language. */
  formed: RegExp
}

const WHOLE_VALUE = /^(.+)$/

const addressAttributeValueFormsByCountry: Partial<Record<string, readonly ValueForm[]>> = {
  TW: [
    { name: 'number', replacementRule: { en: 'No.$1', zh: '$1號' }, formed: /^No\.|號$/i },
    { name: 'floorNumber', replacementRule: { en: '$1 floor', zh: '$1樓' }, formed: / floor$|樓$/i },
    { name: 'suit', replacementRule: { en: '$1 room', zh: '$1室' }, formed: / room$|室$/i },
  ],
}

function applyAttributeValueForms({ countryCode }: Address, attributes: AddressAttribute[], locale: string) {
  return attributes.map((attribute) => {
    const form = addressAttributeValueFormsByCountry[countryCode]?.find(({ name }) => name === attribute.name)
    const replacement = form?.replacementRule[locale]
    if (!form || !replacement || form.formed.test(attribute.value)) return attribute
    return { ...attribute, value: attribute.value.replace(WHOLE_VALUE, replacement) }
  })
}

/** The rules of the attributes that say where an address is, rather than which door it has. */
const LOCATING_RULES: readonly AttributeValidationRule[] = [
  'IsRequired',
  'DontValidateExistsAgainstProvider',
  'OptionalWhenAlternativeAvailable',
]

function hasUserChangedProviderAttributes(
  fieldValues: readonly FieldValue[],
  attributes: readonly AddressAttribute[],
  market: string,
  viewMode: AddressViewMode,
): boolean {
  return getAddressAttributeValidationRules(market, viewMode)
    .filter(({ validationRules }) => validationRules.some((rule) => LOCATING_RULES.includes(rule)))
    .some(({ attributeName }) => {
      const field = fieldValues.find((candidate) => candidate.attributeName === attributeName)
      return field !== undefined && field.value !== getAttributeValue(attributes, attributeName)
    })
}

/** The address with a form's values in it. Once the customer has moved it, it is no longer the provider's. */
export function processUpdatedAddressAttributes(
  address: Address,
  { addressFields }: AddressFieldsUpdate,
  viewMode: AddressViewMode,
  locale: string,
): Address {
  const { countryCode, addressProviderDetails } = address
  const merged = updateDeliveryAddressAttributes(address.attributes, addressFields)
  const attributes = applyAttributeValueForms(address, merged, locale)
  const isChanged = hasUserChangedProviderAttributes(addressFields, address.attributes, countryCode, viewMode)

  return {
    ...address,
    locale,
    attributes,
    displayAddress: getDisplayAddressByAttributes(attributes, countryCode, locale),
    addressProviderDetails: isChanged
      ? { provider: 'userManualEntry', searchByType: addressProviderDetails?.searchByType }
      : addressProviderDetails,
  }
}
