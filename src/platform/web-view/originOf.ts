/** The origin of an address; "null", as on the web, when it has none. */
export function originOf(url: string): string {
  try {
    return new URL(url).origin
  } catch {
    return 'null'
  }
}
