import { useState } from 'react'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'

type GeoSearch = { geoResults?: StoreRecord[]; geoError?: Error }

const NOTHING_NEARBY: GeoSearch = { geoResults: [] }

/** The store search has no lookup by position, so no place has stores nearby. */
export function useGeoSearch() {
  const [{ geoResults, geoError }, setSearch] = useState<GeoSearch>({})
  const geoQuery: (longitude: number, latitude: number) => void = () => setSearch(NOTHING_NEARBY)
  return { geoQuery, geoResults, geoError }
}
