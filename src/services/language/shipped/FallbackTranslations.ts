import { MARKET_CODES } from '#/platform/settings/marketCodes'
import de from './de.json'
import en from './en.json'
import fr from './fr.json'
import ja from './ja.json'
import ms from './ms.json'
import nl from './nl.json'
import zh from './zh.json'

type Namespaces = Record<string, Record<string, string>>

const MARKETS_BY_LANGUAGE: [language: string, texts: Namespaces, markets: string[]][] = [
  ['de', de, ['DE']],
  ['en', en, [...MARKET_CODES]],
  ['fr', fr, ['BE', 'FR']],
  ['ja', ja, ['JP']],
  ['ms', ms, ['MY']],
  ['nl', nl, ['BE', 'NL']],
  ['zh', zh, ['TW']],
]

/** The texts that must be there on a first start without a network, by language or culture. */
export const FallbackTranslations: Record<string, Namespaces> = Object.fromEntries(
  MARKETS_BY_LANGUAGE.flatMap(([language, texts, markets]) =>
    [language, ...markets.map((market) => `${language}-${market}`)].map((key) => [key, texts]),
  ),
)
