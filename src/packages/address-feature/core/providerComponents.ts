import type { Address, GeoLocation } from './address'
import type { AddressAttributeName } from './addressAttributeNames'
import { getDisplayAddressByAttributes } from './displayAddress'

/** One piece of a provider's answer: its text, and the provider's names for what it is. */
export type ProviderComponent = { name: string; types: readonly string[] }

type ProviderType = {
  type: string
  /** With "regexMatch", only a value that matches `ruleData` supplies the attribute. */
  rule?: 'regexMatch'
  ruleData?: RegExp
  /** Each named type must be absent, or with `ruleData`, hold no value that matches it. */
  ruleDependency?: readonly { type: string; rule: 'MustNotExist'; ruleData?: RegExp }[]
}

export type AddressMapping = {
  attribute: AddressAttributeName
  /** Tried in order; the first that supplies a value wins. */
  addressProviderTypes: readonly ProviderType[]
  format?: (value: string) => string
}

export type AddressMappingsByCountry = Partial<Record<string, readonly AddressMapping[]>>

function findValue(components: readonly ProviderComponent[], type: string, pattern?: RegExp) {
  return components.find(({ name, types }) => name && types.includes(type) && (pattern?.test(name) ?? true))
    ?.name
}

function resolveValue(components: readonly ProviderComponent[], providerTypes: readonly ProviderType[]) {
  return providerTypes
    .filter(
      ({ ruleDependency = [] }) =>
        !ruleDependency.some((other) => findValue(components, other.type, other.ruleData)),
    )
    .map(({ type, rule, ruleData }) =>
      findValue(components, type, rule === 'regexMatch' ? ruleData : undefined),
    )
    .find(Boolean)
}

export function transformProviderComponentsToAddress(
  components: readonly ProviderComponent[],
  market: string,
  language: string,
  geoLocation: GeoLocation | undefined,
  provider: string,
  searchByType: string,
  providerAddressId: string | undefined,
  mappingsByCountry: AddressMappingsByCountry,
): Address {
  const attributes = (mappingsByCountry[market] ?? []).flatMap(
    ({ attribute, addressProviderTypes, format }) => {
      const value = resolveValue(components, addressProviderTypes)
      return value ? [{ name: attribute, value: format?.(value) ?? value }] : []
    },
  )
  return {
    countryCode: market,
    locale: language,
    geoLocation,
    attributes,
    displayAddress: getDisplayAddressByAttributes(attributes, market, language),
    addressProviderDetails: { provider, providerAddressId: providerAddressId ?? '', searchByType },
  }
}
