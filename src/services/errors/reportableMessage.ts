/** An error's text as reports may have it: a backend that refuses a variable quotes it, be it an address. */
export function reportableMessage(text: string): string {
  return text.replace(/(got invalid value ).*;/g, '$1(private);')
}
