export const MARKET_CODES = ['AU', 'NZ', 'BE', 'FR', 'NL', 'DE', 'JP', 'TW', 'SG', 'MY'] as const

export type MarketCode = (typeof MARKET_CODES)[number]
