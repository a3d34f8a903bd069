/*
 * Runs sample Google components through the converter for one market after another and compares
 * the outcome as a single "type=value" string joined by bars. That form checks the order of the
 * components as well as their values, including the empty ones and the closing nickname.
 */
import { convertGoogleAddressComponentToDeliveryAddressComponent as convert } from './deliveryComponents'

/**
 * The second type on each component means that a match has to look through the list of types.
 */
const google = (components: [type: string, name: string][]) =>
  components.map(([type, name]) => ({ short_name: name, types: [type, 'political'] }))

const WESTERN = google([
  ['subpremise', '3'],
  ['street_number', '12'],
  ['route', 'Smith St'],
  ['sublocality', 'Ponsonby'],
  ['locality', 'Sydney'],
  ['postal_code', '1012 AB C'],
  ['administrative_area_level_1', 'NSW'],
])
/**
 * Two components share the type premise, and their names tell them apart: the text becomes the
 * building name, the number part of the street number. The number has full-width digits and a
 * minus sign, which comes out as a hyphen in 3-１２-５.
 */
const JAPANESE = google([
  ['premise', 'Sakura Heights'],
  ['premise', '１２−５'],
  ['sublocality_level_4', '3'],
  ['sublocality_level_3', '1丁目'],
  ['sublocality_level_2', '丸の内'],
  ['sublocality_level_1', '中区'],
  ['locality', '横浜市'],
  ['administrative_area_level_1', '神奈川県'],
  ['postal_code', '100-0001'],
])
/**
 * Without a locality the suburb stays empty although Bangsar is present; once Kuala Lumpur is
 * added, both are joined. The missing postcode turns into 00000 in either case.
 */
const MALAYSIAN = google([
  ['route', 'Jalan Pelita'],
  ['sublocality_level_1', 'Bangsar'],
  ['administrative_area_level_1', 'WP'],
])

/**
 * These markets give no floorNo or buildingName, unlike AU and NZ, so the shared start leaves them
 * out.
 */
const HOUSE = 'unitNo=3|streetNo=12'
const EUROPEAN = `${HOUSE}|streetName=Smith St|suburb=Sydney`

test.each([
  [
    'AU',
    WESTERN,
    `${HOUSE}|floorNo=|buildingName=|streetName=Smith St|suburb=Sydney|postCode=1012 AB C|state=NSW|nickname=`,
  ],
  [
    'NZ',
    WESTERN,
    `${HOUSE}|floorNo=|buildingName=|streetName=Smith St|suburb=Ponsonby|postCode=1012 AB C|state=NZ|nickname=`,
  ],
  ['FR', WESTERN, `${EUROPEAN}|postCode=1012 AB C|state=FR|nickname=`],
  ['DE', WESTERN, `${EUROPEAN}|postCode=1012 AB C|state=DE|nickname=`],
  ['BE', WESTERN, `${EUROPEAN}|postCode=1012 AB C|state=BE|nickname=`],
  ['NL', WESTERN, `${EUROPEAN}|postCode=1012AB C|state=NL|nickname=`],
  [
    'JP',
    JAPANESE,
    'streetNo=3-１２-５|floorNo=|buildingName=Sakura Heights|streetName=丸の内1-|suburb=横浜市中区|postCode=100-0001|state=神奈川県|nickname=',
  ],
  [
    'MY',
    MALAYSIAN,
    'streetNo=|buildingName=|streetName=Jalan Pelita|suburb=|postCode=00000|state=WP|nickname=',
  ],
  [
    'MY',
    [...MALAYSIAN, ...google([['locality', 'Kuala Lumpur']])],
    'streetNo=|buildingName=|streetName=Jalan Pelita|suburb=Bangsar, Kuala Lumpur|postCode=00000|state=WP|nickname=',
  ],
  ['SG', WESTERN, ''],
  ['TW', WESTERN, ''],
  ['LU', WESTERN, ''],
  ['AU', [], ''],
])('components in %s (case %#)', (market, components, expected) => {
  const converted = convert(components, market).map(({ type, value }) => `${type}=${value}`)
  expect(converted.join('|')).toBe(expected)
})
