/*
 * Checks an address against its market's requirements, one attribute at a time, and decides when
 * the address provider has to be asked about typed values. A missing value leads to one error
 * code, chosen by whether the customer can type it, whether an alternative could replace it and
 * whether another input must come first. The caller passes requirements and input fields for the
 * same view, as the codes depend on both.
 */
import { type Address, getAttributeValue } from '../core/address'
import type { AddressAttributeName } from '../core/addressAttributeNames'
import type { AttributeErrorCode } from '../core/addressErrorCodes'
import type { AddressFieldConfig } from './addressFieldConfig'
import {
  type AddressAttributeRequirement as Requirement,
  getAddressAttributeValidationRules,
  type RequirementView,
} from './addressRequirements'

export type AttributeValidationResult = {
  attributeName: AddressAttributeName
  isValid: boolean
  errorCode?: AttributeErrorCode
}

type ManualInputField = Pick<AddressFieldConfig, 'attributeName'>

const ValidAttributeResult = (attributeName: AddressAttributeName) => ({ attributeName, isValid: true })

const InvalidAttributeResult = (attributeName: AddressAttributeName, errorCode: AttributeErrorCode) => ({
  attributeName,
  isValid: false,
  errorCode,
})

/**
 * Blank text counts as missing here, unlike in hasAttribute, which looks only at the name.
 */
const hasValue = (address: Address, name: string) =>
  Boolean(getAttributeValue(address.attributes, name)?.trim())

/** True also for an attribute whose value is empty. */
const hasAttribute = (address: Address, { attributeName }: Requirement) =>
  address.attributes.some(({ name }) => name === attributeName)

const IsRequired = ({ validationRules }: Requirement) => validationRules.includes('IsRequired')

const mayBeTyped = ({ validationRules }: Requirement) => validationRules.includes('ManualInputAllowed')

/**
 * The rule alone is not enough: the form must also have a field for the attribute, or the customer
 * would be told to type something with nowhere to do so.
 */
const ManualInputAllowed = (requirement: Requirement, field: ManualInputField | undefined) =>
  field !== undefined && mayBeTyped(requirement)

const ValidateAfterManualInputOtherAttribute = (
  requirement: Requirement,
  fields: readonly ManualInputField[],
) => fields.length > 0 && requirement.validationRules.includes('ValidateAfterManualInputOtherAttribute')

const AlternativeAddressAttributeAllowed = ({ validationRules }: Requirement) =>
  validationRules.includes('OptionalWhenAlternativeAvailable')

/**
 * One filled alternative is enough; an alternative that is present but blank does not help.
 */
const HasAlternativeAttributeAvailable = (address: Address, requirement: Requirement) =>
  AlternativeAddressAttributeAllowed(requirement) &&
  requirement.alternativeAttributes.some((name) => hasValue(address, name))

/**
 * Looks for a typeable attribute that the address does not carry at all. One held with an empty
 * value counts as present.
 */
function addressRequiresManualInput(address: Address, requirements: readonly Requirement[]): boolean {
  return requirements.some((requirement) => mayBeTyped(requirement) && !hasAttribute(address, requirement))
}

export function validateAddressAttribute(
  attributeName: AddressAttributeName,
  address: Address,
  requirements: readonly Requirement[],
  manualInputFields: readonly ManualInputField[],
): AttributeValidationResult {
  const requirement = requirements.find((candidate) => candidate.attributeName === attributeName)
  // A value that is there passes whatever the rules say; its format is not examined here. An
  // attribute the market does not list passes too.
  if (!requirement || hasValue(address, attributeName)) return ValidAttributeResult(attributeName)

  const lacksAlternative =
    AlternativeAddressAttributeAllowed(requirement) && !HasAlternativeAttributeAvailable(address, requirement)
  // Past this point the value is missing and matters, either by itself or because no alternative
  // is filled in.
  if (!IsRequired(requirement) && !lacksAlternative) return ValidAttributeResult(attributeName)

  const invalid = (errorCode: AttributeErrorCode) => InvalidAttributeResult(attributeName, errorCode)
  const field = manualInputFields.find((candidate) => candidate.attributeName === attributeName)
  // Being typeable comes first, so it hides the two more specific codes below.
  if (ManualInputAllowed(requirement, field)) return invalid('ManualInputOfAttributeRequired')
  if (!IsRequired(requirement)) return invalid('RequiredWhenNoAlternativeAttributeAvailable')

  // A French postcode waits while the house number is still to be typed, since the provider may
  // need that to name one. Once the number is there, the postcode is reported as plainly missing.
  return ValidateAfterManualInputOtherAttribute(requirement, manualInputFields) &&
    addressRequiresManualInput(address, requirements)
    ? invalid('MissingRequiredAttributeValidateAfterManualInputOtherAttribute')
    : invalid('MissingRequiredAddressAttribute')
}

/** What the customer may type, but the provider must then know. */
function typedAndVerified(address: Address, viewMode: RequirementView): Requirement[] {
  return getAddressAttributeValidationRules(address.countryCode, viewMode).filter(
    (requirement) =>
      mayBeTyped(requirement) && !requirement.validationRules.includes('DontValidateExistsAgainstProvider'),
  )
}

/**
 * True while a value that the provider must know is still absent from the address.
 */
export function ShouldValidateAddressExistsWithAddressProvider(address: Address, viewMode: RequirementView) {
  return typedAndVerified(address, viewMode).some((requirement) => !hasAttribute(address, requirement))
}

/**
 * The counterpart for confirming: true once such a value is present. A Dutch house number triggers
 * it in the list but not on the map.
 */
export function ShouldRevalidateAddressOnConfirm(address: Address, viewMode: RequirementView) {
  return typedAndVerified(address, viewMode).some((requirement) => hasAttribute(address, requirement))
}
