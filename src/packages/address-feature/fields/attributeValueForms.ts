import type { Address, AddressAttribute } from '../core/address'
import type { AddressAttributeName } from '../core/addressAttributeNames'

/** The words that a market writes around a number, as in "No.5" or "3樓". */
type ValueForm = {
  name: AddressAttributeName
  /** By language; "$1" stands for the bare value. */
  replacementRule: Partial<Record<string, string>>
  /** Finds the rule's words in a value that already has them, in any language. */
  wording: RegExp
}

const addressAttributeValueFormsByCountry: Partial<Record<string, readonly ValueForm[]>> = {
  TW: [
    { name: 'number', replacementRule: { en: 'No.$1', zh: '$1號' }, wording: /^No\.\s*|號$/i },
    { name: 'floorNumber', replacementRule: { en: '$1 floor', zh: '$1樓' }, wording: / floor$|樓$/i },
    { name: 'suit', replacementRule: { en: '$1 room', zh: '$1室' }, wording: / room$|室$/i },
  ],
}

const searchRegex = /^(.+)$/

export function getAttributeValueForm(market: string, attributeName: string): ValueForm | undefined {
  return addressAttributeValueFormsByCountry[market]?.find(({ name }) => name === attributeName)
}

export function applyAttributeValueForms(
  { countryCode }: Address,
  attributes: readonly AddressAttribute[],
  locale: string,
): AddressAttribute[] {
  return attributes.map((attribute) => {
    const form = getAttributeValueForm(countryCode, attribute.name)
    const replacement = form?.replacementRule[locale]
    if (!form || !replacement || form.wording.test(attribute.value)) return attribute
    return { ...attribute, value: attribute.value.replace(searchRegex, replacement) }
  })
}
