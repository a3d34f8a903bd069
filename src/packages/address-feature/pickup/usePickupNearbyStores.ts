import type { GeoLocation } from '../core/address'
import { usePickupStoreRows } from './usePickupStoreRows'

const NEARBY_COUNT = 3

/** Nobody asked for this lookup, so its failure shows no error. */
export function usePickupNearbyStores({ location }: { location: GeoLocation | undefined }) {
  const { rows, loading } = usePickupStoreRows({ point: location })
  return { nearbyStores: rows.slice(0, NEARBY_COUNT), loading }
}
