/**
 * Maps three error codes to themselves, typed as literals by the const assertion.
 */
export const OrderTimeErrorCodes = {
  ErrorRetrievingOrderTimes: 'ErrorRetrievingOrderTimes',
  ErrorCalculatingDeliveryOrderingTimes: 'ErrorCalculatingDeliveryOrderingTimes',
  ErrorCalculatingPickupOrderingTimes: 'ErrorCalculatingPickupOrderingTimes',
} as const
