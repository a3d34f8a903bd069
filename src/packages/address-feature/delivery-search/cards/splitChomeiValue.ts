import { convertToASCIICharacter } from '../../core/addressText'
import type { AddressFieldValue } from '../../fields/addressAttributeField'

/** A chome that is a bare number is stored with the hyphen that follows it. */
const formatChomeNumber = (chome: string) => (/^\p{N}{1,25}$/u.test(chome) ? `${chome}-` : chome)

function splitStreetInformation(text: string): [chome: string, block: string, house: string] | undefined {
  const parts = text.split('-')
  const [first = '', second = '', third = ''] = parts
  switch (parts.length) {
    case 1:
      return ['', '', first]
    case 2: {
      const block = first.replace(/^\D+/, '')
      return [first.slice(0, first.length - block.length), block, second]
    }
    case 3:
      return [formatChomeNumber(first), second, third]
    default:
      return undefined
  }
}

/** The chome, block and house number that were typed into one field; none when the text does not split. */
export function splitChomeiValue({ value, isValid }: AddressFieldValue): AddressFieldValue[] {
  const text = convertToASCIICharacter(value)
  const parts = text ? splitStreetInformation(text) : undefined
  if (!parts) return []

  const [chome, block, house] = parts
  return [
    { attributeName: 'chome', value: chome, isValid },
    { attributeName: 'blockNumber', value: block, isValid },
    { attributeName: 'houseNumber', value: house, isValid },
  ]
}
