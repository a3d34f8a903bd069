/*
 * Describes as plain data how Google's address components fill the delivery attributes of a
 * market. Shared constants name the usual source of an attribute, and the market lists reuse them
 * as they are or spread them to add a requirement, separator or replacement. SG and TW have empty
 * lists and so map nothing.
 */
import type { ByMarket } from '#/platform/settings/marketCodes'

export type DeliveryAttribute =
  'unitNo' | 'streetNo' | 'floorNo' | 'buildingName' | 'streetName' | 'suburb' | 'postCode' | 'state'

export type GoogleType = {
  type: string
  /**
   * Lets one Google type serve two attributes: in Japan `premise` is listed for `streetNo` under
   * `isNumeric` and for `buildingName` under `isString`.
   */
  rule?: 'isNumeric' | 'isString'
  /** Without this type the attribute stays empty. */
  required?: true
}

type Source = {
  /**
   * Several types can make up one attribute. The suburb in Japan has two with an empty separator,
   * which differs from leaving the separator out; Malaysia puts ", " between its two and insists
   * on `locality`.
   */
  googleTypes: readonly GoogleType[]
  /** A blank when absent. */
  separator?: string
  /**
   * The Netherlands use it to take the blank out of a post code, so "1234 AB" becomes "1234AB". In
   * Japan "2丁目" becomes "2-".
   */
  replaceStringRule?: { searchValue: string; replaceValue: string }
  defaultValue?: string
}

/** Nobody can deliver to an address that lacks a `required` attribute. */
export type AddressMapping = Source &
  ({ attribute: DeliveryAttribute; required?: true } | { attribute: 'nickname'; required?: never })

/**
 * Makes entries without conditions. A type that needs a `rule` or its own `required` is written
 * out as an object instead.
 */
const types = (...names: string[]) => names.map((type) => ({ type }))

/**
 * The constants from here on are shared, so a change to one reaches every market that uses it.
 * NUMBER and STREET leave `required` open for each market to decide: Malaysia takes both as
 * optional.
 */
const UNIT: AddressMapping = { attribute: 'unitNo', googleTypes: types('subpremise') }
const NUMBER: AddressMapping = { attribute: 'streetNo', googleTypes: types('street_number') }
const FLOOR: AddressMapping = { attribute: 'floorNo', googleTypes: types('floor') }
const STREET: AddressMapping = { attribute: 'streetName', googleTypes: types('route') }
/**
 * Required from the start, like POST_CODE and STATE, and a spread keeps that unless it is
 * overridden.
 */
const SUBURB: AddressMapping = { attribute: 'suburb', googleTypes: types('locality'), required: true }
const POST_CODE: AddressMapping = { attribute: 'postCode', googleTypes: types('postal_code'), required: true }
const STATE: AddressMapping = {
  attribute: 'state',
  googleTypes: types('administrative_area_level_1'),
  required: true,
}
/**
 * Reads the same `route` as STREET, but its type forbids `required`, so a missing nickname cannot
 * rule out an address.
 */
const NICKNAME: AddressMapping = { attribute: 'nickname', googleTypes: types('route') }

/**
 * Australia and New Zealand point to this very array, so an edit changes both.
 */
const AUSTRALASIA: AddressMapping[] = [
  UNIT,
  { ...NUMBER, required: true },
  FLOOR,
  { attribute: 'buildingName', googleTypes: types('building') },
  { ...STREET, required: true },
  SUBURB,
  POST_CODE,
  STATE,
  NICKNAME,
]

/**
 * Shared by France, Germany and Belgium, with no floor, building, state or nickname. The
 * Netherlands have their own list because the street number is optional there and the post code is
 * rewritten.
 */
const EUROPE: AddressMapping[] = [
  UNIT,
  { ...NUMBER, required: true },
  { ...STREET, required: true },
  SUBURB,
  POST_CODE,
]

/** How Google's address components become a market's delivery attributes, in the order they are sent. */
export const addressMappingsByCountry: ByMarket<readonly AddressMapping[]> = {
  AU: AUSTRALASIA,
  NZ: AUSTRALASIA,
  FR: EUROPE,
  DE: EUROPE,
  BE: EUROPE,
  NL: [
    UNIT,
    NUMBER,
    { ...STREET, required: true },
    SUBURB,
    { ...POST_CODE, replaceStringRule: { searchValue: ' ', replaceValue: '' } },
  ],
  JP: [
    {
      attribute: 'streetNo',
      googleTypes: [{ type: 'sublocality_level_4' }, { type: 'premise', rule: 'isNumeric' }],
      separator: '-',
      replaceStringRule: { searchValue: '\u2212', replaceValue: '-' },
      required: true,
    },
    FLOOR,
    { attribute: 'buildingName', googleTypes: [{ type: 'premise', rule: 'isString' }] },
    {
      attribute: 'streetName',
      googleTypes: types('sublocality_level_2', 'sublocality_level_3'),
      separator: '',
      replaceStringRule: { searchValue: '丁目', replaceValue: '-' },
      required: true,
    },
    { ...SUBURB, googleTypes: types('locality', 'sublocality_level_1'), separator: '' },
    POST_CODE,
    STATE,
    NICKNAME,
  ],
  MY: [
    NUMBER,
    { attribute: 'buildingName', googleTypes: types('premise') },
    STREET,
    {
      ...SUBURB,
      googleTypes: [{ type: 'sublocality_level_1' }, { type: 'locality', required: true }],
      separator: ', ',
    },
    { ...POST_CODE, defaultValue: '00000' },
    STATE,
  ],
  SG: [],
  TW: [],
}
