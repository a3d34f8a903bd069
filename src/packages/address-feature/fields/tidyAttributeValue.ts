import type { AddressAttributeName } from '../core/addressAttributeNames'
import {
  convertToASCIICharacter,
  joinHouseLetter,
  tidyJapaneseNumber,
  tidyPostcode,
} from '../core/addressText'

/** A typed text as the map services know it. The field goes on showing what was typed, or a keyboard would lose its place. */
export function tidyAttributeValue(name: AddressAttributeName, text: string): string {
  switch (name) {
    case 'postcode':
      return tidyPostcode(text)
    case 'blockNumber':
    case 'streetInformation':
      return tidyJapaneseNumber(text)
    case 'houseNumber':
      return joinHouseLetter(convertToASCIICharacter(text.trim()) ?? '')
    default:
      return text.trim()
  }
}
