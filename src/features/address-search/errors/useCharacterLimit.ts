import { useCountryConfig } from '#/services/market/ConfigContext'

const DEFAULT_LIMIT = 25

/** From this length on, a text without predictions is a failed search rather than an unfinished one. */
export function useCharacterLimit(): number {
  const { DELIVERY_SEARCH_AVG_CHARACTERS } = useCountryConfig()
  return Number(DELIVERY_SEARCH_AVG_CHARACTERS || DEFAULT_LIMIT)
}
