/*
 * Answers permission and badge calls from the simulator's shared state, so a change made there
 * shows in the next check.
 */
import { askPermission } from '#/platform/simulator/askPermission'
import { simulator } from '#/platform/simulator/simulator'
import type { Notifications } from './types'

export const notifications: Notifications = {
  async checkPermission() {
    const { notificationPermission } = simulator.state
    // An undecided user can still be asked, which is what "denied" means to callers.
    return notificationPermission === 'undetermined' ? 'denied' : notificationPermission
  },
  requestPermission: () =>
    askPermission('notificationPermission', "Allow Vantaro's to send you notifications?"),
  isBadgeAllowed: async () => simulator.state.notificationPermission === 'granted',
  async setBadgeCount(count) {
    simulator.activity.badgeCount = count
  },
}
