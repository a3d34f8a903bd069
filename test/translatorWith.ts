import { createInstance, type ResourceLanguage, type TFunction } from 'i18next'

/** A translation function over a few texts, by namespace. Other keys give their default text, else themselves. */
export function translatorWith(namespaces: ResourceLanguage = {}): TFunction {
  const instance = createInstance()
  void instance.init({
    lng: 'en',
    resources: { en: namespaces },
    initAsync: false,
    interpolation: { escapeValue: false },
  })
  return instance.t
}
