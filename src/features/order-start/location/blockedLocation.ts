import type { LocationPermission } from '#/platform/location/types'
import { storage } from '#/platform/storage'
import { system } from '#/platform/system'

const BLOCKED_KEY = 'user_blocked_location'

export function saveUserBLockedLocation(isBlocked: boolean): Promise<void> {
  return storage.saveString(BLOCKED_KEY, String(isBlocked))
}

/** Whether the customer has blocked the location, given what a check found. The device remembers it. */
export async function rememberIfBlocked(permission: Exclude<LocationPermission, 'unavailable'>) {
  // Android's check cannot tell a permission that was refused for good from one that may still be asked for.
  if (permission === 'denied' && system.os === 'android') {
    return (await storage.loadString(BLOCKED_KEY)) === 'true'
  }
  const isBlocked = permission === 'blocked'
  await saveUserBLockedLocation(isBlocked)
  return isBlocked
}
