/* eslint-disable @typescript-eslint/no-require-imports -- a polyfill is evaluated only where the runtime needs it */
import { shouldPolyfill as lacksDateTimeFormat } from '@formatjs/intl-datetimeformat/should-polyfill.js'
import { shouldPolyfill as lacksDisplayNames } from '@formatjs/intl-displaynames/should-polyfill.js'
import { shouldPolyfill as lacksCanonicalLocales } from '@formatjs/intl-getcanonicallocales/should-polyfill.js'
import { shouldPolyfill as lacksLocale } from '@formatjs/intl-locale/should-polyfill.js'
import { shouldPolyfill as lacksNumberFormat } from '@formatjs/intl-numberformat/should-polyfill.js'
import { shouldPolyfill as lacksPluralRules } from '@formatjs/intl-pluralrules/should-polyfill.js'
import { DATE_TIME_DATA, DISPLAY_NAME_DATA, NUMBER_DATA, PLURAL_DATA, type LocaleData } from './localeData'
import type { IntlSupport } from './types'

/** The data of the polyfills in use; what the runtime formats by itself needs none. */
const dataInUse = new Set<LocaleData>()

// Each polyfill builds on those before it.
export const installIntl: IntlSupport['installIntl'] = () => {
  if (lacksCanonicalLocales()) require('@formatjs/intl-getcanonicallocales/polyfill-force.js')
  if (lacksLocale()) require('@formatjs/intl-locale/polyfill-force.js')
  if (lacksPluralRules()) {
    require('@formatjs/intl-pluralrules/polyfill-force.js')
    dataInUse.add(PLURAL_DATA)
  }
  if (lacksNumberFormat()) {
    require('@formatjs/intl-numberformat/polyfill-force.js')
    dataInUse.add(NUMBER_DATA)
  }
  if (lacksDateTimeFormat()) installDateTimeFormat()

  // The first culture loaded is the polyfills' default. Luxon also needs plain English to work out offsets.
  loadCulture('en-AU')
  loadCulture('en')
}

function installDateTimeFormat() {
  // The polyfill cannot see the device's zone and would take it for UTC.
  const { timeZone } = new Intl.DateTimeFormat().resolvedOptions()
  require('@formatjs/intl-datetimeformat/polyfill-force.js')
  require('@formatjs/intl-datetimeformat/add-all-tz.js')
  dataInUse.add(DATE_TIME_DATA)

  const polyfill = Intl.DateTimeFormat
  if (!('__setDefaultTimeZone' in polyfill) || typeof polyfill.__setDefaultTimeZone !== 'function') return
  try {
    Reflect.apply(polyfill.__setDefaultTimeZone, polyfill, [timeZone])
  } catch {
    // A zone that the database doesn't know leaves UTC.
  }
}

export const loadCulture: IntlSupport['loadCulture'] = (culture) => {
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
