/** The values are stored on devices and sent to the backend: never rename one. */
export const AddressAttributeNames = {
  Addition: 'addition',
  Address: 'address',
  ApartmentNumber: 'apartmentNumber',
  BlockNumber: 'blockNumber',
  BuildingName: 'buildingName',
  Chiku: 'chiku',
  Chome: 'chome',
  City: 'city',
  CityState: 'cityState',
  County: 'county',
  District: 'district',
  FloorNumber: 'floorNumber',
  HouseNumber: 'houseNumber',
  Ku: 'ku',
  Locality: 'locality',
  Number: 'number',
  Postcode: 'postcode',
  Shikuchoson: 'shikuchoson',
  State: 'state',
  StreetInformation: 'streetInformation',
  StreetName: 'streetName',
  StreetNumber: 'streetNumber',
  Suburb: 'suburb',
  Suit: 'suit',
  Todofuken: 'todofuken',
  Township: 'township',
  UnitNumber: 'unitNumber',
} as const

/**
 * The union of the values, not the keys: `'unitNumber'` belongs to it, `'UnitNumber'` does not.
 */
export type AddressAttributeName = (typeof AddressAttributeNames)[keyof typeof AddressAttributeNames]

type Names = readonly AddressAttributeName[]

/**
 * The part that the Belgian, Dutch, French, German and Luxembourg lists have in common; a name
 * added here reaches all five.
 */
const EUROPEAN_NAMES: Names = ['houseNumber', 'streetName', 'locality', 'postcode']

/**
 * Has no state, in line with `HAS_STATES` in the converters. The Australian list extends this one,
 * so a change here alters both.
 */
export const AddressAttributeNamesNz: Names = [
  'unitNumber',
  'streetNumber',
  'streetName',
  'suburb',
  'postcode',
]
export const AddressAttributeNamesAu: Names = [...AddressAttributeNamesNz, 'state']
export const AddressAttributeNamesBe: Names = [...EUROPEAN_NAMES, 'addition']
export const AddressAttributeNamesNl: Names = [...EUROPEAN_NAMES, 'addition']
export const AddressAttributeNamesFr: Names = [...EUROPEAN_NAMES, 'apartmentNumber', 'buildingName']
export const AddressAttributeNamesDe: Names = [...EUROPEAN_NAMES]
export const AddressAttributeNamesLu: Names = [...EUROPEAN_NAMES]
/**
 * Has no `streetName` or `streetNumber`: the converters keep a Japanese street as `chiku` and
 * `chome`, and its number as block and house.
 */
export const AddressAttributeNamesJp: Names = [
  'apartmentNumber',
  'buildingName',
  'houseNumber',
  'blockNumber',
  'chome',
  'chiku',
  'ku',
  'shikuchoson',
  'todofuken',
  'postcode',
]
export const AddressAttributeNamesMy: Names = [
  'unitNumber',
  'blockNumber',
  'floorNumber',
  'buildingName',
  'streetNumber',
  'streetName',
  'suburb',
  'city',
  'state',
  'postcode',
]
/**
 * `cityState` stands where other lists have `suburb` or `locality`; the converters store it in the
 * host's `suburb` field.
 */
export const AddressAttributeNamesSg: Names = [
  'unitNumber',
  'floorNumber',
  'buildingName',
  'houseNumber',
  'streetName',
  'cityState',
  'postcode',
]
