/** @public */
export function formatPrice(prefix: string, price: string, asterisk: boolean): string {
  return `${prefix ? `${prefix} ` : ''}${price}${asterisk ? '*' : ''}`
}

/** Shortens a text to the whole words that fit. @public */
export function cutNumberOfWords(
  text: string | null | undefined,
  length: number,
): { string: string; cut: boolean } | null {
  if (text == null) return null
  if (text.length < length) return { string: text, cut: false }
  const start = text.slice(0, length)
  return { string: `${start.slice(0, start.lastIndexOf(' ')).replace(/,$/, '')}...`, cut: true }
}

/** What a screen reader says for a control: its texts as sentences. */
export function accessibilityLabelGenerator(values: readonly unknown[]): string {
  return values.filter((value) => typeof value === 'string').join('. ')
}
