import { DateTime } from 'luxon'

export const TIMEOUT_24HOUR = 86_400_000

/** Whether an ISO time lies 24 hours or more back. A missing or unreadable time does not. */
export function isOneDayAgo(time?: string | null): boolean {
  return DateTime.fromISO(time ?? '').toMillis() + TIMEOUT_24HOUR <= Date.now()
}
