import type { OffersQuery } from '#/graphql/generated/types'

/** A marketing record that points at products or vouchers and says where it may appear. */
export type OfferRecord = OffersQuery['offers'][number]
export type OfferItem = OfferRecord['items'][number]
export type OfferLocation = OfferRecord['locations'][number]
