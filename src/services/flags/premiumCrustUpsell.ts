/** The values of the flag `PremiumCrustUpsellVariation`. */
export enum PremiumCrustUpsellVariationLDTypes {
  variationNone = 'variation-none',
  /** @public */
  variationEnable = 'variation-enable',
  variationPriceEnable = 'variation-price-enable',
}

/** The two presentations of the upsell. */
export enum PremiumCrustUpsellVariationTypes {
  variationBanner = 'variation-banner',
  variationPopup = 'variation-popup',
}

/** Which presentation the customer confirmed. */
export enum PremiumCrustUpsellConfirmationTypes {
  none,
  bannerConfirmation,
  popupConfirmation,
}
