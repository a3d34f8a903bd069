/*
 * Turns order times and store names into display text. Both time functions pick a translated
 * pattern and share one formatter, which answers ASAP when there is no time.
 */
import type { TFunction } from 'i18next'
import { DateTime } from 'luxon'
import { toPascalCase } from '../core/addressText'
import type { OrderTime } from '../core/orderRecords'

function formatOrderTime(time: OrderTime, locale: string, t: TFunction, pattern: string): string {
  if (!time) return t('ASAP', { defaultValue: 'ASAP' })
  // The store's clock counts, whatever zone the device is in.
  return DateTime.fromISO(time, { setZone: true, locale }).toFormat(pattern)
}

export function getFormattedOrderTime(time: OrderTime, locale: string, t: TFunction): string {
  // The pattern is itself a translation, so a language can reorder it; the default gives "6:05PM".
  return formatOrderTime(time, locale, t, t('TIME_FORMAT', { defaultValue: 'h:mma' }))
}

export function getOrderHumanReadableDateTime(time: OrderTime, locale: string, t: TFunction): string {
  return formatOrderTime(time, locale, t, t('DateTimeFormat', { defaultValue: 'h:mma EEE d MMM' }))
}

export function getFormattedStoreName(t: TFunction, name = ''): string {
  const storeName = toPascalCase(name)
  // Without a translation the capitalised name stands alone; escaping is off so that "St Mary's"
  // keeps its apostrophe.
  return t('VantarosStore', { storeName, defaultValue: storeName, interpolation: { escapeValue: false } })
}
