import type { OffersQuery } from '#/graphql/generated/types'

/** A marketing record that points at products or vouchers and says where it may appear. */
export type OfferRecord = OffersQuery['offers'][number]
export type OfferItem = OfferRecord['items'][number]
export type LinkedItem = NonNullable<OfferItem['linkedItem']>
/** An item that points at something, and so can be ordered. */
export type LinkedOfferItem = OfferItem & { linkedItem: LinkedItem }
export type OfferLocation = OfferRecord['locations'][number]

export const isLinked = (item: OfferItem): item is LinkedOfferItem => Boolean(item.linkedItem)
