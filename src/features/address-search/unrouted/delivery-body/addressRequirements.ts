/*
 * Checks a delivery address against the fields its market demands and lists those that are absent
 * or empty, each with its rules. checkRequirements looks up the market's list, and
 * invalidFieldsWith then picks from its result the fields that carry one given rule. A market
 * without a list demands nothing, so an address there is valid.
 */
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { DeliveryAttribute } from '../../google/addressMappingsByCountry'

/**
 * "manual": the correction form offers the field. "isRequired": it must then be filled in.
 * "additional": Google cannot confirm it, so it is taken as typed.
 */
type Rule = 'isRequired' | 'manual' | 'additional'

export type InvalidField = { attribute: DeliveryAttribute; rules: readonly Rule[] }

export type AddressValidationResult =
  { isValid: true; invalidFields?: undefined } | { isValid: false; invalidFields: InvalidField[] }

type Requirement = { attribute: DeliveryAttribute; validationRule: readonly Rule[] }

export const VALID_ADDRESS: AddressValidationResult = { isValid: true }

/**
 * A missing unitNo makes an address invalid as well, but without "isRequired" it may stay empty in
 * the form.
 */
const LOW_COUNTRIES: Requirement[] = [
  { attribute: 'streetNo', validationRule: ['isRequired', 'manual'] },
  { attribute: 'unitNo', validationRule: ['manual', 'additional'] },
]

const addressRequirementMappingsByCountry: Partial<Record<string, readonly Requirement[]>> = {
  NL: LOW_COUNTRIES,
  BE: LOW_COUNTRIES,
}

export function withoutEmptyComponents(address: DeliveryAddressRequest): DeliveryAddressRequest {
  return { ...address, addressComponents: address.addressComponents?.filter(({ value }) => value !== '') }
}

export function checkRequirements(address: DeliveryAddressRequest, market: string): AddressValidationResult {
  // An NL address with streetNo "12" and no unitNo yields one invalid field: unitNo, with "manual"
  // and "additional".
  const invalidFields = (addressRequirementMappingsByCountry[market] ?? [])
    .filter(
      ({ attribute }) => !address.addressComponents?.some(({ type, value }) => type === attribute && value),
    )
    .map(({ attribute, validationRule }) => ({ attribute, rules: validationRule }))
  return invalidFields.length === 0 ? VALID_ADDRESS : { isValid: false, invalidFields }
}

/**
 * The default covers a valid result, which has no invalidFields.
 */
export const invalidFieldsWith = (rule: Rule, { invalidFields = [] }: AddressValidationResult) =>
  invalidFields.filter(({ rules }) => rules.includes(rule))
