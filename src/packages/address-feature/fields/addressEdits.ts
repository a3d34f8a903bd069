import { type Address, type AddressAttribute, type AddressViewMode, getAttributeValue } from '../core/address'
import { getDisplayAddressByAttributes } from '../core/displayAddress'
import type { AddressFieldsUpdate } from './addressAttributeField'
import type { AttributeValidationRule } from './addressRequirementMappingsByCountry'
import { getAddressAttributeValidationRules } from './addressRequirements'
import { applyAttributeValueForms } from './attributeValueForms'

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
