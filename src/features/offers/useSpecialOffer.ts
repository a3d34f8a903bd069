import { useState } from 'react'
import type { OfferRecord } from '#/ordering/offers/offerRecord'

function hasSpecialOffer({ locations }: OfferRecord): boolean {
  return locations.some(({ locationCode, showPopUp }) => locationCode === 'SpecialOffers' && showPopUp)
}

/** The offer behind the menu's special-offer button. An empty list leaves the last one in place. */
export function useSpecialOffer(offers: readonly OfferRecord[]): OfferRecord | undefined {
  const [held, setHeld] = useState<OfferRecord>()
  const offer = offers.length > 0 ? offers.find(hasSpecialOffer) : held
  if (offer !== held) setHeld(offer)
  return offer
}
