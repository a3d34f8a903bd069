import type { Region } from '#/platform/map/types'

/** Other markets open where the map itself does. */
export const defaultMapRegionByCountry: Partial<Record<string, Region>> = {
  MY: { latitude: 4.2105, longitude: 101.9758, latitudeDelta: 5, longitudeDelta: 5 },
  AU: { latitude: -25.2744, longitude: 133.7751, latitudeDelta: 50, longitudeDelta: 50 },
}
