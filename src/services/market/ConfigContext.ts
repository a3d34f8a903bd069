import noop from 'lodash/noop'
import { createContext, use } from 'react'
import type { CountryConfig, CountryConfigs } from '#/platform/configuration-file/schema'
import { BLANK_CONFIGS, recordOf } from './currentMarket'
import { getFirstSupportedMarket } from './supportedMarkets'

export type MarketConfig = {
  countryConfigs: CountryConfigs
  /** Null when no market could be decided and the customer has to pick one. */
  country: string | null
  changeCountry: (country: string) => void
}

export const ConfigContext = createContext<MarketConfig>({
  countryConfigs: BLANK_CONFIGS,
  country: getFirstSupportedMarket(),
  changeCountry: noop,
})

/** @public */
export const ConfigConsumer = ConfigContext.Consumer

export function useConfig(): MarketConfig {
  return use(ConfigContext)
}

/** The current market's record; the first supported market's while none is chosen. */
export function useCountryConfig(): CountryConfig {
  const { countryConfigs, country } = useConfig()
  return recordOf(countryConfigs, country)
}
