/*
 * Checks that a past order's time is shown in the device's zone even when Luxon's default zone
 * differs.
 */
import { Settings } from 'luxon'
import { getOrderDateTime } from './orderDateTime'

test.each([
  ['en-AU', /^Tue, 03 Mar 2026, 6:30\spm$/],
  ['ja-JP', /^3月03日\(火\) 2026年 午後6:30$/],
])("a past order's time in %s is the device's, not the store's", (locale, text) => {
  Settings.defaultZone = 'Australia/Brisbane'
  // 12:30 at +10:00 is 02:30 UTC, which is 6:30 pm the day before on a device at UTC-8.
  expect(getOrderDateTime('2026-03-04T12:30:00+10:00', locale)).toMatch(text)
})
