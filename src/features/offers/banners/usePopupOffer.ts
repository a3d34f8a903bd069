import { useState } from 'react'
import { shallowEqual } from 'react-redux'
import { getFirstPopupOffer } from '#/ordering/offers/offerFilters'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { useAppSelector } from '#/state/hooks'
import { selectOffers } from '#/state/selectors/offerSelectors'
import { selectShowOfferIds } from '#/state/selectors/sessionSelectors'

/** The offer that a category's popup shows. At most once in the list's life, it opens by itself. */
export function usePopupOffer(locationCode: string, mayOpenByItself: boolean) {
  const offers = useAppSelector(selectOffers)
  const shownOfferIds = useAppSelector(selectShowOfferIds)
  const [popupOffer, setPopupOffer] = useState<OfferRecord>()
  const [hasOpenedByItself, setHasOpenedByItself] = useState(false)
  const [checkedFor, setCheckedFor] = useState<object>()

  // Coming back to the screen is no occasion for a popup; only a change of these is.
  const occasion = { offers, locationCode, shownOfferIds }
  if (!hasOpenedByItself && !shallowEqual(occasion, checkedFor)) {
    setCheckedFor(occasion)
    const offer = mayOpenByItself && getFirstPopupOffer(offers, locationCode, shownOfferIds)
    if (offer) {
      setHasOpenedByItself(true)
      setPopupOffer(offer)
    }
  }

  return [popupOffer, setPopupOffer] as const
}
