/*
 * Turns an earliest and a latest time into translated text with the minutes from now, plus a label
 * for reports. A check in progress takes precedence over the times, and if either time cannot be
 * read the text says so and the label is null.
 */
import type { TFunction } from 'i18next'
import { DateTime } from 'luxon'

const ETA_UNAVAILABLE = 'Sorry, an estimated time is unavailable'

type TimeText = string | null | undefined

export type Estimate = { text: string; reportLabel: string | null }

export function formatETA<Arguments extends unknown[], Result>(
  formatter: (...values: Arguments) => Result,
  ...values: Arguments
): Result {
  return formatter(...values)
}

/** A time without an offset is read in the device's zone, unless another is given. */
function parseETATimeRange(earliest?: TimeText, latest?: TimeText, zone = 'system') {
  // Luxon by default returns an invalid DateTime instead of throwing, so missing and unreadable
  // times both end up at isTimeParsable.
  return { from: DateTime.fromISO(earliest ?? '', { zone }), to: DateTime.fromISO(latest ?? '', { zone }) }
}

function isTimeParsable(from: DateTime, to: DateTime): boolean {
  return from.isValid && to.isValid
}

function getETARangeInMinutes(from: DateTime, to: DateTime): { from: number; to: number } {
  // One reading of the clock serves both ends of the range. Minutes are rounded up: 34 minutes 54
  // seconds gives 35, and 90 seconds ago gives -1.
  const now = DateTime.now()
  // A moment just past would round to minus zero.
  const minutesUntil = (time: DateTime) => Math.ceil(time.diff(now, 'minutes').minutes) || 0
  return { from: minutesUntil(from), to: minutesUntil(to) }
}

function getETAReportLabel(from: DateTime, to: DateTime): string | null {
  if (!isTimeParsable(from, to)) return null
  const minutes = getETARangeInMinutes(from, to)
  return `${minutes.from}-${minutes.to}`
}

/** `t` is of the "timed-order" namespace. */
export function getETAForPreOrder(
  earliest: TimeText,
  latest: TimeText,
  checking: boolean,
  t: TFunction,
): Estimate {
  if (checking) return { text: t('checking', { defaultValue: 'Checking' }), reportLabel: null }
  const { from, to } = parseETATimeRange(earliest, latest)
  if (!isTimeParsable(from, to))
    return { text: t('ETAUnavailable', { defaultValue: ETA_UNAVAILABLE }), reportLabel: null }
  return {
    text: t('preOrderEtaText', {
      defaultValue: 'Approx {{from}} - {{to}} minutes',
      ...getETARangeInMinutes(from, to),
    }),
    reportLabel: getETAReportLabel(from, to),
  }
}
