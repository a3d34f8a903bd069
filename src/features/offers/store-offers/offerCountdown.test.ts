import { DateTime } from 'luxon'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { hasStarted, timeUntilEnd, timeUntilStart } from './offerCountdown'

const OFFER: OfferRecord = {
  offerId: '1',
  name: 'Lunch',
  layout: 'SingleItem',
  isPretotypeOffer: false,
  disclaimers: [],
  items: [],
  locations: [],
  media: { name: 'Lunch', description: null, banner: null, popUp: null },
  additionalData: [
    { key: 'startDate', value: '2026-05-04T12:00:00' },
    { key: 'endDate', value: '2026-05-05T15:00:00' },
  ],
}

const at = (time: string) => DateTime.fromISO(`2026-05-${time}`)

test.each([
  ['04T00:00', { hours: 12, minutes: 0, progress: 0 }],
  ['04T10:30', { hours: 1, minutes: 30, progress: 0.875 }],
])('at %s the offer is locked for %j', (time, expected) => {
  expect(hasStarted(OFFER, at(time))).toBe(false)
  expect(timeUntilStart(OFFER, at(time))).toEqual(expected)
})

test.each([
  ['04T12:00', { days: 1, hours: 3, minutes: 0 }],
  ['04T15:00:30', { days: 0, hours: 23, minutes: 59 }],
  ['05T15:00', { days: 0, hours: 0, minutes: 0 }],
])('at %s the offer runs for %j', (time, expected) => {
  expect(hasStarted(OFFER, at(time))).toBe(true)
  expect(timeUntilEnd(OFFER, at(time))).toEqual(expected)
})
