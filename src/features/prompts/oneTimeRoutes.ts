import noop from 'lodash/noop'
import { storage } from '#/platform/storage'

/** @public */
export const STORAGE_KEY_PREFIX = 'one-time-route/'

/** The screens that open by themselves until they have been answered. */
export type OneTimeRoute = 'allowNotification'

export async function wasOneTimeRouteShown(route: OneTimeRoute): Promise<boolean> {
  return Boolean(await storage.loadString(STORAGE_KEY_PREFIX + route))
}

/** A mark that cannot be stored only means being asked again. */
export function markOneTimeRouteAsShown(route: OneTimeRoute): void {
  storage.saveString(STORAGE_KEY_PREFIX + route, new Date().toISOString()).catch(noop)
}

export function resetOneTimeRoute(route: OneTimeRoute): void {
  storage.remove(STORAGE_KEY_PREFIX + route).catch(noop)
}
