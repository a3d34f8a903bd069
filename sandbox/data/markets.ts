/*
 * Lists the markets with their currency, languages, time zone and tax, and looks them up by code.
 * Opening hours take the time zone from here, so a store's address must name one of these markets.
 */
import type { ByMarket } from '../../src/platform/settings/marketCodes'

export type Market = {
  code: string
  currency: string
  /**
   * The tuple type makes a market without a language a type error.
   */
  languages: [main: string, ...others: string[]]
  timeZone: string
  /** Sample prices are written in Australian cents; this many hundredths of the local currency make one. */
  priceFactor: number
  decimals: number
  taxName: string
  /** Included in every price. */
  taxRate: number
}

const market = (
  code: string,
  currency: string,
  languages: Market['languages'],
  timeZone: string,
  taxName: string,
  taxRate: number,
  { priceFactor = 1, decimals = 2 } = {},
): Market => ({ code, currency, languages, timeZone, taxName, taxRate, priceFactor, decimals })

/**
 * A sample price of 1400 becomes 1400 * 100 = 140000 hundredths, or 1400 yen, in JP, and 1400 * 20
 * = 28000 hundredths, or 280 dollars, in TW. Here satisfies checks the entries without widening
 * the keys, which MarketCode relies on.
 */
export const MARKETS = {
  AU: market('AU', 'AUD', ['en'], 'Australia/Sydney', 'GST', 0.1),
  NZ: market('NZ', 'NZD', ['en'], 'Pacific/Auckland', 'GST', 0.15),
  BE: market('BE', 'EUR', ['nl', 'fr', 'en'], 'Europe/Brussels', 'BTW', 0.06),
  FR: market('FR', 'EUR', ['fr', 'en'], 'Europe/Paris', 'TVA', 0.1),
  NL: market('NL', 'EUR', ['nl', 'en'], 'Europe/Amsterdam', 'BTW', 0.09),
  DE: market('DE', 'EUR', ['de', 'en'], 'Europe/Berlin', 'MwSt.', 0.07),
  JP: market('JP', 'JPY', ['ja', 'en'], 'Asia/Tokyo', '消費税', 0.08, { priceFactor: 100, decimals: 0 }),
  TW: market('TW', 'TWD', ['zh', 'en'], 'Asia/Taipei', '營業稅', 0.05, { priceFactor: 20, decimals: 0 }),
  SG: market('SG', 'SGD', ['en'], 'Asia/Singapore', 'GST', 0.09),
  MY: market('MY', 'MYR', ['en'], 'Asia/Kuala_Lumpur', 'SST', 0.06, { priceFactor: 2 }),
} satisfies ByMarket<Market>

export type MarketCode = keyof typeof MARKETS

/**
 * Takes any string, unlike an index into MARKETS, and gives undefined for a code that is unknown
 * or left out.
 */
export const findMarket = (code?: string) => Object.values(MARKETS).find((entry) => entry.code === code)
