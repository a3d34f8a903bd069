import { createInstance } from 'i18next'
import ChainedBackend from 'i18next-chained-backend'
import union from 'lodash/union'
import { initReactI18next } from 'react-i18next'
import { languageOf } from './marketLanguages'

/** The app's one translation instance. Outside screens, write keys as "namespace:key". */
export const translator = createInstance().use(ChainedBackend).use(initReactI18next)

/**
 * i18next is content with the first file of a namespace, while a culture's may hold only what its language's does
 * not say. Screens would show keys for the rest, and keep them.
 */
translator.hasLoadedNamespace = (namespaces) =>
  [namespaces]
    .flat()
    .every((name) => translator.languages.every((culture) => translator.hasResourceBundle(culture, name)))

/** Waits for these files alone. By itself, i18next would wait for all that are on their way. */
translator.loadNamespaces = async (namespaces, callback) => {
  const names = [namespaces].flat()
  // A change of language loads the namespaces that are listed here.
  translator.options.ns = union([translator.options.ns || []].flat(), names)
  const isMissing = (name: string) => (culture: string) => !translator.hasResourceBundle(culture, name)
  await Promise.all(
    names.map((name) => translator.reloadResources(translator.languages.filter(isMissing(name)), name)),
  )
  callback?.(undefined, translator.t)
}

/** The bare language in use, for code outside the screen tree. */
export function getCurrentLanguage(): string {
  return languageOf(translator.language) ?? 'en'
}
