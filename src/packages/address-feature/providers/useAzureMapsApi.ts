/*
 * Implements the address search provider on top of the Azure Maps search web service. The three
 * lookups differ in path, parameters, timeout and reader, and all go through `ask`, which sends
 * the request and turns each outcome into a result object. Failures inside `ask` therefore come
 * back as results, not as rejected promises.
 */
import * as v from 'valibot'
import { AddressSearchErrorCodes } from '../core/addressErrorCodes'
import {
  type AddressSearchResult,
  noAddressFoundResult,
  type ProviderErrorLogger,
  searchProviderErrorResult,
} from '../core/addressSearchResult'
import { fetchWithTimeout } from '../core/fetchWithTimeout'
import type { AddressSearchProvider } from './addressSearchProvider'
import {
  azureResultSchema,
  azureReverseEntrySchema,
  removeDuplicateAzureResults,
  transformAzureAddressDetailsToAddress,
  transformAzureAddressGeolocationResultToAddress,
  transformAzurePredictionsToAddressPredictions,
} from './azureResults'
import type { AddressProviderSettings } from './providerSettings'

type Options = {
  baseUrl: string
  countryCode: string
  languageCode: string
  subscriptionKey: string
  logEvent: ProviderErrorLogger
  autocompleteSettings: AddressProviderSettings['azureMapsProviderSettings']['autocompleteSettings']
}

/**
 * Predictions get the shorter limit as they are asked for while the customer types; a single
 * lookup may take up to three seconds.
 */
const PREDICTION_TIMEOUT_MS = 1000
const LOOKUP_TIMEOUT_MS = 3000
const PREDICTION_LIMIT = 5

/**
 * A prediction answer must have a `results` array, or parsing throws. The two schemas below also
 * accept null, or an answer without its list, and those count as nothing found.
 */
const fuzzySchema = v.object({ results: v.array(azureResultSchema) })
const searchSchema = v.nullable(v.object({ results: v.nullish(v.array(azureResultSchema)) }))
const reverseSchema = v.nullable(v.object({ addresses: v.nullish(v.array(azureReverseEntrySchema)) }))

export function useAzureMapsApi(options: Options): AddressSearchProvider {
  const { baseUrl, countryCode, languageCode, subscriptionKey, logEvent } = options
  const { searchIndex, entityType } = options.autocompleteSettings

  /** `read` gives nothing when the answer holds no address. */
  async function ask<Data>(
    path: string,
    parameters: Record<string, string>,
    timeout: number,
    read: (body: unknown) => Data | undefined,
  ): Promise<AddressSearchResult<Data>> {
    // `parameters` is spread last, so a caller's entry would replace a common one of the same
    // name.
    const query = new URLSearchParams({
      'api-version': '1.0',
      'subscription-key': subscriptionKey,
      language: `${languageCode}-${countryCode}`,
      countrySet: countryCode,
      ...parameters,
    })
    try {
      const response = await fetchWithTimeout(`${baseUrl}${path}?${query.toString()}`, timeout)
      // A refusal by the service is reported to the caller but not logged; only what throws
      // reaches the logger.
      if (!response.ok) return searchProviderErrorResult
      // Reading happens inside the `try`, so a body that is not JSON or does not fit its schema
      // ends as a logged provider error too.
      const data = read(await response.json())
      // An empty array is truthy and so counts as a success with no entries; only undefined from
      // `read` becomes `noAddressFoundResult`.
      return data ? { hasError: false, data } : noAddressFoundResult
    } catch (error) {
      logEvent(AddressSearchErrorCodes.UnknownErrorCallingSearchProvider, error)
      return searchProviderErrorResult
    }
  }

  return {
    isLoaded: true,

    getPredictions: async (query) => {
      // Blank text is answered here with an empty success, which saves a request. The untrimmed
      // text is what gets sent otherwise.
      if (!query.trim()) return { hasError: false, data: [] }
      const parameters = {
        ...(searchIndex.length > 0 && { idxSet: searchIndex.join(',') }),
        ...(entityType.length > 0 && { entityType: entityType.join(',') }),
        typeahead: 'true',
        limit: String(PREDICTION_LIMIT),
        query,
      }
      return ask('/search/fuzzy/json', parameters, PREDICTION_TIMEOUT_MS, (body) => {
        // Duplicates are removed after the service has applied its limit, so five results with one
        // repeated leave four predictions.
        const results = removeDuplicateAzureResults(v.parse(fuzzySchema, body).results)
        return transformAzurePredictionsToAddressPredictions(results, countryCode, languageCode)
      })
    },

    getAddressByAddressLine: (query) =>
      ask('/search/address/json', { query }, LOOKUP_TIMEOUT_MS, (body) => {
        // Only the first result is used. An empty list gives undefined here, which `ask` turns
        // into nothing found.
        const best = v.parse(searchSchema, body)?.results?.[0]
        return best && transformAzureAddressDetailsToAddress(best, countryCode, languageCode)
      }),

    getAddressesByGeolocation: ({ latitude, longitude }) =>
      ask(
        '/search/address/reverse/json',
        { query: `${latitude},${longitude}` },
        LOOKUP_TIMEOUT_MS,
        (body) => {
          // A missing list leads to nothing found, while an empty one comes back as a success with
          // no addresses.
          const entries = v.parse(reverseSchema, body)?.addresses
          return entries?.map((entry) =>
            transformAzureAddressGeolocationResultToAddress(entry, countryCode, languageCode),
          )
        },
      ),
  }
}
