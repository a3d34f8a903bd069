/*
 * Decides what is asked between the choice of a postcode or street and the confirmation of the
 * address. A small table gives each listed market one row, a house number or, in Japan, a single
 * line of street information. The row is turned into a field whose starting value is read from the
 * address, and its transform rule is offered separately to whoever confirms the card.
 */
import { type Address, getAttributeValue } from '../core/address'
import { type AddressAttributeName, AddressAttributeNames } from '../core/addressAttributeNames'
import { joinPresent } from '../core/addressText'
import type { AddressFieldProps } from './addressAttributeField'
import type { AddressFieldConfig } from './addressFieldConfig'

type PreConfirmFieldConfig = Pick<
  AddressFieldConfig,
  'attributeName' | 'addressProviderHandlingRule' | 'fieldValidationRules' | 'width' | 'displayOrder'
> & {
  /** With "Chomei" the value is split into chome, block and house number when the card is confirmed. */
  transformRule?: 'Chomei'
}

type PreConfirmAddressField = Omit<AddressFieldProps, 'fieldInputHandling' | 'wording'>

const HOUSE_NUMBER: PreConfirmFieldConfig = {
  attributeName: 'houseNumber',
  addressProviderHandlingRule: ['UseProviderValue'],
  fieldValidationRules: [{ rule: 'isRequired' }],
  width: 'Full',
  displayOrder: 1,
}

/**
 * Keeps the provider rule, width and order of the house number but replaces its whole rule list,
 * which is why isRequired is repeated.
 */
const STREET_INFORMATION: PreConfirmFieldConfig = {
  ...HOUSE_NUMBER,
  attributeName: 'streetInformation',
  transformRule: 'Chomei',
  fieldValidationRules: [{ rule: 'isRequired' }, { rule: 'isChomei' }],
}

/** What is still to be asked once the customer has chosen a postcode or a street. */
const preConfirmMarketAddressFieldsConfig: Partial<Record<string, { InputFields: PreConfirmFieldConfig[] }>> =
  {
    BE: { InputFields: [HOUSE_NUMBER] },
    DE: { InputFields: [HOUSE_NUMBER] },
    FR: { InputFields: [HOUSE_NUMBER] },
    NL: { InputFields: [HOUSE_NUMBER] },
    JP: { InputFields: [STREET_INFORMATION] },
  }

/**
 * Gives undefined for a market without a row. JP yields streetInformation with 'Chomei', while NL
 * yields houseNumber with an undefined transformRule.
 */
export function getPreConfirmFieldTransformRules(market: string) {
  return preConfirmMarketAddressFieldsConfig[market]?.InputFields.map(({ attributeName, transformRule }) => ({
    attributeName,
    transformRule,
  }))
}

/** "1-2-3". A house number alone would be read back as a chome, so it is left out. */
function joinStreetInformation({ attributes }: Address): string {
  // Drops one trailing hyphen, so that a chome stored as "1-" does not lead to a double hyphen
  // when the parts are joined.
  const part = (name: AddressAttributeName) => getAttributeValue(attributes, name)?.replace(/-$/, '') ?? ''
  const area = joinPresent('-', part('chome'), part('blockNumber'))
  // An empty area makes the whole result empty. Chome 1, block 2 and house number 3 give "1-2-3".
  return area && `${area}-${part('houseNumber')}`
}

function initialValueOf(
  { attributeName, addressProviderHandlingRule }: PreConfirmFieldConfig,
  address: Address,
) {
  // Without this rule the field starts empty even if the address holds a value.
  if (!addressProviderHandlingRule.includes('UseProviderValue')) return ''
  return attributeName === AddressAttributeNames.StreetInformation
    ? joinStreetInformation(address)
    : (getAttributeValue(address.attributes, attributeName) ?? '')
}

/**
 * A market without a row gets an empty list. The fields share one onChange, which tells them apart
 * by the attributeName in the reported value.
 */
export function getPreConfirmAddressFields(
  address: Address,
  onChange: AddressFieldProps['onChange'],
  market: string,
): PreConfirmAddressField[] {
  return (preConfirmMarketAddressFieldsConfig[market]?.InputFields ?? []).map((row) => ({
    addressAttributeName: row.attributeName,
    fieldValidationRules: row.fieldValidationRules,
    inputWidth: row.width,
    initialValue: initialValueOf(row, address),
    onChange,
  }))
}
