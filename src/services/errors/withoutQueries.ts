/**
 * Cuts the query and fragment off every address in a text. They can hold an access token or a bank's one-time values,
 * so no address is reported with them.
 */
export function withoutQueries(text: string): string {
  return text.replace(/(\w:[^\s"?#]*)[?#][^\s"]*/g, '$1')
}
