/**
 * An address as reports may have it: its query can hold a bank's one-time values, and its fragment the access token.
 */
export function withoutQuery(address: string): string {
  return address.replace(/[?#][^]*/, '')
}
