import type { InitOptions } from 'i18next'
import { loadCulture } from '#/platform/intl'
import { settings } from '#/platform/settings'
import { getCountryConfig } from '#/services/market/currentMarket'
import { getAllConfigLanguages, getCountryLanguage, languageOf } from './marketLanguages'
import { isMissed, missedFiles, reloadTexts, retryMissedFiles } from './reloadTexts'
import { translationLoaders } from './translationLoaders'
import { translator } from './translator'

/** Asked for at start, home's first. Any other namespace loads when a screen first asks for it. */
const TranslationNamespaces = [
  'no-internet',
  'home',
  'footer',
  'store-search',
  'timed-order',
  'menu',
  'delivery-address',
  'checkout',
  'translation',
  'half-n-half',
  'basket',
  'login',
  'validation',
  'saved-vouchers',
  'offers-tab',
  'loyalty',
  'request-location',
  'push-notification-permission',
]

/** The launch waits for these alone. Android makes five requests a host at a time, so they take two rounds. */
const HOME_NAMESPACES = ['login', 'home', 'footer', 'basket', 'timed-order']

/** The other texts are asked for after this long at the latest, so that a silent host times out for all at once. */
const HEAD_START_MS = 1000

// `translator.language` lags behind while a culture's texts are loading.
let requestedCulture: string | undefined
translator.on('languageChanging', (culture: string) => (requestedCulture = culture))
translator.on('loaded', retryMissedFiles)

function getTranslationConfig(language: string, market: string): InitOptions {
  return {
    lng: getCountryLanguage(language, market),
    // A function, so that the fallback follows the customer's later choices.
    fallbackLng: (culture) => [languageOf(culture) ?? language],
    supportedLngs: getAllConfigLanguages(),
    ns: [...HOME_NAMESPACES],
    // Unless this is spelled out, i18next takes "menu:No sauce" for a sentence because of its blank.
    nsSeparator: ':',
    interpolation: { escapeValue: false },
    backend: translationLoaders(missedFiles),
    // By default i18next reads ten at a time, so a silent host would hold up the others for a time-out each.
    maxParallelReads: Infinity,
    initAsync: false,
    debug: settings.DEBUG_TRANSLATIONS,
    saveMissing: settings.ENVIRONMENT === 'DEV',
    missingKeyHandler: (_cultures, namespace, key) => warnOfMissingText(namespace, key),
  }
}

function warnOfMissingText(namespace: string, key: string) {
  // Without the host's file every text is missing, and that is no fault of the key.
  const isFileMissed = translator.languages.some((culture) => isMissed(culture, namespace))
  if (!isFileMissed && translator.hasLoadedNamespace(namespace))
    console.warn(`Missing text ${namespace}:${key}`)
}

function loadFormats(language: string, market: string) {
  loadCulture(getCountryLanguage(language, market))
  loadCulture(getCountryConfig(market).CURRENCY_FORMAT_LOCALE)
}

/** Starts the translator or, when it is running, loads its texts again while the current ones stay in use. */
export async function startTranslator(language: string, market: string): Promise<void> {
  if (translator.isInitialized || translator.isInitializing) {
    await switchTranslator(language, market)
    await reloadTexts()
  } else {
    loadFormats(language, market)
    await Promise.race([
      translator.init(getTranslationConfig(language, market)),
      new Promise((resolve) => setTimeout(resolve, HEAD_START_MS)),
    ])
    await translator.loadNamespaces(TranslationNamespaces)
  }
}

/** Resolves once the namespaces in use have loaded for the new culture. */
export async function switchTranslator(language: string, market: string): Promise<void> {
  loadFormats(language, market)
  const culture = getCountryLanguage(language, market)
  if (culture !== requestedCulture) await translator.changeLanguage(culture)
}
