/* eslint-disable @typescript-eslint/no-require-imports -- an import would evaluate megabytes of data at every start */

/** Loaders by locale. Each adds its data to the polyfill that is installed when it runs. */
export type LocaleData = Record<string, () => void>

export const NUMBER_DATA: LocaleData = {
  da: () => void require('@formatjs/intl-numberformat/locale-data/da.js'),
  de: () => void require('@formatjs/intl-numberformat/locale-data/de.js'),
  en: () => void require('@formatjs/intl-numberformat/locale-data/en.js'),
  'en-AU': () => void require('@formatjs/intl-numberformat/locale-data/en-AU.js'),
  'en-BE': () => void require('@formatjs/intl-numberformat/locale-data/en-BE.js'),
  'en-DE': () => void require('@formatjs/intl-numberformat/locale-data/en-DE.js'),
  'en-FR': () => void require('@formatjs/intl-numberformat/locale-data/en-FR.js'),
  'en-JP': () => void require('@formatjs/intl-numberformat/locale-data/en-JP.js'),
  'en-MY': () => void require('@formatjs/intl-numberformat/locale-data/en-MY.js'),
  'en-NL': () => void require('@formatjs/intl-numberformat/locale-data/en-NL.js'),
  'en-NZ': () => void require('@formatjs/intl-numberformat/locale-data/en-NZ.js'),
  'en-SG': () => void require('@formatjs/intl-numberformat/locale-data/en-SG.js'),
  fr: () => void require('@formatjs/intl-numberformat/locale-data/fr.js'),
  'fr-BE': () => void require('@formatjs/intl-numberformat/locale-data/fr-BE.js'),
  'fr-LU': () => void require('@formatjs/intl-numberformat/locale-data/fr-LU.js'),
  ja: () => void require('@formatjs/intl-numberformat/locale-data/ja.js'),
  ms: () => void require('@formatjs/intl-numberformat/locale-data/ms.js'),
  nl: () => void require('@formatjs/intl-numberformat/locale-data/nl.js'),
  'nl-BE': () => void require('@formatjs/intl-numberformat/locale-data/nl-BE.js'),
  'zh-Hant': () => void require('@formatjs/intl-numberformat/locale-data/zh-Hant.js'),
}

export const DATE_TIME_DATA: LocaleData = {
  da: () => void require('@formatjs/intl-datetimeformat/locale-data/da.js'),
  de: () => void require('@formatjs/intl-datetimeformat/locale-data/de.js'),
  en: () => void require('@formatjs/intl-datetimeformat/locale-data/en.js'),
  'en-AU': () => void require('@formatjs/intl-datetimeformat/locale-data/en-AU.js'),
  'en-BE': () => void require('@formatjs/intl-datetimeformat/locale-data/en-BE.js'),
  'en-DE': () => void require('@formatjs/intl-datetimeformat/locale-data/en-DE.js'),
  'en-FR': () => void require('@formatjs/intl-datetimeformat/locale-data/en-FR.js'),
  'en-JP': () => void require('@formatjs/intl-datetimeformat/locale-data/en-JP.js'),
  'en-MY': () => void require('@formatjs/intl-datetimeformat/locale-data/en-MY.js'),
  'en-NL': () => void require('@formatjs/intl-datetimeformat/locale-data/en-NL.js'),
  'en-NZ': () => void require('@formatjs/intl-datetimeformat/locale-data/en-NZ.js'),
  'en-SG': () => void require('@formatjs/intl-datetimeformat/locale-data/en-SG.js'),
  fr: () => void require('@formatjs/intl-datetimeformat/locale-data/fr.js'),
  'fr-BE': () => void require('@formatjs/intl-datetimeformat/locale-data/fr-BE.js'),
  'fr-LU': () => void require('@formatjs/intl-datetimeformat/locale-data/fr-LU.js'),
  ja: () => void require('@formatjs/intl-datetimeformat/locale-data/ja.js'),
  ms: () => void require('@formatjs/intl-datetimeformat/locale-data/ms.js'),
  nl: () => void require('@formatjs/intl-datetimeformat/locale-data/nl.js'),
  'nl-BE': () => void require('@formatjs/intl-datetimeformat/locale-data/nl-BE.js'),
  'zh-Hant': () => void require('@formatjs/intl-datetimeformat/locale-data/zh-Hant.js'),
}

export const PLURAL_DATA: LocaleData = {
  da: () => void require('@formatjs/intl-pluralrules/locale-data/da.js'),
  de: () => void require('@formatjs/intl-pluralrules/locale-data/de.js'),
  en: () => void require('@formatjs/intl-pluralrules/locale-data/en.js'),
  es: () => void require('@formatjs/intl-pluralrules/locale-data/es.js'),
  fr: () => void require('@formatjs/intl-pluralrules/locale-data/fr.js'),
  ja: () => void require('@formatjs/intl-pluralrules/locale-data/ja.js'),
  ms: () => void require('@formatjs/intl-pluralrules/locale-data/ms.js'),
  nl: () => void require('@formatjs/intl-pluralrules/locale-data/nl.js'),
  zh: () => void require('@formatjs/intl-pluralrules/locale-data/zh.js'),
}

export const DISPLAY_NAME_DATA: LocaleData = {
  da: () => void require('@formatjs/intl-displaynames/locale-data/da.js'),
  de: () => void require('@formatjs/intl-displaynames/locale-data/de.js'),
  en: () => void require('@formatjs/intl-displaynames/locale-data/en.js'),
  fr: () => void require('@formatjs/intl-displaynames/locale-data/fr.js'),
  ja: () => void require('@formatjs/intl-displaynames/locale-data/ja.js'),
  ms: () => void require('@formatjs/intl-displaynames/locale-data/ms.js'),
  nl: () => void require('@formatjs/intl-displaynames/locale-data/nl.js'),
  'zh-Hant': () => void require('@formatjs/intl-displaynames/locale-data/zh-Hant.js'),
}
