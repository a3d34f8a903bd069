import type { ReactNode } from 'react'
import { MARKET_CODES, type MarketCode } from '#/platform/settings/marketCodes'
import { useCountryConfig } from '#/services/market/ConfigContext'

/** Draws what is given under the current market's code, else `default`. */
export function CountryToggle(content: Partial<Record<MarketCode | 'default', ReactNode>>) {
  const { COUNTRY } = useCountryConfig()
  if (!COUNTRY) return null

  const market = MARKET_CODES.find((code) => code === COUNTRY)
  return (market && content[market]) ?? content.default
}
