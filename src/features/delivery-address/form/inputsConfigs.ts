/*
 * Describes the address form of each market as a table of inputs and derives the check of the
 * whole address from the same table. The shared inputs at the top are spread into the tables,
 * where a market overrides what differs. Forms draw from the tables or look up single inputs with
 * getAddressConfig, so a changed rule reaches both the field and the address.
 */
import { PATTERNS } from '#/packages/address-feature/fields/validators'
import {
  LOCAL_TEXT,
  type AddressInputConfig,
  type FieldCheck,
  type ManualDeliveryAddress,
} from './addressForm'
import type { BuildingType } from './buildingType'
import {
  allOf,
  emptyOr,
  isAlphaNumeric,
  isMatching,
  isMaxLength,
  isNotEmpty,
  isNumeric,
  isSameLength,
} from './fieldChecks'

type Input = AddressInputConfig

/**
 * Both ends count: filledUpTo(9) takes 1 to 9 characters.
 */
const filledUpTo = (length: number): FieldCheck => allOf(isNotEmpty, isMaxLength(length))

const unitNo: Input = {
  code: 'unitNo',
  required: false,
  placeholder: LOCAL_TEXT.addressUnit,
  validate: isMaxLength(9),
}
const streetNo: Input = {
  code: 'streetNo',
  required: true,
  placeholder: LOCAL_TEXT.addressNumber,
  validate: filledUpTo(9),
}
const streetName: Input = {
  code: 'streetName',
  required: true,
  placeholder: LOCAL_TEXT.addressStreet,
  validate: isNotEmpty,
}
const suburb: Input = {
  code: 'suburb',
  required: true,
  placeholder: LOCAL_TEXT.addressSuburb,
  validate: isNotEmpty,
}
/**
 * Has no check of its own, so a table that uses it must add one or any post code passes.
 */
const postCode: Input = {
  code: 'postCode',
  required: true,
  placeholder: LOCAL_TEXT.addressPostcode,
  textContentType: 'postalCode',
}
const buildingName: Input = {
  code: 'buildingName',
  required: false,
  placeholder: LOCAL_TEXT.addressBuildingName,
}

/** Rows of inputs that stand side by side. */
export const anzInputsConfig: Input[][] = [
  [unitNo, streetNo],
  [streetName],
  [
    suburb,
    {
      ...postCode,
      required: false,
      keyboardType: 'numeric',
      validate: emptyOr(allOf(isNumeric, isMaxLength(4))),
    },
  ],
]

/**
 * "10115" passes, while "1011" is too short and "1011a" has the right length but is not numeric.
 */
export const deInputsConfig: Input[] = [
  { ...postCode, keyboardType: 'numeric', minChar: 5, validate: allOf(isSameLength(5), isNumeric) },
  { ...streetName, validate: filledUpTo(50) },
  streetNo,
]

/**
 * The post code is written without a space, as in "1012aB". A house number starts with a digit and
 * may go on with letters: "1a" passes, "a1" and "1-2" do not. An empty one fails too, because the
 * last pattern needs that digit.
 */
export const nlInputsConfig: Input[] = [
  { ...postCode, minChar: 6, validate: isMatching(/^[0-9]{4}[a-zA-Z]{2}$/) },
  { ...streetNo, validate: allOf(isMaxLength(6), isAlphaNumeric, isMatching(/^[0-9]/)) },
  unitNo,
]

/**
 * The addition has no check, so its length is not limited as a unit number's is elsewhere.
 */
export const beInputsConfig: Input[] = [
  { ...streetName, autoSuggest: true },
  streetNo,
  { code: 'unitNo', required: false, placeholder: LOCAL_TEXT.addressAddition },
]

/**
 * The first field takes a city or a post code, so it is checked only for being filled. The suburb
 * is part of the table so that the address stays invalid until a city has supplied it.
 */
export const frInputsConfig: Input[] = [
  {
    code: 'postCode',
    required: true,
    placeholder: LOCAL_TEXT.addressCityOrPostcode,
    autoSuggest: true,
    validate: isNotEmpty,
  },
  { ...streetNo, validate: filledUpTo(12) },
  { ...streetName, autoSuggest: true },
  // Never drawn: it arrives with the chosen city.
  { ...suburb, autoSuggest: true },
]

/**
 * Both fields are locked. The number has no check, so a street found without one still makes a
 * valid address.
 */
export const sgInputsConfigStreet: Input[] = [
  {
    code: 'streetNo',
    required: false,
    placeholder: LOCAL_TEXT.addressNumber,
    disabled: true,
    autoSuggest: true,
  },
  { ...streetName, disabled: true, autoSuggest: true },
]

const sgInputsConfigLanded: Input[] = [buildingName]

/**
 * Floor and unit are both compulsory, matching formatDisplayAddressSG, which needs the two of them
 * to write a flat.
 */
const sgInputsConfigNonLanded: Input[] = [
  {
    code: 'floorNo',
    required: true,
    placeholder: LOCAL_TEXT.addressFloor,
    keyboardType: 'numeric',
    validate: isNumeric,
  },
  { ...unitNo, required: true, validate: isAlphaNumeric },
  buildingName,
]

export type SgAddressType = BuildingType | 'placeholder'

/**
 * Anything but "nonLanded" gets the inputs of a house, "placeholder" included. Without the street,
 * the result is the shared table itself, so callers must not change it.
 */
export function getSgInputsConfig(type: SgAddressType, withStreet = false): Input[] {
  const premises = type === 'nonLanded' ? sgInputsConfigNonLanded : sgInputsConfigLanded
  return withStreet ? [...sgInputsConfigStreet, ...premises] : premises
}

/** Looks a table's inputs up by their codes. */
export function getAddressConfig(inputs: Input[]) {
  return (code: Input['code']): Input => {
    const input = inputs.find((candidate) => candidate.code === code)
    // Fails loudly when a layout asks for a code that its table lacks, so callers need not handle
    // a missing input.
    if (!input) throw new Error(`The address form has no input "${code}"`)
    return input
  }
}

/**
 * Only validate counts here; the required flag is not read. A compulsory input therefore needs a
 * check that refuses empty text, and an input without a check always passes.
 */
const validateInputsConfig = (inputs: Input[]) => (address: ManualDeliveryAddress) =>
  inputs.every(({ code, validate }) => validate?.(address[code]) ?? true)

/**
 * The table is made of rows, and the check needs a plain list of inputs.
 */
export const isValidANZAddress = validateInputsConfig(anzInputsConfig.flat())
export const isValidDEAddress = validateInputsConfig(deInputsConfig)
export const isValidNLAddress = validateInputsConfig(nlInputsConfig)
export const isValidBEAddress = validateInputsConfig(beInputsConfig)
export const isValidFRAddress = validateInputsConfig(frInputsConfig)
/**
 * Includes the street even where a form draws only the premises, so a house without a street name
 * is invalid.
 */
export const isValidSGAddress = (address: ManualDeliveryAddress, type: SgAddressType) =>
  validateInputsConfig(getSgInputsConfig(type, true))(address)

export const isValidJPPostcode = isMatching(PATTERNS.postalCodeJP)
/**
 * Six digits, as in "238801".
 */
export const isValidSGPostcode = allOf(isNumeric, isSameLength(6))
