/**
 * Lists the codes for two kinds of failure: those of a search, which an `AddressSearchResult`
 * carries, and those of checking an address's attributes. Each value repeats its key, and the
 * unions are taken from the keys, so a value spelled differently would no longer fit its own type.
 */
export const AddressSearchErrorCodes = {
  UnknownErrorCallingSearchProvider: 'UnknownErrorCallingSearchProvider',
  NoAddressFound: 'NoAddressFound',
  NoPredictionsFound: 'NoPredictionsFound',
  InvalidPostalCodeFormat: 'InvalidPostalCodeFormat',
  ProviderDoesntSupportGetAddressById: 'ProviderDoesntSupportGetAddressById',
  GoogleApiNotLoaded: 'GoogleApiNotLoaded',
} as const

export type AddressSearchErrorCode = keyof typeof AddressSearchErrorCodes

export const AddressAttributeValidationErrorCode = {
  MissingRequiredAddressAttribute: 'MissingRequiredAddressAttribute',
  ManualInputOfAttributeRequired: 'ManualInputOfAttributeRequired',
  MissingRequiredAttributeValidateAfterManualInputOtherAttribute:
    'MissingRequiredAttributeValidateAfterManualInputOtherAttribute',
  RequiredWhenNoAlternativeAttributeAvailable: 'RequiredWhenNoAlternativeAttributeAvailable',
} as const

export type AttributeErrorCode = keyof typeof AddressAttributeValidationErrorCode
