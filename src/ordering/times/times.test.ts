/*
 * Checks the estimate and the one-hour rule against a clock frozen at 08:00 UTC, which keeps the
 * expected minutes fixed.
 */
import { translatorWith } from '#test/translatorWith'
import { getETAForPreOrder } from './estimatedTimes'
import { isOneHourAgo } from './isOneHourAgo'

beforeAll(() => jest.useFakeTimers({ now: new Date('2026-05-03T08:00:00Z') }))
afterAll(() => jest.useRealTimers())

// 18:24:12+10:00 is 08:24:12 UTC, so 24.2 minutes round up to 25.
test.each([
  ['2026-05-03T18:24:12+10:00', false, 'Approx 25 - 35 minutes', '25-35'],
  ['2026-05-03T07:59:30Z', false, 'Approx 0 - 35 minutes', '0-35'],
  ['soon', false, 'Sorry, an estimated time is unavailable', null],
  [undefined, false, 'Sorry, an estimated time is unavailable', null],
  ['2026-05-03T08:20:00Z', true, 'Checking', null],
])('an estimate from %s, checking %s, reads "%s"', (earliest, checking, text, reportLabel) => {
  expect(getETAForPreOrder(earliest, '2026-05-03T08:34:54Z', checking, translatorWith())).toEqual({
    text,
    reportLabel,
  })
})

// 17:00+10:00 is 07:00 UTC, exactly an hour back, which counts. One second later does not.
test.each([
  ['2026-05-03T17:00:00+10:00', true],
  ['2026-05-03T07:00:01Z', false],
  ['never', false],
  [null, false],
])('%s is an hour ago: %s', (time, expected) => expect(isOneHourAgo(time)).toBe(expected))
