import * as v from 'valibot'
import { LDBooleanFeatureKeys, type BooleanFlagKey } from '../src/services/flags/flagKeys'
import { ORIGINS } from './origins'
import type { Flags } from './state'

const SWITCHED_ON: BooleanFlagKey[] = [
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
  'EnableViewMyOrderOnHomeScreen',
  'HardUpsell',
  'NativeAppBasketAddOns',
  'ProductScrollerHalfnHalf',
  'ShowMinimumOrderValue',
  'ShowOrderTaxes',
  'StoreMenuProductSearch',
  'SurchargeDescriptionPopup',
]

const flagsSetting = v.record(v.string(), v.union([v.boolean(), v.string(), v.number()]))

/** The flags to try the app with, overlaid with the JSON object in the setting SANDBOX_FLAGS. */
export function demoFlags(setting = process.env.SANDBOX_FLAGS ?? '{}'): Flags {
  try {
    return {
      // The app's flag screen lists only what is served, so the switches that are off are served too.
      ...Object.fromEntries(LDBooleanFeatureKeys.map((key) => [key, SWITCHED_ON.includes(key)])),
      // Idle until ForgeRockIdentityProvider is turned on.
      IdentityProviderOAuthIssuer: `${ORIGINS.identity}/`,
      ...v.parse(flagsSetting, JSON.parse(setting)),
    }
  } catch (cause) {
    throw new Error('SANDBOX_FLAGS must be a JSON object, such as {"LovableHome":true}', { cause })
  }
}
