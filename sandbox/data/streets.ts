/*
 * Defines what a street is, a factory that makes one from positional arguments, and a table of
 * streets in several markets. The stores build their addresses with the same factory, so stores
 * and streets share one shape. Optional details mark the exceptions, and a street without them is
 * an ordinary one.
 */
import type { MarketCode } from './markets'

export type Position = { latitude: number; longitude: number }

/** Every house number of a street exists, and all of them lie at the street's position. */
export type Street = {
  market: MarketCode
  street: string
  suburb: string
  /**
   * Written as each market writes it, so it is no key across markets: `BE` is Berlin's state here,
   * while as a `market` it stands for Belgium.
   */
  state: string
  /**
   * Text, because some markets use letters or hyphens, as in `1012AB` and `100-0001`.
   */
  postCode: string
  geo: Position
  /** Set where a postcode already names the building. */
  streetNo?: string
  /** Drivers are not sent here. */
  isUnsafe?: boolean
  /** It runs through several postcodes, so the map services name one only for a house. */
  isLong?: boolean
}

/**
 * Turns the pair, latitude first, into named fields, so [-33.871, 151.205] becomes latitude
 * -33.871 and longitude 151.205. Details that are not given leave their keys absent rather than
 * undefined. `store` relies on this: it spreads the address over its default house number, and an
 * undefined `streetNo` would wipe that out.
 */
export const street = (
  market: MarketCode,
  name: string,
  suburb: string,
  state: string,
  postCode: string,
  [latitude, longitude]: [number, number],
  details?: Partial<Street>,
): Street => ({ market, street: name, suburb, state, postCode, geo: { latitude, longitude }, ...details })

/**
 * Several entries differ on purpose in one respect. Names that share a beginning, such as Lantern
 * Lane and Lantern Parade, give one search more than one match. Dusty Creek Road lies over five
 * degrees of longitude from the nearest store in `STORES`, and the Singapore streets have a
 * postcode and house number each.
 */
export const STREETS: Street[] = [
  street('AU', 'Wattle Street', 'Harbourside', 'NSW', '2000', [-33.871, 151.205]),
  street('AU', 'Lantern Lane', 'Harbourside', 'NSW', '2000', [-33.867, 151.204]),
  street('AU', 'Lantern Parade', 'Harbourside', 'NSW', '2000', [-33.872, 151.209]),
  street('AU', 'Quarry Track', 'Harbourside', 'NSW', '2000', [-33.878, 151.199], { isUnsafe: true }),
  // Whoever searches for the second one finds both, in this order.
  street('AU', 'Upper Queen Street', 'Harbourside', 'NSW', '2000', [-33.868, 151.202]),
  street('AU', 'Queen Street', 'Harbourside', 'NSW', '2000', [-33.868, 151.206]),
  street('AU', 'Banksia Avenue', 'Fernleigh', 'NSW', '2010', [-33.891, 151.221]),
  street('AU', 'Heron Road', 'Millbrook', 'NSW', '2020', [-33.921, 151.191]),
  street('AU', 'Cobble Street', 'Kingsmere', 'NSW', '2030', [-33.881, 151.261]),
  street('AU', 'Sunset Drive', 'Westhaven', 'NSW', '2040', [-33.881, 151.151]),
  street('AU', 'Ferry Road', 'Northgate', 'NSW', '2060', [-33.841, 151.206]),
  street('AU', 'Dusty Creek Road', 'Farflung', 'NSW', '2880', [-31.95, 141.46]),
  street('NZ', 'Kowhai Street', 'Tidewater', 'Auckland', '1010', [-36.85, 174.765]),
  street('NZ', 'Tui Crescent', 'Tidewater', 'Auckland', '1010', [-36.853, 174.76]),
  street('BE', 'Lantaarnstraat', 'Brussel', 'BRU', '1000', [50.848, 4.353]),
  street('BE', 'Rue des Tilleuls', 'Brussel', 'BRU', '1000', [50.844, 4.356], { isLong: true }),
  street('FR', 'Rue des Lanternes', 'Paris', 'Île-de-France', '75011', [48.859, 2.379]),
  street('FR', 'Avenue du Basilic', 'Paris', 'Île-de-France', '75011', [48.862, 2.374], { isLong: true }),
  street('NL', 'Lantaarngracht', 'Amsterdam', 'Noord-Holland', '1012AB', [52.374, 4.895]),
  street('NL', 'Tulpenkade', 'Amsterdam', 'Noord-Holland', '1015CD', [52.377, 4.886], { isLong: true }),
  street('DE', 'Laternenweg', 'Berlin', 'BE', '10115', [52.531, 13.386]),
  street('DE', 'Lindenhofer Straße', 'Berlin', 'BE', '10115', [52.534, 13.381], { isLong: true }),
  street('JP', '灯町1丁目', '千代田区', '東京都', '100-0001', [35.685, 139.754]),
  street('JP', '灯町2丁目', '千代田区', '東京都', '100-0001', [35.687, 139.757]),
  street('TW', '燈籠路', '中正區', '台北市', '100', [25.041, 121.519]),
  street('TW', '桂花街', '中正區', '台北市', '100', [25.037, 121.523]),
  street('SG', 'Lantern Walk', 'Singapore', 'Singapore', '238801', [1.303, 103.833], { streetNo: '8' }),
  street('SG', 'Orchid Rise', 'Singapore', 'Singapore', '238802', [1.306, 103.829], { streetNo: '21' }),
  street('MY', 'Jalan Pelita', 'Kuala Lumpur', 'Wilayah Persekutuan', '50450', [3.157, 101.711]),
  street('MY', 'Jalan Selasih', 'Kuala Lumpur', 'Wilayah Persekutuan', '50450', [3.153, 101.715]),
]
