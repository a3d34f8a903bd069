/*
 * Builds a fixed table of pizza stores and sets the delivery fee and minimum order beside it. Each
 * entry goes through `store`, which fills in defaults and lets the entry's own details override
 * them, so an entry states only what sets it apart. Addresses come from the `street` factory,
 * directly or through `sydney`. The table is made once, when the module loads, and its importers
 * share the same objects.
 */
import { type Street, street } from './streets'

export type Store = {
  /**
   * Other stores refer to this number in `divertsTo`, and the default house number is worked out
   * from it.
   */
  storeNo: number
  name: string
  address: Street
  /** Local hours; 0 to 24 never closes. */
  hours: { opens: number; closes: number }
  /** Holds at any time of day, so that each status can be seen whenever one looks. */
  condition?: 'closedToday' | 'busy' | 'closingSoon'
  /** The store that takes this one's deliveries. */
  divertsTo?: number
  /** A van: it does not deliver, and stops here as well as at its address. */
  otherStops?: Street[]
  isOffline?: boolean
  features?: string[]
  /** Codes of the products that it does not make. */
  lacks?: string[]
  /** Replaces the menu by this many made-up pizzas. */
  generatedMenuSize?: number
}

export const DELIVERY_FEE = 495
export const MINIMUM_ORDER = { Delivery: 2200, Pickup: 0 }

/**
 * Later spreads win: a house number in the address replaces the derived one, and `details`
 * replaces whole values, so a `features` list given there drops both defaults. Store 1001 gets
 * house number 4, because 1001 % 37 is 2; derived numbers run from 2 to 38.
 */
const store = (storeNo: number, name: string, address: Street, details?: Partial<Store>): Store => ({
  storeNo,
  name,
  address: { streetNo: String((storeNo % 37) + 2), ...address },
  hours: { opens: 0, closes: 24 },
  features: ['EstimatedTimeInTracker', 'EstimatedTimeInOrderTime'],
  ...details,
})

/**
 * Takes the position latitude first. It passes no details on, so these streets have no house
 * number until `store` adds one.
 */
const sydney = (name: string, suburb: string, postCode: string, position: [number, number]) =>
  street('AU', name, suburb, 'NSW', postCode, position)

/**
 * The stores that name this share one object, so changing it in place through one of them would
 * change the hours of the others.
 */
const DAYTIME = { opens: 11, closes: 22 }

/**
 * A `divertsTo` has to match a `storeNo` in this list, as 1006 does with 1001.
 */
export const STORES: Store[] = [
  store(1001, 'Harbourside', sydney('Market Row', 'Harbourside', '2000', [-33.869, 151.207])),
  store(1002, 'Fernleigh', sydney('Station Street', 'Fernleigh', '2010', [-33.889, 151.219]), {
    hours: DAYTIME,
    lacks: ['SIDE.GARLICBREAD'],
  }),
  store(1003, 'Millbrook', sydney('Mill Road', 'Millbrook', '2020', [-33.92, 151.19]), {
    hours: DAYTIME,
    condition: 'closedToday',
  }),
  store(1004, 'Kingsmere', sydney('Crown Parade', 'Kingsmere', '2030', [-33.88, 151.26]), {
    condition: 'busy',
  }),
  store(1005, 'Westhaven', sydney('Marina Way', 'Westhaven', '2040', [-33.88, 151.15]), {
    hours: DAYTIME,
    condition: 'closingSoon',
  }),
  store(1006, 'Northgate', sydney('Bridge Street', 'Northgate', '2060', [-33.84, 151.205]), {
    divertsTo: 1001,
  }),
  store(1007, 'Pizza Van', sydney('Showground Road', 'Harbourside', '2000', [-33.875, 151.215]), {
    otherStops: [sydney('Beach Esplanade', 'Kingsmere', '2030', [-33.89, 151.272])],
  }),
  store(1008, 'Old Town', sydney('Heritage Lane', 'Old Town', '2150', [-33.815, 151.0]), { isOffline: true }),
  store(
    1099,
    'Test Kitchen',
    street('AU', 'Industry Drive', 'Longreach Park', 'NSW', '2640', [-36.08, 146.91]),
    { generatedMenuSize: 500 },
  ),
  store(2001, 'Tidewater', street('NZ', 'Wharf Road', 'Tidewater', 'Auckland', '1010', [-36.848, 174.763])),
  store(3001, 'Brussel Centrum', street('BE', 'Ovenplein', 'Brussel', 'BRU', '1000', [50.846, 4.352])),
  store(
    4001,
    'Paris Onzième',
    street('FR', 'Place du Four', 'Paris', 'Île-de-France', '75011', [48.858, 2.377]),
  ),
  store(
    5001,
    'Amsterdam Centrum',
    street('NL', 'Deegstraat', 'Amsterdam', 'Noord-Holland', '1012AB', [52.373, 4.892]),
  ),
  store(6001, 'Berlin Mitte', street('DE', 'Ofenplatz', 'Berlin', 'BE', '10115', [52.53, 13.384])),
  store(7001, '千代田', street('JP', '灯町3丁目', '千代田区', '東京都', '100-0001', [35.684, 139.756])),
  store(8001, '台北中正', street('TW', '麥香路', '中正區', '台北市', '100', [25.04, 121.52])),
  store(
    9001,
    'Lantern Quay',
    street('SG', 'Quay Road', 'Singapore', 'Singapore', '238800', [1.304, 103.832]),
  ),
  store(
    9501,
    'Kuala Lumpur Sentral',
    street('MY', 'Jalan Ketuhar', 'Kuala Lumpur', 'Wilayah Persekutuan', '50450', [3.156, 101.712]),
  ),
]
