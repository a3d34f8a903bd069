import sortBy from 'lodash/sortBy'
import type { Store } from '../data/stores'
import type { Position, Street } from '../data/streets'

const METRES_PER_DEGREE = 111_195
const DELIVERY_RADIUS = 4000

/** Treats the earth as flat, which is close enough within a city. */
export function metresBetween(from: Position, to: Position): number {
  const east = (to.longitude - from.longitude) * Math.cos((from.latitude * Math.PI) / 180)
  return Math.round(Math.hypot(east, to.latitude - from.latitude) * METRES_PER_DEGREE)
}

/** The stores that deliver to a position, nearest first. */
export function storesDeliveringTo(stores: Store[], position: Position): Store[] {
  const distance = (store: Store) => metresBetween(position, store.address.geo)
  return sortBy(
    stores.filter((store) => !store.otherStops && distance(store) <= DELIVERY_RADIUS),
    distance,
  )
}

/** Whether a text holds what was typed, whatever the case, accents, spacing and hyphens. Nothing typed matches all. */
export function matchesSearch(text: string, typed?: string | null): boolean {
  const simplify = (value: string) =>
    value
      .normalize('NFD')
      .toLowerCase()
      .replace(/[\s\u0300-\u036f-]/g, '')
  return simplify(text).includes(simplify(typed ?? ''))
}

export function displayAddress(address: Street, unitNo?: string | null): string {
  const { market, street, suburb, state, postCode } = address
  const number = [unitNo, address.streetNo].filter(Boolean).join('/')
  const line = (...parts: string[]) => parts.filter(Boolean).join(' ')

  if (market === 'JP' || market === 'TW') return line(state + suburb + street, number)
  if (market === 'FR') return `${line(number, street)}, ${postCode} ${suburb}`
  if (['BE', 'NL', 'DE'].includes(market)) return `${line(street, number)}, ${postCode} ${suburb}`
  return `${line(number, street)}, ${line(suburb, market === 'AU' ? state : '', postCode)}`
}
