/*
 * Checks that cutting down the polyfills' locale data changes none of the sampled output. The same
 * samples are made twice, once from locale files put through the Babel plugin and once from the
 * files as installed, and the two records are compared whole. Both runs take the same path: clear
 * the modules, install the polyfills, feed them their data, load Luxon, then format in each
 * culture.
 */
import { readFileSync } from 'node:fs'
import { runInNewContext } from 'node:vm'
import { transformSync } from '@babel/core'
import type * as Luxon from 'luxon'
import { DATE_TIME_DATA, DISPLAY_NAME_DATA, NUMBER_DATA } from '#/platform/intl/localeData'
import markets from '#config/config.json'

const POLYFILLS = {
  numberformat: Object.keys(NUMBER_DATA),
  datetimeformat: Object.keys(DATE_TIME_DATA),
  displaynames: Object.keys(DISPLAY_NAME_DATA),
}
/**
 * Each language stands alone and with its market's country: LANGUAGES "fr,nl" with COUNTRY "BE"
 * gives fr, fr-BE, nl and nl-BE.
 */
const CULTURES = Object.values(markets).flatMap(({ LANGUAGES, COUNTRY }) =>
  LANGUAGES.split(',').flatMap((language) => [language, `${language}-${COUNTRY}`]),
)
const CURRENCIES = [...new Set(Object.values(markets).map(({ CURRENCY_CODE }) => CURRENCY_CODE))]

/** The patterns of our texts, and others that a market's translators might choose. */
const PATTERNS = [
  'h:mm a',
  'h:mma EEE d MMM',
  'EEE d MMM, HH:mm',
  'cccc LLLL',
  'D',
  'DD',
  'DDD',
  'DDDD',
  't',
  'T',
  'ff',
]
const DATE_OPTIONS: Intl.DateTimeFormatOptions[] = [
  { day: 'numeric', month: 'long' },
  { day: 'numeric', month: 'short' },
  { weekday: 'short', day: '2-digit', month: 'short' },
  { year: 'numeric', hour: 'numeric', minute: 'numeric', hour12: true },
]

/** A morning and an evening, either side of a change of the clocks. */
const INSTANTS = ['2026-03-04T22:05:00Z', '2026-07-19T09:30:00Z']

const read = (file: string) => readFileSync(`node_modules/${file}`, 'utf8')

function trimmed(file: string): string {
  // The plugin picks its trim by matching this path. Without it the data would come back whole,
  // and the comparison would pass without testing anything.
  const options = { filename: `node_modules/${file}`, configFile: false, compact: true }
  return transformSync(read(file), { ...options, plugins: [require.resolve('./trimLocaleData')] })?.code ?? ''
}

/** Installs the polyfills afresh, with their data as `readData` gives it, and formats in every culture. */
function formatEverywhere(readData: (file: string) => string) {
  jest.resetModules()
  for (const [polyfill, locales] of Object.entries(POLYFILLS)) {
    jest.requireActual(`@formatjs/intl-${polyfill}/polyfill-force.js`)
    // A new context has an Intl of its own, so the polyfilled one is passed in for the file to
    // register its data with. The polyfill must therefore be installed first.
    for (const locale of locales)
      runInNewContext(readData(`@formatjs/intl-${polyfill}/locale-data/${locale}.js`), { Intl })
  }
  jest.requireActual('@formatjs/intl-datetimeformat/add-all-tz.js')
  // Luxon keeps the formatters that it has made.
  const luxon = jest.requireActual<typeof Luxon>('luxon')
  return Object.fromEntries(CULTURES.map((culture) => [culture, samples(luxon, culture)]))
}

function samples(luxon: typeof Luxon, culture: string): (string | undefined)[] {
  // In Sydney the first instant is 09:05 on 5 March, in summer time, and the second 19:30 on 19
  // July, in standard time.
  const times = INSTANTS.map((iso) =>
    luxon.DateTime.fromISO(iso, { zone: 'Australia/Sydney', locale: culture }),
  )
  // Both displays are sampled because the trim drops a currency only if its symbol and its narrow
  // symbol both equal its code.
  const prices = CURRENCIES.flatMap((currency) =>
    (['symbol', 'narrowSymbol'] as const).map(
      (currencyDisplay) => new Intl.NumberFormat(culture, { style: 'currency', currency, currencyDisplay }),
    ),
  )
  const languages = new Intl.DisplayNames(culture, { type: 'language' })
  return [
    ...times.flatMap((time) => PATTERNS.map((pattern) => time.toFormat(pattern))),
    ...times.flatMap((time) => DATE_OPTIONS.map((options) => time.toLocaleString(options))),
    ...prices.flatMap((price) => [price.format(12345.5), price.format(-0.95)]),
    ...POLYFILLS.displaynames.map((language) => languages.of(language)),
  ]
}

test('dates, times, prices and language names come out as with the whole data, in every market', () => {
  expect(formatEverywhere(trimmed)).toEqual(formatEverywhere(read))
})
