/*
 * Works out how a place is shown: its country's name, its postcode and its two lines, where the
 * lines of a house come from splitting a formatted address.
 */
import { displayAddress } from '../chain/geography'
import type { Place } from './places'

const countries = new Intl.DisplayNames('en', { type: 'region' })

export const countryOf = ({ street }: Place) => countries.of(street.market) ?? street.market

/**
 * A long street named without a house yields no postcode, while a house on it still gives the
 * street's.
 */
export const postCodeOf = ({ kind, street }: Place) =>
  kind === 'street' && street.isLong ? undefined : street.postCode

/** The two lines by which the map services name a place. */
export function describePlace(place: Place): [main: string, secondary: string] {
  const { kind, street, number, unit } = place
  if (kind === 'postcode') return [street.postCode, `${street.suburb}, ${countryOf(place)}`]
  if (kind === 'town') return [street.suburb, `${street.state}, ${countryOf(place)}`]

  if (!postCodeOf(place)) return [street.street, `${street.suburb}, ${countryOf(place)}`]
  const [main = '', secondary = street.postCode] = displayAddress(
    { ...street, streetNo: number },
    unit,
  ).split(', ')
  return [main, secondary]
}
