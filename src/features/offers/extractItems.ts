import type { LinkedItem, OfferRecord } from '#/ordering/offers/offerRecord'

/** What the chosen items of an offer point at, in the order in which they were chosen. */
export function extractItems(offer: OfferRecord, itemIds: readonly string[]): LinkedItem[] {
  return itemIds.flatMap((itemId) => offer.items.find(({ id }) => id === itemId)?.linkedItem ?? [])
}

/** An offer starts out with its first item chosen. */
export const firstItemIds = (offer: OfferRecord) => offer.items.slice(0, 1).map(({ id }) => id)
