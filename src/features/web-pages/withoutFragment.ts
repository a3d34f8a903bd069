/** A page's fragment may hold the customer's access token. */
export function withoutFragment(address: string): string {
  return address.replace(/#[^]*/, '')
}
