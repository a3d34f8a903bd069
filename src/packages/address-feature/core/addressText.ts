const FULL_WIDTH_OFFSET = 0xfee0

/** Folds full-width letters, digits and punctuation to ASCII. Japanese and Chinese text is kept. */
export function convertToASCIICharacter(text: string | null | undefined): string | undefined {
  return text
    ?.replace(/[\uff01-\uff5e]/g, (character) =>
      String.fromCharCode(character.charCodeAt(0) - FULL_WIDTH_OFFSET),
    )
    .replaceAll('\u3000', ' ')
    .replaceAll('\u2212', '-')
}

/** Folds a postcode or a house number to plain digits and hyphens. Within a word "ー" is a letter, so this is not for names. */
export const toPlainNumber = (text: string) =>
  (convertToASCIICharacter(text) ?? '').replace(/[\u2010-\u2015\u30fc\uff70]/g, '-')

export function convertToIgnoreAccents(text: string | null | undefined): string | undefined {
  // Composing again puts the voicing marks of kana and the parts of hangul back together.
  return text
    ?.normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .normalize('NFC')
}

/** Capitalises each word: "NORTH-WEST (CBD)" becomes "North-West (Cbd)". */
export function toPascalCase(text: string): string {
  return text.replace(/[^\s/(-]+/g, (word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
}

/** Joins the parts that have text, so that a missing part leaves no separator behind. */
export function joinPresent(separator: string, ...parts: (string | null | undefined)[]): string {
  return parts.filter(Boolean).join(separator)
}

export function splitSettingIntoMultipleValues(setting: string): string[] {
  return setting
    .split(',')
    .map((value) => value.trim())
    .filter(Boolean)
}
