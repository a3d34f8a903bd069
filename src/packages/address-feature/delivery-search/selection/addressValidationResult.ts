/*
 * Checks an address against the requirements of its market and sums up the outcome: whether it is
 * valid, its leading error and the result for each attribute. The remaining functions read that
 * summary and give the names of the attributes that share an error code. Results keep the order of
 * the requirements, which is therefore also the order of the names.
 */
import sortBy from 'lodash/sortBy'
import type { Address } from '../../core/address'
import type { AttributeErrorCode } from '../../core/addressErrorCodes'
import type { AddressFieldConfig } from '../../fields/addressFieldConfig'
import type { AddressAttributeRequirement } from '../../fields/addressRequirements'
import { type AttributeValidationResult, validateAddressAttribute } from '../../fields/attributeValidation'

export type AddressValidationResult = {
  /**
   * Also true when there are no requirements, since `every` holds for an empty list.
   */
  isValidAddress: boolean
  /** The most pressing of the attributes' errors. */
  errorCode?: AttributeErrorCode
  /** One for each of the market's requirements, valid or not. */
  attributeValidationResults: AttributeValidationResult[]
}

/**
 * Ordered from most to least pressing; moving an entry changes which error is reported.
 */
const attributeValidationErrorPriority: readonly AttributeErrorCode[] = [
  'MissingRequiredAddressAttribute',
  'ManualInputOfAttributeRequired',
  'MissingRequiredAttributeValidateAfterManualInputOtherAttribute',
  'RequiredWhenNoAlternativeAttributeAvailable',
]

/**
 * `sortBy` is stable, so equal codes stay in requirement order. A code outside the priority list
 * gets index -1 and comes first.
 */
function sortAttributeValidationResults(results: AttributeValidationResult[]) {
  return sortBy(
    results.filter(({ errorCode }) => errorCode),
    ({ errorCode }) => attributeValidationErrorPriority.findIndex((code) => code === errorCode),
  )
}

export function getAddressValidationResult(
  address: Address,
  requirements: AddressAttributeRequirement[],
  fields: AddressFieldConfig[],
): AddressValidationResult {
  // Each check receives all requirements and the whole address, not just its own attribute.
  const results = requirements.map(({ attributeName }) =>
    validateAddressAttribute(attributeName, address, requirements, fields),
  )
  return {
    isValidAddress: results.every(({ isValid }) => isValid),
    errorCode: sortAttributeValidationResults(results)[0]?.errorCode,
    attributeValidationResults: results,
  }
}

function attributeNamesWithErrorCode(result: AddressValidationResult, code: AttributeErrorCode): string[] {
  return result.attributeValidationResults
    .filter(({ errorCode }) => errorCode === code)
    .map(({ attributeName }) => attributeName)
}

/**
 * With `&&`, missing `streetNumber` and `postcode` become "streetNumber&&postcode". Without a
 * match the text is empty.
 */
export function joinAttributeNamesWithErrorCode(
  result: AddressValidationResult,
  code: AttributeErrorCode,
  separator: '&&' | '||',
): string {
  return attributeNamesWithErrorCode(result, code).join(separator)
}

export function firstAttributeNameWithErrorCode(
  result: AddressValidationResult,
  code: AttributeErrorCode,
): string {
  return attributeNamesWithErrorCode(result, code)[0] ?? ''
}
