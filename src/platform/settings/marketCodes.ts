export const MARKET_CODES = ['AU', 'NZ', 'BE', 'FR', 'NL', 'DE', 'JP', 'TW', 'SG', 'MY'] as const

export type MarketCode = (typeof MARKET_CODES)[number]

/** A table that needs a row for every market. It may hold further countries, and any text may be looked up. */
export type ByMarket<Row> = Record<MarketCode, Row> & Partial<Record<string, Row>>
