/**
 * Every flag that the app knows, by the type of its value, with what it switches on. Nothing reads one that is
 * marked "Unread", and only screens that no route shows read one that is marked "Unrouted".
 * @public
 */
export const LDBooleanFeatureKeys = [
  'oops-all', // The outage screen, with no way to order online
  'oops-app', // The outage screen, with a button to the ordering site
  'oops-upgrade', // The outage screen, asking for an update
  'oops-detour', // The outage screen, which opens the ordering site after a countdown
  'oops-detour-full', // The ordering site in a web view, in place of the app
  'saved-vouchers', // The offers tab, and the basket's way to saved vouchers
  'loyalty-backend', // The loyalty programme, in the markets that have one
  'LoyaltyV2Enabled', // Loyalty's invitations to guests, "My Rewards" and the progress track
  'LovableHome', // The home screen on which a sheet starts the order
  'AutoExclusiveCouponForPickup', // Lets the backend add an exclusive voucher to a pickup order
  'RestrictedHalfHalf', // Halves share one sauce and cannot be edited
  'AlcoholRulesRestriction', // The alcohol rules before checkout
  'EstimatedPickupTimeInOrderTime', // The estimated wait on a pickup's time screen
  'EstimatedTimeInTracker', // The estimated time in the live activity
  'SalePriceForPickup', // Asks for sale prices in a pickup order
  'ShowStrikeThroughPricing', // The usual price, struck through, beside a lower one
  'ProductKJ', // Kilojoules beside prices
  'menu-card-from-price', // "From" before a product's price
  'EstimatedDeliveryTimeInOrderTime', // The estimated wait on a delivery's time screen
  'location-services', // Use of the device's position
  'AutoCompletePickupLocationService', // Autocomplete: stores near the device
  'ProductScrollerHalfnHalf', // The half-and-half button on a pizza's screen
  'HideHalfnHalfMenuItem', // Hides the menu's half-and-half card
  'ShowMinimumOrderValue', // The minimum order in the basket
  'ApplePayNative', // Apple Pay's own sheet at checkout
  'EnableViewMyOrderOnHomeScreen', // Home's way back to a recent order's tracker
  'ProductTerms', // The terms on a product's screen
  'menu-card-edit-button', // The edit label on menu cards
  'SwrveNotificationsEnabled', // The one-time request to allow notifications, at checkout
  'SurchargeDescriptionPopup', // Pop-ups that explain surcharges
  'ShowMyAccountButtonText', // Unread
  'DisplayAddAddressAtTop', // The row that adds an address comes first in the address list
  'ShowQuantityPickerOnMenuCard', // A quantity picker on menu cards
  'NavigateMyAccountFromHeader', // The account screen turns a guest away without opening the sign-in
  'ShowVoucherNotBestValueErrorMessage', // The basket says when a voucher is not the best value
  'ShowAboutOurPricingMessage', // "About Our Pricing" on home and in the basket
  'ShowStoreHealthReport', // The store's health report under More
  'ShowOrderTaxes', // Taxes in the basket's summary
  'NotificationBadgeBasketSavedCoupons', // The saved vouchers' badge in the basket
  'NotificationBadgeCustomerAccount', // Unread
  'NotificationBadgeMySavedCoupons', // Unread
  'ShowAlternativeDeliveryStores', // The choice of another store to deliver
  'IsKivVersionThreeEnabled', // Order events
  'SavedVouchersInMyAccountMenuScene', // Unread
  'StartUserJourneyOnMenu', // A returning customer starts on the menu, with the last order's details
  'UniversalAuthentication', // Sign-in from checkout and the tracker, and the sign-in events
  'UniversalAuthenticationTrackerQuickSignUp', // Only passed on to the site's pages
  'MenuCardAsterisk', // An asterisk after prices
  'ExpandEditToppingsByDefault', // The toppings start unfolded
  'VoucherPricingInMenuUpgradeButton', // A voucher's menu marks dearer products with "Upgrade"
  'VoucherSoftPinningMenuUpgradeButton', // A voucher's menu marks them with the amount instead
  'ShowAddMoreItemButtonsInMyOrder', // Buttons to menu categories in the basket, in Australia
  'ShowBreadcrumbBarOrdering', // The breadcrumb bar in the basket and at checkout
  'NativeAppForceUpgrade', // The upgrade screen that cannot be left
  'EnableMenuPlaceOrderAndShoppingCartButtons', // The order bar offers "Place Order"
  'ShowDeliveryAddressListForOldCustomer', // Unread
  'ShowOmniBarOnEmptyCart', // The order bar shows with an empty basket too
  'AutoCompleteDeliveryAddress', // Autocomplete in place of the address form
  'AutoCompletePickupAddress', // Autocomplete in place of the plain store search
  'AutoCompleteDeliverySearchToolTip', // Unrouted: a tip on the search field
  'SignInSignUpSeparateButtons', // Unread
  'SignUpToolTip', // Unread
  'QuickCartEnabled', // The basket opens as a sheet over the menu
  'NativeAppStoreOffers', // The store's offers on the offers tab
  'VoucherSoftPinningLogCacheMetrics', // Reports cache metrics of swap set requests
  'MinimalistMenuEnabled', // Product cards without description or buttons
  'ComboUpsell', // Combo add-ons on a product's screen
  'SimplifiedOrderTimeEnabled', // Unread
  'MenuLogCacheMetrics', // Reports cache metrics of menu requests
  'AutoCompleteDeliveryAddressSkipGoogleValidation', // Autocomplete: takes an incomplete address
  'AutoCompleteDeliveryAddressFieldsDisplayCheckout', // Autocomplete: extra fields wait for checkout
  'AutoCompleteDeliveryAddressFieldsHidden', // Autocomplete: extra fields are never asked for
  'AutoCompleteDeliveryAddressUserManualAddressEntry', // Unrouted: typing what an address lacks
  'AutoCompleteDeliveryHideMaxCharacterError', // Autocomplete: no error for a long search without results
  'AutoCompleteDeliveryShowFallbackButtonWhenNoResults', // Autocomplete: offers the form sooner
  'AutoCompleteDeliveryReportUserInteractions', // Logs each step of a delivery search, with what was typed
  'AutoCompleteCurrentLocation', // The package's delivery search offers the device's position
  'DeliveryAddressSearch-ShowAdditionalFieldsCheckout', // Extra fields are asked for at checkout
  'DeliveryAddressSearch-ShowAdditionalFieldsOnConfirmAddress', // Extra fields on the confirmation
  'DeliveryAddressSearch-ListViewDefaultView', // Unread
  'DeliveryAddressSearch-MapViewDefaultView', // Opens on the map
  'DeliveryAddressSearch-ProvideMapViewOption', // With the next, the switch between list and map
  'DeliveryAddressSearch-ProvideListViewOption', // With the last, the switch between list and map
  'DeliveryAddressSearch-Feature', // The package's delivery search. Needs a provider flag
  'DeliveryAddressSearch-UseCurrentLocation', // Unread; see AutoCompleteCurrentLocation
  'DeliveryAddressSearch-ShowFallbackSearchWhenNoResults', // The fallback waits for an empty result
  'DeliveryAddressSearch-UseGoogleAddressProvider', // Google's search and map. Wins over Azure
  'DeliveryAddressSearch-StoreNewModelOfDeliveryAddresses', // The package keeps its own address list
  'DeliveryAddressSearch-TriggerConfirmationForNotConfirmedAddress', // Confirms recent addresses too
  'DeliveryAddressSearch-FallbackToFreeText', // The customer may type what the map's address lacks
  'DeliveryAddressSearch-DebugGeoLocationResults', // Marks a position's other addresses on the map
  'DeliveryAddressSearch-CurrentLocationUseWeightedOption', // As MapSearchUse…, for the device's position
  'BasketQuantityChanger', // Quantity buttons on basket lines
  'BasketSummaryDetailedPricing', // The basket's detailed summary in place of the short one
  'NativeAppBasketAddOns', // Add-ons in the basket
  'HomepageQuickStart', // One tap on home starts an order where the last one went
  'InlineUpsellProductInformation', // Product information on the add-ons and the upsell
  'NativeAppHomeVideo', // A video behind the home screen
  'AutoCompleteListMapDeliveryAddress', // Autocomplete: a map as well as the list
  'AutoCompleteDeliveryDefaultMapView', // Autocomplete: opens on that map
  'AutoCompleteDeliveryDisplayMapListToggle', // Autocomplete: the switch between list and map
  'ServiceMethodOverrides', // An order follows a store's diversion to another store
  'customers', // Accounts: the sign-in buttons and the account tab
  'NativeAppMenuWebView', // The ordering site's menu in place of the native one
  'ForgeRockIdentityProvider', // Sign-in at the identity provider in place of the site's page
  'MyAccountPassword', // The account's password page
  'MyAccountDelete', // The account's deletion page
  'MyAccountSavedPayments', // The account's payment details page
  'MyAccountInvoices', // The account's invoices page
  'NativeAppDebugScreen', // The button to the debug screen
  'NativeAppDebugFeatureFlags', // That button, and the screen that overrides flags
  'StoreMenuOrderAgain', // "Order Again" on the menu
  'StoreMenuProductSearch', // The menu's search
  'LoyaltyCampaignVisualsEnabled', // Loyalty's campaign texts and pictures
  'DeliveryAddressSearch-ShowPreConfirmAddress', // Takes a postcode or street, then asks for the rest
  'DeliveryAddressSearch-UseAzureMapsAddressProvider', // Azure's search and map
  'PickupStoreSearch-Feature', // The package's store search. Needs a provider flag
  'PickupStoreSearch-UseGoogleAddressProvider', // Google's search. Wins over Azure
  'PickupStoreSearch-UseAzureAddressProvider', // Unread; see PickupStoreSearch-UseAzureMapsAddressProvider
  'PickupStoreSearch-ProvideMapViewOption', // With the next, the switch between list and map
  'PickupStoreSearch-ProvideListViewOption', // With the last, the switch between list and map
  'PickupStoreSearch-MapViewDefaultView', // Opens on the map
  'PickupStoreSearch-UseCurrentLocation', // Stores near the device
  'NativeAppLicenses', // The licences under More
  'NativeAppLiveActivities', // The order's live activity
  'NativeAppLiveActivitiesBackendPush', // The backend updates that activity by push
  'CustomerProfileCompletionScreen', // Asks a customer to complete their profile
  'ShowAppUpdateBanner', // The banner that offers a newer version
  'VoucherRedirectToSwapset', // A voucher that arrives empty opens the menu that fills it
  'HardUpsell', // The upsell screen between basket and checkout
  'NativeAppAccountDeletedSheetIOS', // The sheet that follows an account's deletion
  'UseNewAddressModel', // Pricing sends the delivery address in the package's form
  'DeliveryAddressSearch-FallbackToMapView', // The fallback is the map in place of the form
  'DeliveryAddressSearch-InvalidAddressAutoSwitchMapView', // An invalid address opens the map
  'DeliveryAddressSearch-MapSearchUseWeightedOption', // A pin weighs completeness against distance
  'DeliveryAddressSearch-ReportAnalytics', // Sends the search's steps to analytics
  'DeliveryAddressSearch-ShowActionButtonsOnSecondFail', // Unrouted: ways out after a second miss only
  'DynamicTerritories', // The backend picks the delivering store for each ordering time
  'PickupStoreSearch-UseAzureMapsAddressProvider', // Azure's search
] as const

/** @public */
export const LDStringFeatureKeys = [
  'release-environment', // The `qor-env` header of backend requests; "Blue" by default
  'IdentityProviderOAuthIssuer', // The identity provider's address
  'PremiumCrustUpsellVariation', // The crust upsell's form; see premiumCrustUpsell.ts
] as const

/** @public */
export const LDNumberFeatureKeys = [
  'NativeAppReviewPromptMinOrders', // The orders after which the app asks for a review
] as const

export type BooleanFlagKey = (typeof LDBooleanFeatureKeys)[number]
export type StringFlagKey = (typeof LDStringFeatureKeys)[number]
export type NumberFlagKey = (typeof LDNumberFeatureKeys)[number]
