import type { OfferLocation } from '#/ordering/offers/offerRecord'

const productDetailLocationType = 'ProductDetails'

/** The location that places an offer on the product screen, if it has one. */
export function isProductDetailsOffer(locations: readonly OfferLocation[]): OfferLocation | undefined {
  return locations.find(({ locationType }) => locationType === productDetailLocationType)
}
