import uniq from 'lodash/uniq'
import { deviceInfo } from '#/platform/device-info'
import { getAllConfigs, getCountryConfig } from '#/services/market/currentMarket'

/** The main culture of each market that the chain trades in. @public */
export const locales = [
  'en-AU',
  'de-DE',
  'nl-NL',
  'en-NZ',
  'nl-BE',
  'fr-FR',
  'fr-LU',
  'ja-JP',
  'en-SG',
  'en-MY',
  'zh-TW',
] as const

/** "fr-BE", "zh-Hant-TW" and "en_AU" give "fr", "zh" and "en". */
export function languageOf(locale: string | null | undefined): string | undefined {
  return locale?.split(/[-_]/)[0] || undefined
}

function getSystemLanguage(): string | undefined {
  return languageOf(deviceInfo.languageTag())
}

function getDefaultLanguage(market: string): string {
  return languageOf(getCountryConfig(market).LOCALE_DEFAULT) ?? 'en'
}

export function getSupportedLanguages(market: string): string[] {
  const { LANGUAGES } = getCountryConfig(market)
  return LANGUAGES ? LANGUAGES.split(',') : [getDefaultLanguage(market)]
}

/** The language of a customer who has not chosen one. */
export function getInitialLanguage(market: string): string {
  const supported = getSupportedLanguages(market)
  const systemLanguage = getSystemLanguage()
  const preferred = supported.length === 1 ? supported[0] : supported.find((code) => code === systemLanguage)
  return preferred ?? getDefaultLanguage(market)
}

/** The culture of a language in a market, such as "fr-BE". */
export function getCountryLanguage(language: string, market: string): string {
  return `${language}-${getCountryConfig(market).COUNTRY}`
}

/** Every language and culture of every configured market. */
export function getAllConfigLanguages(): string[] {
  return uniq(
    Object.keys(getAllConfigs()).flatMap((market) =>
      getSupportedLanguages(market).flatMap((language) => [language, `${language}-${market}`]),
    ),
  )
}
