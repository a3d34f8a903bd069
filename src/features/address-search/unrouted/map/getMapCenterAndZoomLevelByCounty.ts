import type { GeoLocation } from '#/packages/address-feature/core/address'
import {
  getDisplayAddressByCountry,
  getMapCenterAndZoomLevelByCounty as getMarketCentre,
  getRequiredMapZoomLevel,
} from '#/packages/address-feature/maps/marketMaps'

/** The view of the whole market, the same that the address package's maps open on. */
export function getMapCenterAndZoomLevelByCounty(market: string): GeoLocation & { zoomLevel: number } {
  const { addressProviderDetails } = getDisplayAddressByCountry(market)
  return { ...getMarketCentre(market), zoomLevel: getRequiredMapZoomLevel(market, addressProviderDetails) }
}
