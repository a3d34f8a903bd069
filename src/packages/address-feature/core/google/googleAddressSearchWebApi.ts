/*
 * Creates a client for Google's place and geocoding services, bound to one country and language.
 * Its methods choose a path, parameters, a schema and a reader, and hand them to one inner
 * function that sends the request, validates the answer and reads it. A failure anywhere in that
 * chain is logged and becomes one shared error result, so callers look at hasError instead of
 * catching. Finding nothing is a separate outcome and is not logged.
 */
import * as v from 'valibot'
import type { Address, GeoLocation } from '../address'
import { AddressSearchErrorCodes } from '../addressErrorCodes'
import {
  type AddressPrediction,
  type AddressSearchResult,
  noAddressFoundResult,
  type ProviderErrorLogger,
  searchProviderErrorResult,
} from '../addressSearchResult'
import { fetchWithTimeout } from '../fetchWithTimeout'
import { answeredStatusSchema } from './answeredStatusSchema'
import { type GeocoderResult, geocoderResultSchema, transformGeocoderResultToAddress } from './geocoderResult'

type Options = {
  /** The origin of Google's map web services. */
  baseUrl: string
  /**
   * When undefined, the request still goes out, but without a key parameter.
   */
  apiKey: string | undefined
  country: string
  language: string
  /**
   * Changes only what Google is asked for. Addresses are still built with `language`, because the
   * display formats compare it with plain codes: "zh-TW" would miss the Chinese format, which
   * expects "zh".
   */
  apiLanguageOverride?: string
  /**
   * Sent as it stands; when empty, the parameter is left out.
   */
  googlePlacesTypes: string
  logEvent: ProviderErrorLogger
}

const TIMEOUT_MS = 5000

/** How far around a hinted position an address line is looked for first: about a kilometre. */
const BIAS_DEGREES = 0.01

const predictionsSchema = v.object({
  status: answeredStatusSchema,
  predictions: v.array(
    v.object({
      place_id: v.string(),
      description: v.string(),
      structured_formatting: v.optional(
        v.object({ main_text: v.string(), secondary_text: v.optional(v.string()) }),
      ),
    }),
  ),
})
/**
 * The result is optional because an unknown place id is answered with a status alone, which then
 * reads as no address found.
 */
const detailsSchema = v.object({ status: answeredStatusSchema, result: v.optional(geocoderResultSchema) })
const geocodeSchema = v.object({ status: answeredStatusSchema, results: v.array(geocoderResultSchema) })

export function getGoogleTypesWithPipeSeparator(types: readonly string[]): string {
  return types.join('|')
}

/**
 * Gives the south-west corner and then the north-east one, the order Google expects. Latitude 1
 * and longitude 2 become "0.99,1.99|1.01,2.01".
 */
function boundsAround({ latitude, longitude }: GeoLocation): string {
  return [-BIAS_DEGREES, BIAS_DEGREES].map((offset) => `${latitude + offset},${longitude + offset}`).join('|')
}

export function googleAddressSearchWebApi(options: Options) {
  const { baseUrl, apiKey, country, language, apiLanguageOverride, googlePlacesTypes, logEvent } = options
  const components = `country:${country}`

  async function ask<Answer, Data>(
    path: string,
    parameters: Record<string, string | undefined>,
    schema: v.GenericSchema<unknown, Answer>,
    read: (answer: Answer) => AddressSearchResult<Data>,
  ): Promise<AddressSearchResult<Data>> {
    // Key and language come last, so no request can replace them with parameters of its own.
    const all = { ...parameters, key: apiKey, language: apiLanguageOverride ?? language }
    // Drops undefined and empty values. URLSearchParams would otherwise send the word "undefined"
    // as text.
    const query = new URLSearchParams(
      Object.entries(all).flatMap(([name, value]) => (value ? [[name, value]] : [])),
    )
    // Parsing and reading belong inside the try as well: a status outside the schema, a malformed
    // body or a failed conversion has to end as a provider error too.
    try {
      const response = await fetchWithTimeout(
        `${baseUrl}/maps/api/${path}/json?${query.toString()}`,
        TIMEOUT_MS,
      )
      // `fetch` resolves for statuses such as 404 and 500, so they have to be turned into errors
      // here.
      if (!response.ok) throw new Error(`The ${path} request failed with status ${response.status}`)
      return read(v.parse(schema, await response.json()))
    } catch (error) {
      logEvent(AddressSearchErrorCodes.UnknownErrorCallingSearchProvider, error)
      return searchProviderErrorResult
    }
  }

  const toAddress = (result: GeocoderResult) => transformGeocoderResultToAddress(result, country, language)

  const found = (result: GeocoderResult | undefined): AddressSearchResult<Address> =>
    result ? { hasError: false, data: toAddress(result) } : noAddressFoundResult

  return {
    getPredictions: async (input: string): Promise<AddressSearchResult<AddressPrediction[]>> => {
      // Blank input gets an empty list without a request.
      if (!input.trim()) return { hasError: false, data: [] }
      return ask(
        'place/autocomplete',
        { components, input, types: googlePlacesTypes },
        predictionsSchema,
        (answer) => ({
          hasError: false,
          data: answer.predictions.map(({ place_id, description, structured_formatting: lines }) => ({
            addressId: place_id,
            title: lines?.main_text ?? description,
            subtitle: lines?.secondary_text ?? '',
            provider: 'Google',
          })),
        }),
      )
    },

    getAddressByAddressId: (addressId: string) =>
      ask('place/details', { place_id: addressId }, detailsSchema, ({ result }) => found(result)),

    // The bounds only favour results near the hint, while the components restrict them to the
    // country. Without a hint the bounds are undefined and drop out of the query. Only the first
    // result is used.
    getAddressByAddressLine: (address: string, near?: GeoLocation) =>
      ask(
        'geocode',
        { address, components, bounds: near && boundsAround(near) },
        geocodeSchema,
        ({ results }) => found(results[0]),
      ),

    // Unlike the search by line, finding nothing is a success with an empty list here, not the
    // no-address result.
    getAddressesByGeolocation: ({ latitude, longitude }: GeoLocation) =>
      ask<v.InferOutput<typeof geocodeSchema>, Address[]>(
        'geocode',
        { latlng: `${latitude},${longitude}` },
        geocodeSchema,
        ({ results }) => ({
          hasError: false,
          // A plus code is a grid square that always lies on the pin, but nobody can deliver to it.
          data: results.filter(({ types }) => !types.includes('plus_code')).map(toAddress),
        }),
      ),
  }
}
