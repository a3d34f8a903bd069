/* eslint-disable @typescript-eslint/no-require-imports -- a polyfill is evaluated only where the runtime needs it */
import { shouldPolyfill as lacksDateTimeFormat } from '@formatjs/intl-datetimeformat/should-polyfill.js'
import { shouldPolyfill as lacksDisplayNames } from '@formatjs/intl-displaynames/should-polyfill.js'
import { shouldPolyfill as lacksCanonicalLocales } from '@formatjs/intl-getcanonicallocales/should-polyfill.js'
import { shouldPolyfill as lacksLocale } from '@formatjs/intl-locale/should-polyfill.js'
import { shouldPolyfill as lacksNumberFormat } from '@formatjs/intl-numberformat/should-polyfill.js'
import { shouldPolyfill as lacksPluralRules } from '@formatjs/intl-pluralrules/should-polyfill.js'
import flow from 'lodash/flow'
import { DATE_TIME_DATA, DISPLAY_NAME_DATA, NUMBER_DATA, PLURAL_DATA, type LocaleData } from './localeData'
import { onFirstUse } from './onFirstUse'
import type { IntlSupport } from './types'

/** The data of the polyfills in use; what the runtime formats by itself needs none. */
const dataInUse = new Set<LocaleData>()

// The first culture is the polyfills' default. Luxon also needs plain English to work out offsets.
const cultures = new Set(['en-AU', 'en'])

/** Each installs one group of polyfills, unless its first use has done so already. */
let installations: (() => void)[] = []

function supply(data: LocaleData) {
  dataInUse.add(data)
  for (const culture of cultures) loadClosest(data, culture)
}

function installLocales() {
  if (lacksCanonicalLocales()) require('@formatjs/intl-getcanonicallocales/polyfill-force.js')
  if (lacksLocale()) require('@formatjs/intl-locale/polyfill-force.js')
}

function installNumberFormats() {
  if (lacksPluralRules()) {
    require('@formatjs/intl-pluralrules/polyfill-force.js')
    supply(PLURAL_DATA)
  }
  if (lacksNumberFormat()) {
    require('@formatjs/intl-numberformat/polyfill-force.js')
    supply(NUMBER_DATA)
  }
}

function installDateTimeFormat() {
  if (!lacksDateTimeFormat()) return
  // The polyfill cannot see the device's zone and would take it for UTC.
  const { timeZone } = new Intl.DateTimeFormat().resolvedOptions()
  require('@formatjs/intl-datetimeformat/polyfill-force.js')
  require('@formatjs/intl-datetimeformat/add-all-tz.js')
  supply(DATE_TIME_DATA)

  const polyfill = Intl.DateTimeFormat
  if (!('__setDefaultTimeZone' in polyfill) || typeof polyfill.__setDefaultTimeZone !== 'function') return
  try {
    Reflect.apply(polyfill.__setDefaultTimeZone, polyfill, [timeZone])
  } catch {
    // A zone that the database doesn't know leaves UTC.
  }
}

// Each polyfill builds on those before it.
export const installIntl: IntlSupport['installIntl'] = () => {
  const locales = onFirstUse(['Locale'], installLocales)
  const numbers = onFirstUse(['PluralRules', 'NumberFormat'], flow(locales, installNumberFormats))
  const dates = onFirstUse(['DateTimeFormat'], flow(numbers, installDateTimeFormat))
  installations = [locales, numbers, dates]
}

export const prepareIntl: IntlSupport['prepareIntl'] = () => {
  // A culture's date patterns are compiled for its first formatter.
  const patterns = [...cultures].map((culture) => () => new Intl.DateTimeFormat(culture))
  runWhenIdle([...installations, ...patterns])
}

/** One step at a time, so that a tap can come between them. */
function runWhenIdle([next, ...rest]: (() => void)[]) {
  if (!next) return
  requestIdleCallback(() => {
    next()
    runWhenIdle(rest)
  })
}

export const loadCulture: IntlSupport['loadCulture'] = (culture) => {
  cultures.add(culture)
  for (const data of dataInUse) loadClosest(data, culture)
}

// Only the language screen names languages, so this polyfill waits until it is opened.
export const loadLanguageNames: IntlSupport['loadLanguageNames'] = (language) => {
  if (!lacksDisplayNames(language)) return
  require('@formatjs/intl-displaynames/polyfill-force.js')
  loadClosest(DISPLAY_NAME_DATA, language)
}

/** "en-AU" has data of its own, "zh-TW" finds it under its script ("zh-Hant"), "ja-JP" under its language. */
function loadClosest(data: LocaleData, culture: string) {
  const [language = culture] = culture.split('-')
  const load = data[culture] ?? data[`${language}-Hant`] ?? data[language]
  load?.()
}
