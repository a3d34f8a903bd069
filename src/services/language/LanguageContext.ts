import { createContext, use } from 'react'

export type Language = {
  /** A bare language code, such as "fr". */
  language: string
  /** The culture that numbers and dates are formatted in, such as "fr-BE". */
  locale: string
  updateLanguage: (language: string) => Promise<unknown>
}

export const LanguageContext = createContext<Language>({
  language: 'en',
  locale: 'en-AU',
  updateLanguage: () => Promise.resolve(null),
})

export function useLanguage(): Language {
  return use(LanguageContext)
}
