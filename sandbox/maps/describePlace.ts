import { displayAddress } from '../chain/geography'
import type { Place } from './places'

const countries = new Intl.DisplayNames('en', { type: 'region' })

export const countryOf = ({ street }: Place) => countries.of(street.market) ?? street.market

/** The two lines by which the map services name a place. */
export function describePlace(place: Place): [main: string, secondary: string] {
  const { kind, street, number, unit } = place
  if (kind === 'postcode') return [street.postCode, `${street.suburb}, ${countryOf(place)}`]
  if (kind === 'town') return [street.suburb, `${street.state}, ${countryOf(place)}`]

  const [main = '', secondary = street.postCode] = displayAddress(
    { ...street, streetNo: number },
    unit,
  ).split(', ')
  return [main, secondary]
}
