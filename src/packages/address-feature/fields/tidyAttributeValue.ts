import type { AddressAttributeName } from '../core/addressAttributeNames'
import { joinHouseNumber, tidyHouseNumber, tidyPostcode, tidyText } from '../core/addressText'

/** A typed text as the map services know it. The field goes on showing what was typed, or a keyboard would lose its place. */
export function tidyAttributeValue(name: AddressAttributeName, text: string): string {
  switch (name) {
    case 'postcode':
      return tidyPostcode(text)
    case 'blockNumber':
      return tidyHouseNumber(text)
    case 'streetInformation':
      return tidyHouseNumber(text.replace('丁目', '-'))
    case 'houseNumber':
      return joinHouseNumber(tidyHouseNumber(text))
    default:
      return tidyText(text)
  }
}
