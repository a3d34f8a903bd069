/*
 * Holds the map settings of each market and answers how far to zoom in, where to open and how far
 * from the marker an address may lie. The kind of search that found an address selects its zoom
 * level. The opening address carries the `startingRegion` kind, so passing its details back to the
 * zoom lookup gives the view of the whole market.
 */
import type { ByMarket } from '#/platform/settings/marketCodes'
import {
  type Address,
  type AddressProviderDetails,
  COMPLETE_ADDRESS,
  type GeoLocation,
} from '../core/address'
import { AddressAttributeNames } from '../core/addressAttributeNames'

type ZoomLevelSetting = { zoomLevel: number; addressOriginalSource: string; searchByType: string }

type MarketMapConfiguration = {
  zoomLevelSettings: readonly ZoomLevelSetting[]
  /** In metres. */
  maxDistanceAddressesAllowedFromMarkerGeolocation: number
}

/** A zoom level, whatever its name says. */
export const MARKETS_DEFAULT_ZOOM_LEVEL_METRES = 19

const STARTING_REGION = 'startingRegion'

/**
 * Builds one row per kind of search, all for the `google` provider. The complete address is spread
 * last, so it is 19 even if a market passes its own value for it.
 */
const mapWith = (zoomLevels: Record<string, number>, maxDistance = 40): MarketMapConfiguration => ({
  zoomLevelSettings: Object.entries({ ...zoomLevels, [COMPLETE_ADDRESS]: 19 }).map(
    ([searchByType, zoomLevel]) => ({ zoomLevel, addressOriginalSource: 'google', searchByType }),
  ),
  maxDistanceAddressesAllowedFromMarkerGeolocation: maxDistance,
})

const marketsDeliveryAddressByMapConfiguration: {
  default: MarketMapConfiguration
  marketsOverrides: ByMarket<MarketMapConfiguration>
} = {
  default: mapWith({ default: 19 }),
  marketsOverrides: {
    AU: mapWith({ [STARTING_REGION]: 4 }),
    BE: mapWith({ [STARTING_REGION]: 7 }),
    DE: mapWith({ [STARTING_REGION]: 6 }),
    FR: mapWith({ [STARTING_REGION]: 6 }),
    JP: mapWith({ [STARTING_REGION]: 5, [AddressAttributeNames.Postcode]: 17 }),
    MY: mapWith({ [STARTING_REGION]: 6 }),
    NL: mapWith({ [STARTING_REGION]: 7 }),
    NZ: mapWith({ [STARTING_REGION]: 6 }),
    SG: mapWith({ [STARTING_REGION]: 11 }),
    TW: mapWith({ [STARTING_REGION]: 8 }, 100),
  },
}

const STARTING_CENTRES: ByMarket<GeoLocation> = {
  AU: { latitude: -24.7761086, longitude: 134.755 },
  BE: { latitude: 50.5039, longitude: 4.4699 },
  DE: { latitude: 51.1657, longitude: 10.4515 },
  FR: { latitude: 46.603354, longitude: 1.8883335 },
  JP: { latitude: 36.5748441, longitude: 139.2394179 },
  MY: { latitude: 4.2105, longitude: 101.9758 },
  NL: { latitude: 52.132633, longitude: 5.291266 },
  NZ: { latitude: -41.5000831, longitude: 172.8344077 },
  SG: { latitude: 1.357107, longitude: 103.819839 },
  TW: { latitude: 23.69781, longitude: 120.960515 },
}

/**
 * A market without an override gets the default configuration, whose extra row is the `default`
 * one.
 */
export function getMarketMapConfiguration(market: string): MarketMapConfiguration {
  const configuration = marketsDeliveryAddressByMapConfiguration
  return configuration.marketsOverrides[market] ?? configuration.default
}

/** The less exact an address, the further out the map shows it. */
export function getRequiredMapZoomLevel(market: string, details: AddressProviderDetails | undefined): number {
  // An exact match on provider and kind comes first, then a `default` row, then the constant. In
  // JP a Google postcode gives 17. In AU the same search matches no row, and as the overrides have
  // no `default` row either, the constant gives 19.
  const rows = getMarketMapConfiguration(market).zoomLevelSettings
  const row =
    rows.find(
      ({ addressOriginalSource, searchByType }) =>
        addressOriginalSource === details?.provider && searchByType === details.searchByType,
    ) ?? rows.find(({ searchByType }) => searchByType === 'default')
  return row?.zoomLevel ?? MARKETS_DEFAULT_ZOOM_LEVEL_METRES
}

/**
 * Unlike the zoom lookup this has no fallback, so a market missing from the table throws. The
 * result is a copy, so a caller that changes it leaves the table intact.
 */
export function getMapCenterAndZoomLevelByCounty(market: string): GeoLocation {
  const centre = STARTING_CENTRES[market]
  if (!centre) throw new Error(`Map center is not provided for ${market} region`)
  return { ...centre }
}

/** Where the map opens when nothing better is known: the whole market. */
export function getDisplayAddressByCountry(market: string): Address {
  // For AU the details below match the `startingRegion` row, which gives zoom level 4.
  return {
    displayAddress: { title: '', subtitle: '' },
    geoLocation: getMapCenterAndZoomLevelByCounty(market),
    attributes: [],
    countryCode: market,
    addressProviderDetails: { providerAddressId: '', provider: 'google', searchByType: STARTING_REGION },
  }
}
