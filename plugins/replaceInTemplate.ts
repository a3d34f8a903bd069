/** Edits a generated native file, once. It fails when Expo's template has changed, instead of doing nothing. */
export function replaceInTemplate(contents: string, anchor: string, replacement: string): string {
  if (contents.includes(replacement)) return contents
  if (!contents.includes(anchor)) throw new Error(`The native template no longer holds "${anchor}"`)
  return contents.replace(anchor, () => replacement)
}
