import { createInstance } from 'i18next'
import ChainedBackend from 'i18next-chained-backend'
import { initReactI18next } from 'react-i18next'
import { languageOf } from './marketLanguages'

/** The app's one translation instance. Outside screens, write keys as "namespace:key". */
export const translator = createInstance().use(ChainedBackend).use(initReactI18next)

/** The bare language in use, for code outside the screen tree. */
export function getCurrentLanguage(): string {
  return languageOf(translator.language) ?? 'en'
}
