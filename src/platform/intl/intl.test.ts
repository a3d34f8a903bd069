import { DateTime } from 'luxon'
import { installIntl, loadCulture, loadLanguageNames } from '.'

// Jest's sandbox has an `Intl` of its own, so taking it apart here reaches no other test file.
beforeAll(() => {
  const { DateTimeFormat, NumberFormat } = Intl
  for (const missing of ['Locale', 'PluralRules', 'DisplayNames']) Reflect.deleteProperty(Intl, missing)
  for (const { prototype } of [DateTimeFormat, NumberFormat]) Reflect.deleteProperty(prototype, 'formatRange')
  installIntl()
})

// First in the file: nothing has been formatted yet.
test('a culture that is asked for before the first use is there at that use', () => {
  loadCulture('de-DE')
  expect(Object.getOwnPropertyDescriptor(Intl, 'DateTimeFormat')).not.toHaveProperty('value')

  expect(new Intl.DateTimeFormat('de-DE', { month: 'long' }).format(Date.UTC(2026, 2, 15))).toBe('März')
})

test.each([
  ['en-AU', 'AUD', '$1,234.50'],
  ['nl-BE', 'EUR', '€\u00a01.234,50'],
  ['ja-JP', 'JPY', '￥1,235'],
  ['zh-TW', 'TWD', '$1,234.50'],
])('on a runtime with little Intl, %s writes %s as %s', (culture, currency, text) => {
  loadCulture(culture)
  expect(Intl.NumberFormat).toHaveProperty('polyfilled', true)
  expect(new Intl.NumberFormat(culture, { style: 'currency', currency }).format(1234.5)).toBe(text)
})

test("dates know the culture, the device's zone and every other zone", () => {
  const instant = new Date('2026-03-04T02:00:00Z')

  expect(Intl.DateTimeFormat).toHaveProperty('polyfilled', true)
  expect(new Intl.DateTimeFormat('en-AU').format(instant)).toBe('03/03/2026')
  expect(DateTime.fromJSDate(instant, { zone: 'Australia/Sydney' }).toISO()).toBe(
    '2026-03-04T13:00:00.000+11:00',
  )
})

test.each([
  ['nl', 'Nederlands'],
  ['zh-Hant', '繁體中文'],
  ['fr', 'français'],
])('%s calls itself %s', (language, name) => {
  loadLanguageNames(language)
  expect(new Intl.DisplayNames([language], { type: 'language' }).of(language)).toBe(name)
})
