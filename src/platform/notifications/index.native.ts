/*
 * Reduces the permission details of expo-notifications to the app's three states and sets the
 * icon's badge.
 */
import {
  getPermissionsAsync,
  requestPermissionsAsync,
  setBadgeCountAsync,
  type NotificationPermissionsStatus,
} from 'expo-notifications'
import type { NotificationPermission, Notifications } from './types'

/**
 * The grant is checked first, because `canAskAgain` matters only without one.
 */
function toPermission({ granted, canAskAgain }: NotificationPermissionsStatus): NotificationPermission {
  if (granted) return 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

export const notifications: Notifications = {
  checkPermission: async () => toPermission(await getPermissionsAsync()),
  requestPermission: async () => toPermission(await requestPermissionsAsync()),
  async isBadgeAllowed() {
    const { granted, ios } = await getPermissionsAsync()
    // iOS has a separate switch for badges, so notifications may be granted while badges are off.
    // Without the iOS details the general grant decides.
    return ios ? ios.allowsBadge === true : granted
  },
  async setBadgeCount(count) {
    await setBadgeCountAsync(count)
  },
}
