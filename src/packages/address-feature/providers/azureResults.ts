/*
 * Describes the shape of Azure Maps answers and converts them into the package's addresses and
 * predictions. Search results and reverse lookups share `transformAzureAddressDetailsToAddress`; a
 * reverse entry first has its text position parsed into numbers. Address fields outside the kept
 * set are dropped before the market's mappings are applied. A prediction carries its complete
 * address, so choosing it needs no further lookup.
 */
import uniqBy from 'lodash/uniqBy'
import * as v from 'valibot'
import { type Address, COMPLETE_ADDRESS, type GeoLocation } from '../core/address'
import type { AddressPrediction } from '../core/addressSearchResult'
import { convertToASCIICharacter } from '../core/addressText'
import { type ProviderComponent, transformProviderComponentsToAddress } from '../core/providerComponents'
import { addressMappingsByCountryAzure } from './addressMappingsByCountryAzure'
import { AZURE_ADDRESS_ATTRIBUTE_KEYS } from './azureAddressAttributeKeys'

/**
 * The loose object lets undeclared fields through; a plain `v.object` would strip them and leave
 * only `freeformAddress` to build an address from.
 */
const addressSchema = v.looseObject({ freeformAddress: v.nullish(v.string()) })

export const azureResultSchema = v.object({
  type: v.optional(v.string()),
  id: v.optional(v.string()),
  position: v.object({ lat: v.number(), lon: v.number() }),
  address: addressSchema,
})

export const azureReverseEntrySchema = v.object({
  id: v.optional(v.string()),
  position: v.string(),
  address: addressSchema,
})

type AzureResult = v.InferOutput<typeof azureResultSchema>

const KEPT_FIELDS = new Set<string>(AZURE_ADDRESS_ATTRIBUTE_KEYS)

function toAzureAddressComponents(address: AzureResult['address']): ProviderComponent[] {
  // A list becomes one text, so `['1', '5']` gives `1/5`, while a single value is only turned into
  // text. Null fields are left out.
  return Object.entries(address)
    .filter(([field, value]) => KEPT_FIELDS.has(field) && value !== null)
    .map(([field, value]) => ({ name: [value].flat().join('/'), types: [field] }))
}

/** The service lists a house once as a point and again as part of its street's number range. */
export function removeDuplicateAzureResults(results: readonly AzureResult[]): AzureResult[] {
  // The first of several equal addresses stays, ignoring case and outer spaces. A result without
  // address text is its own key, so it is not merged with others.
  return uniqBy(results, (result) => result.address.freeformAddress?.trim().toLowerCase() || result)
}

export function transformAzureAddressDetailsToAddress(
  { type, id, position, address }: AzureResult,
  market: string,
  language: string,
): Address {
  // Looks for the attribute fed by a field named like the result's `type`. With no type, no match
  // or an unmapped market, the address counts as complete.
  const partialMatch = addressMappingsByCountryAzure[market]?.find(({ addressProviderTypes }) =>
    addressProviderTypes.some((providerType) => providerType.type === type),
  )
  return transformProviderComponentsToAddress(
    toAzureAddressComponents(address),
    market,
    language,
    { latitude: position.lat, longitude: position.lon },
    'azure',
    partialMatch?.attribute ?? COMPLETE_ADDRESS,
    id,
    addressMappingsByCountryAzure,
  )
}

function readPosition(text: string): GeoLocation {
  // `-33.8,151.2` gives latitude -33.8 and longitude 151.2; a text without exactly two parts gives
  // 0 for both. `map` also passes an index, which `parseFloat` ignores.
  const parts = text.split(',').map(Number.parseFloat)
  const [latitude = 0, longitude = 0] = parts.length === 2 ? parts : []
  return { latitude, longitude }
}

export function transformAzureAddressGeolocationResultToAddress(
  { id, position, address }: v.InferOutput<typeof azureReverseEntrySchema>,
  market: string,
  language: string,
): Address {
  const { latitude: lat, longitude: lon } = readPosition(position)
  return transformAzureAddressDetailsToAddress({ id, address, position: { lat, lon } }, market, language)
}

function transformAzurePredictionToAddressPrediction(
  result: AzureResult,
  market: string,
  language: string,
): AddressPrediction {
  const completeAddress = transformAzureAddressDetailsToAddress(result, market, language)
  // Only the title and subtitle on show are converted; `completeAddress` keeps its own texts.
  return {
    title: convertToASCIICharacter(completeAddress.displayAddress.title) ?? '',
    subtitle: convertToASCIICharacter(completeAddress.displayAddress.subtitle) ?? '',
    addressId: result.id ?? '',
    provider: 'Azure',
    completeAddress,
  }
}

export function transformAzurePredictionsToAddressPredictions(
  results: readonly AzureResult[],
  market: string,
  language: string,
): AddressPrediction[] {
  return results.map((result) => transformAzurePredictionToAddressPrediction(result, market, language))
}
