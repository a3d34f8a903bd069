// Listed this way round so that a new market asks for consent until someone decides otherwise.
const MARKETS_WITHOUT_ONE_TRUST = ['AU', 'NZ', 'JP', 'TW', 'SG', 'MY']

export function isOneTrustDisabled(countryCode: string): boolean {
  return MARKETS_WITHOUT_ONE_TRUST.includes(countryCode)
}
