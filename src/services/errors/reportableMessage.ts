/** An error's text as reports may have it: a backend that refuses a variable quotes it, be it an address. */
export function reportableMessage(text: string): string {
  // The reason, which comes last, may quote the value again.
  return text
    .replace(/(cannot represent .*?value: ).*/g, '$1(private)')
    .replace(/(got invalid value ).*;/g, '$1(private);')
}
