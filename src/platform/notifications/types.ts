/** "denied": the system may still ask. "blocked": only the settings can grant it. */
export type NotificationPermission = 'denied' | 'blocked' | 'granted'

export type Notifications = {
  checkPermission(): Promise<NotificationPermission>
  requestPermission(): Promise<NotificationPermission>
  /** Whether the notification settings let the app's icon carry a badge. */
  isBadgeAllowed(): Promise<boolean>
  setBadgeCount(count: number): Promise<void>
}
