import { useCountryConfig } from '../../host/useCountryConfig'

const DEFAULT_LENGTH = 25

/** A shorter text that finds nothing is taken as unfinished, rather than as wrong. */
export function useAverageAddressLength(): number {
  const { getConfigValueAsNumber } = useCountryConfig()
  return getConfigValueAsNumber('DELIVERY_SEARCH_AVG_CHARACTERS') ?? DEFAULT_LENGTH
}
