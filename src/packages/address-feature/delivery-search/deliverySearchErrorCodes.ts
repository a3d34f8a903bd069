/**
 * Lists the string codes by which the parts of the search tell each other what failed. The const
 * assertions keep the values as literal types, so a code can be checked at compile time and used
 * as a key, as the error panels do with theirs.
 */
export const DeliveryAddressErrorCodes = {
  ManualStreetNumberNotFound: 'ManualStreetNumberNotFound',
  OutOfDeliveryArea: 'OutOfDeliveryArea',
  UnsafeArea: 'UnsafeArea',
  NoAddressFoundForLocation: 'NoAddressFoundForLocation',
  NoAddressFound: 'NoAddressFound',
  ErrorFetchingDeliveryAddress: 'ErrorFetchingDeliveryAddress',
} as const

/**
 * OutOfDeliveryArea has the same string here as in the set above, so the string alone does not
 * tell which set a code came from.
 */
export const StoreDeliveryErrorCodes = {
  OutOfDeliveryArea: 'OutOfDeliveryArea',
  UnSafeArea: 'UnSafeArea',
  NoGeolocationProvided: 'NoGeolocationProvided',
  ErrorFindingDeliveryStore: 'ErrorFindingDeliveryStore',
} as const

/**
 * The key TemporarilyUnavailable and its string differ, so compare with the value and not with the
 * key's name.
 */
export const GenericDeliverySearchErrorCodes = {
  UnknownErrorContactSupport: 'UnknownErrorContactSupport',
  TemporarilyUnavailable: 'TemporarilyUnavailableRetryAgain',
} as const

/** Failures that are logged, rather than shown. */
export const DeliverySearchErrorEventCodes = {
  FailedToGetAddressByGeolocation: 'FailedToGetAddressByGeolocation',
  FailedToGetAddressByProviderAddressId: 'FailedToGetAddressByProviderAddressId',
  FailedToGetAddressByGeolocationUsingMap: 'FailedToGetAddressByGeolocationUsingMap',
  FailedToGetAddressByAddressLine: 'FailedToGetAddressByAddressLine',
  NoMarketAddressValidationConfiguration: 'NoMarketAddressValidationConfiguration',
  FailedGetAddressByAddressId: 'FailedGetAddressByAddressId',
  FailedFindMatchingAddressFromSearchProvider: 'FailedFindMatchingAddressFromSearchProvider',
  FailedToMigrateRecentCustomerAddressToDeliveryAddress:
    'FailedToMigrateRecentCustomerAddressToDeliveryAddress',
  FailedToMigrateSavedCustomerAddressToDeliveryAddress:
    'FailedToMigrateSavedCustomerAddressToDeliveryAddress',
} as const
