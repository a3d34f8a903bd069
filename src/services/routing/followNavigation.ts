import { navigationRef } from './navigationRef'

/** Calls the listener once the navigation is ready and after each of its changes. Gives the function that ends it. */
export function followNavigation(listener: () => void): () => void {
  const stops = (['ready', 'state'] as const).map((event) => navigationRef.addListener(event, listener))
  return () => stops.forEach((stop) => stop())
}
