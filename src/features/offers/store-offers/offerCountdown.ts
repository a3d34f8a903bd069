import type { DateTime } from 'luxon'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { getOfferDate, getOfferDisplayFrom } from '#/state/selectors/offerSelectors'

export const hasStarted = (offer: OfferRecord, time: DateTime) => time >= getOfferDate(offer, 'startDate')

/** How long a started offer still runs. */
export function timeUntilEnd(offer: OfferRecord, time: DateTime) {
  const { days, hours, minutes } = getOfferDate(offer, 'endDate')
    .diff(time)
    .shiftTo('days', 'hours', 'minutes')
  return { days, hours, minutes: Math.floor(minutes) }
}

/** How long an offer stays locked, and the share of its wait since midnight that has passed. */
export function timeUntilStart(offer: OfferRecord, time: DateTime) {
  const start = getOfferDate(offer, 'startDate')
  const left = start.diff(time)
  const wait = start.diff(getOfferDisplayFrom(offer))
  const { hours, minutes } = left.shiftTo('hours', 'minutes')
  return { hours, minutes: Math.floor(minutes), progress: 1 - left.toMillis() / wait.toMillis() }
}
