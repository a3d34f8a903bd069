import { DateTime } from 'luxon'

/** @public */
export const TIME_FORMAT = 'HH:mm'

/** When a past order was for, in the device's own time: "Sat, 26 Dec 2026, 6:30 pm". */
export function getOrderDateTime(isoTime: string, locale: string): string {
  // Choosing a store moves the default zone to the store's.
  const time = DateTime.fromISO(isoTime, { zone: 'system', locale })
  return [
    time.toLocaleString({ weekday: 'short', day: '2-digit', month: 'short' }),
    time.toLocaleString({ year: 'numeric', hour: 'numeric', minute: 'numeric', hour12: true }),
  ].join(' ')
}

/** "26 Dec 6:30 pm", in the given zone. @public */
export function getAbbreviatedDateTime(isoTime: string, locale: string, zone: string): string {
  const time = DateTime.fromISO(isoTime, { zone, locale })
  return `${time.toLocaleString({ month: 'short', day: 'numeric' })} ${time.toLocaleString(DateTime.TIME_SIMPLE)}`
}
