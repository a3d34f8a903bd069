export const KivConstants = {
  KivEventChannel: 'Digital',
  KivEventCreatedBy: 'Halvo',
  DeliveryLocationType: 'PostalAddress',
  /** The code of a loyalty coupon that has none. */
  LoyaltyRedemptionCouponCode: 'LoyaltyRedemptionCoupon',
  /** The size of a basket line that has none. */
  NotAvailable: 'N/A',
} as const
