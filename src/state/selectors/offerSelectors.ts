import { DateTime } from 'luxon'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import type { RootState } from '../rootReducer'
import { selectCurrentOrderTime } from './orderSelectors'

const NO_OFFERS: OfferRecord[] = []

export const selectOffers = (state: RootState) => state.menuReducer.offers ?? NO_OFFERS

/** A store offer's start or end on the device's clock. Missing means now; unreadable gives an invalid time. */
export function getOfferDate(offer: OfferRecord, key: 'startDate' | 'endDate'): DateTime {
  const value = offer.additionalData?.find((entry) => entry.key === key)?.value
  return value ? DateTime.fromISO(value, { zone: 'system' }) : DateTime.local({ zone: 'system' })
}

/** A store offer shows, locked, from the start of the day on which it begins. */
export function getOfferDisplayFrom(offer: OfferRecord): DateTime {
  return getOfferDate(offer, 'startDate').startOf('day')
}

/** The store's own offers that show at the order time. A new list on every call: compare it shallowly. */
export function selectLocalOffers(state: RootState, now?: string): OfferRecord[] {
  const orderTime = DateTime.fromISO(selectCurrentOrderTime(state, now))

  return selectOffers(state).filter(
    (offer) =>
      offer.locations.some(({ locationCode }) => locationCode === 'Offers') &&
      orderTime >= getOfferDisplayFrom(offer) &&
      orderTime <= getOfferDate(offer, 'endDate'),
  )
}
