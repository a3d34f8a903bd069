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

export function convertToIgnoreAccents(text: string | null | undefined): string | undefined {
  // Composing again puts the voicing marks of kana and the parts of hangul back together.
  return text
    ?.normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .normalize('NFC')
}

/** Keyboards leave blanks at the end, and phones curl the apostrophe of "Rue de l'Église". */
export const tidyText = (text: string) => text.trim().replace(/[\u2018\u2019]/g, "'")

/** What keyboards and phones write for a hyphen. Within a word, "ー" is a letter. */
const HYPHENS = '[-\u2010-\u2015\u30fc\uff70]'

/** "〒１００－０００１" as "100-0001", and "1012 AB" as "1012AB". */
export const tidyPostcode = (text: string) =>
  (convertToASCIICharacter(text) ?? '').replace(/[\s〒]/g, '').replace(new RegExp(HYPHENS, 'g'), '-')

const BETWEEN_NUMBERS = new RegExp(`(\\d)\\s*(?:番地?|${HYPHENS})\\s*(?=\\d)`, 'g')

/** "４番１２号", "4ー12" and "4 - 12" as "4-12". A blank between digits stays, for what follows it may be a room. */
export const tidyHouseNumber = (text: string) =>
  (convertToASCIICharacter(text) ?? '')
    .trim()
    .replace(BETWEEN_NUMBERS, '$1-')
    .replace(/(\d)\s*(?:番地?|号)$/, '$1')

/** "7 a" as "7a", and "12 bis" as "12bis". The map services write both ways. */
export const joinHouseNumber = (text: string) => text.replace(/^(\d+)\s+(?=(?:[a-z]|bis|ter|quater)$)/i, '$1')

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
