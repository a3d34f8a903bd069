/** Why a returning customer was not started on the menu, as the reports word it. */
export const StartJourneyReason = {
  ASAPNotAvailable: 'ASAP not available',
  AddressNotFound: 'Address not found',
  ConsentNotGiven: 'Consent not given',
  DeeplinkNotSupported: 'Deeplink not supported',
  ErrorOccurred: 'Error occurred',
  FeatureNotEnabled: 'Feature not enabled',
  LastOrderNotFound: 'Last order not found',
  LastOrderWithin24Hours: 'Last order within 24 hours',
  NavigationPathNotSupported: 'Navigation path not supported',
  OrderInProgress: 'Order in progress',
  StoreNotFound: 'Store not found',
  StoreOnlineOrderingDisabled: 'Store online ordering disabled',
  UserChangedOrderDetails: 'User changed order details',
} as const
