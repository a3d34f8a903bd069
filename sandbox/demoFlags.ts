import { z } from 'zod'
import { ORIGINS } from './origins'
import type { Flags } from './state'

const SHOWN_OFF = [
  'customers',
  'CustomerProfileCompletionScreen',
  'MyAccountDelete',
  'MyAccountPassword',
  'NativeAppLicenses',
  'NavigateMyAccountFromHeader',
  'saved-vouchers',
  'NotificationBadgeBasketSavedCoupons',
  'NativeAppStoreOffers',
  'loyalty-backend',
  'LoyaltyV2Enabled',
  'AlcoholRulesRestriction',
  'BasketQuantityChanger',
  'ComboUpsell',
  'HardUpsell',
  'NativeAppBasketAddOns',
  'ProductScrollerHalfnHalf',
  'ShowMinimumOrderValue',
  'ShowOrderTaxes',
  'StoreMenuProductSearch',
  'SurchargeDescriptionPopup',
]

const flagsSetting = z.record(z.string(), z.union([z.boolean(), z.string(), z.number()]))

/** The flags to try the app with, overlaid with the JSON object in the setting SANDBOX_FLAGS. */
export function demoFlags(setting = process.env.SANDBOX_FLAGS ?? '{}'): Flags {
  try {
    return {
      ...Object.fromEntries(SHOWN_OFF.map((key) => [key, true])),
      // Idle until ForgeRockIdentityProvider is turned on.
      IdentityProviderOAuthIssuer: `${ORIGINS.identity}/`,
      ...flagsSetting.parse(JSON.parse(setting)),
    }
  } catch (cause) {
    throw new Error('SANDBOX_FLAGS must be a JSON object, such as {"LovableHome":true}', { cause })
  }
}
