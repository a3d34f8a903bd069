import { DateTime } from 'luxon'

/** Keeps the offset that the text carries: the store's clock counts, wherever the device is. */
export function readStoreTime(iso: string, locale?: string): DateTime {
  return DateTime.fromISO(iso, { setZone: true, locale })
}
