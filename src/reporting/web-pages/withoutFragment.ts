/** A page's fragment may hold the customer's access token, so no address is reported with it. */
export function withoutFragment(address: string): string {
  return address.replace(/#[^]*/, '')
}
