import mapValues from 'lodash/mapValues'
import de from '../src/services/language/shipped/de.json'
import en from '../src/services/language/shipped/en.json'
import fr from '../src/services/language/shipped/fr.json'
import ja from '../src/services/language/shipped/ja.json'
import ms from '../src/services/language/shipped/ms.json'
import nl from '../src/services/language/shipped/nl.json'
import zh from '../src/services/language/shipped/zh.json'

const NAMESPACE = 'mobile-system-prompts'

/** The property list's own texts. iOS shows them wherever a language lacks one. */
export const DEFAULT_PROMPTS = en[NAMESPACE]

/** The permission prompts by language, for Expo's `locales`. iOS takes a bare "zh" for simplified Chinese. */
export const LOCALISED_PROMPTS = mapValues({ de, en, fr, ja, ms, nl, 'zh-Hant': zh }, (texts) => ({
  ios: texts[NAMESPACE],
}))
