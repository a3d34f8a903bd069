/*
 * Finds places in a list of streets by typed text, by id or by position. For a text, readQuery
 * decides what it says about a street, and the answer becomes candidate places that are filtered,
 * deduplicated and cut to a few. Ids are built from a place's own fields, so a place is found
 * again by rebuilding ids and comparing them, with no stored table.
 */
import minBy from 'lodash/minBy'
import uniqBy from 'lodash/uniqBy'
import { metresBetween } from '../chain/geography'
import type { Position, Street } from '../data/streets'
import { readQuery } from './readQuery'

const PLACE_KINDS = ['house', 'street', 'postcode', 'town'] as const

export type PlaceKind = (typeof PLACE_KINDS)[number]

/** What the map services know. A postcode or a town is described by its first street. */
export type Place = { kind: PlaceKind; street: Street; geo: Position; number?: string; unit?: string }

const MAX_RESULTS = 5
const SUGGESTED_NUMBERS = ['1', '2', '3']
const HOUSE_REACH = 1000
const STREET_REACH = 3000
const METRES_PER_HOUSE = 10

const placeOn = (street: Street, kind: PlaceKind, details?: Partial<Place>): Place => ({
  kind,
  street,
  geo: street.geo,
  ...details,
})

/** A Japanese house is numbered within its block. */
const houseNumber = ({ market }: Street, number: string) => (market === 'JP' ? `1-${number}` : number)

function candidates(street: Street, text: string, kinds: readonly PlaceKind[]): Place[] {
  const query = readQuery(text, street)
  if (!query) return []
  const { number, unit, names } = query

  const area = names === 'street' ? [] : [placeOn(street, names)]
  if (number) return [placeOn(street, 'house', { number, unit }), ...area]
  // Where streets are wanted too, the bare street is enough, and no house numbers are suggested.
  if (kinds.includes('street')) return [...area, placeOn(street, 'street')]

  // Without a number of its own, the street gets houses 1 to 3, or 1-1 to 1-3 in Japan.
  const numbers = street.streetNo
    ? [street.streetNo]
    : SUGGESTED_NUMBERS.map((one) => houseNumber(street, one))
  return [...area, ...numbers.map((one) => placeOn(street, 'house', { number: one }))]
}

export function placeId({ kind, street, number, unit }: Place): string {
  const name = { house: street.street, street: street.street, postcode: street.postCode, town: street.suburb }
  return Buffer.from([number, unit, street.market, kind, name[kind]].join('|')).toString('base64url')
}

export function placeById(streets: Street[], id: string): Place | undefined {
  // A missing number comes back as an empty string. As join writes undefined and an empty string
  // alike, the rebuilt id still matches.
  const [number, unit] = Buffer.from(id, 'base64url').toString().split('|')
  return streets
    .flatMap((street) => PLACE_KINDS.map((kind) => placeOn(street, kind, { number, unit })))
    .find((place) => placeId(place) === id)
}

/** Without a market every street is searched, and without kinds every kind. */
export function searchPlaces(
  streets: Street[],
  text: string,
  market?: string,
  only: readonly PlaceKind[] = [],
) {
  const kinds = only.length > 0 ? only : PLACE_KINDS
  const places = streets
    .filter((street) => !market || street.market === market.toUpperCase())
    .flatMap((street) => candidates(street, text, kinds))
    .filter(({ kind }) => kinds.includes(kind))
  // Duplicates go before the cut, or streets that share a town would use up the five results with
  // one place. The first street found stands for the town.
  return uniqBy(places, placeId).slice(0, MAX_RESULTS)
}

/** Houses stand wherever one looks near a street; further out only the street is known, and then nothing. */
export function placesAt(streets: Street[], geo: Position): Place[] {
  const street = minBy(streets, (candidate) => metresBetween(geo, candidate.geo))
  const distance = street ? metresBetween(geo, street.geo) : Infinity
  if (!street || distance > STREET_REACH) return []
  if (distance > HOUSE_REACH) return [placeOn(street, 'street', { geo })]

  // At 250 metres the number is 1 + 25 = 26, or 1-26 in Japan, so moving the point changes the
  // house.
  const number = street.streetNo ?? houseNumber(street, String(1 + Math.floor(distance / METRES_PER_HOUSE)))
  return [placeOn(street, 'house', { geo, number }), placeOn(street, 'street')]
}

export function readPosition(text: string): Position {
  // A text without a comma leaves the longitude NaN, and parts after the second are ignored.
  const [latitude = NaN, longitude = NaN] = text.split(',').map(Number)
  return { latitude, longitude }
}
