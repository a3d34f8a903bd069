import { loadLanguageNames } from '#/platform/intl'

/** A language's name in that language itself, or its code when there is none. */
export function getLanguageName(language: string): string {
  // Our one Chinese-speaking market writes in traditional characters.
  const locale = language === 'zh' ? 'zh-Hant' : language
  try {
    loadLanguageNames(locale)
    return new Intl.DisplayNames([locale], { type: 'language' }).of(locale) ?? language
  } catch {
    return language
  }
}
