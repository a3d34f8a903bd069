import { loadLanguageNames } from '#/platform/intl'

/** A language's name, in that language itself unless another is given; its code when there is none. */
export function getLanguageName(language: string, writtenIn?: string): string {
  // Our one Chinese-speaking market writes in traditional characters.
  const locale = language === 'zh' && !writtenIn ? 'zh-Hant' : language
  try {
    loadLanguageNames(writtenIn ?? locale)
    return new Intl.DisplayNames([writtenIn ?? locale], { type: 'language' }).of(locale) ?? language
  } catch {
    return language
  }
}
