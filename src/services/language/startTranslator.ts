import type { InitOptions } from 'i18next'
import isEmpty from 'lodash/isEmpty'
import { loadCulture } from '#/platform/intl'
import { settings } from '#/platform/settings'
import { getCountryConfig } from '#/services/market/currentMarket'
import { getAllConfigLanguages, getCountryLanguage, languageOf } from './marketLanguages'
import { translationLoaders } from './translationLoaders'
import { getCurrentLanguage, translator } from './translator'

/** Loaded at start. Any other namespace loads when a screen first asks for it. */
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

/** For this long after the start, texts that have arrived are not worth reading again. */
const JUST_STARTED_MS = 60_000
let startedAt = 0

// `translator.language` lags behind while a culture's texts are loading.
let requestedCulture: string | undefined
translator.on('languageChanging', (culture: string) => (requestedCulture = culture))

function getTranslationConfig(language: string, market: string): InitOptions {
  return {
    lng: getCountryLanguage(language, market),
    // A function, so that the fallback follows the customer's later choices.
    fallbackLng: (culture) => [languageOf(culture) ?? language],
    supportedLngs: getAllConfigLanguages(),
    ns: [...TranslationNamespaces],
    // Unless this is spelled out, i18next takes "menu:No sauce" for a sentence because of its blank.
    nsSeparator: ':',
    interpolation: { escapeValue: false },
    backend: translationLoaders(),
    // All at once, for the culture and its bare language. The default makes a launch wait for four round trips.
    maxParallelReads: 2 * TranslationNamespaces.length,
    initAsync: false,
    debug: settings.DEBUG_TRANSLATIONS,
    saveMissing: settings.ENVIRONMENT === 'DEV',
    missingKeyHandler: (_cultures, namespace, key) => warnOfMissingText(namespace, key),
  }
}

function warnOfMissingText(namespace: string, key: string) {
  // Without the translation host every text is missing, and that is no fault of the key.
  const isHostServing = !isEmpty(translator.getResourceBundle(getCurrentLanguage(), 'footer'))
  if (isHostServing && translator.hasLoadedNamespace(namespace))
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
    startedAt = Date.now()
    await translator.init(getTranslationConfig(language, market))
  }
}

/** Resolves once the namespaces in use have loaded for the new culture. */
export async function switchTranslator(language: string, market: string): Promise<void> {
  loadFormats(language, market)
  const culture = getCountryLanguage(language, market)
  if (culture !== requestedCulture) await translator.changeLanguage(culture)
}

async function reloadCulture(culture: string) {
  if (Date.now() - startedAt > JUST_STARTED_MS) return translator.reloadResources(culture)

  const bundles = translator.store.data[culture] ?? {}
  const missing = Object.keys(bundles).filter((namespace) => isEmpty(bundles[namespace]))
  if (missing.length > 0) await translator.reloadResources(culture, missing)
}

async function reloadTexts() {
  const before = JSON.stringify(translator.store.data)
  await Promise.all(Object.keys(translator.store.data).map(reloadCulture))
  // Screens redraw their texts on this event only.
  if (JSON.stringify(translator.store.data) !== before)
    translator.emit('languageChanged', translator.language)
}
