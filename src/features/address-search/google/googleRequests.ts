/*
 * Sends the requests for predictions, place details and geocoding to Google's web services and
 * checks each answer against a schema. The exported functions just name their parameters and pick
 * a URL and a schema; ask builds the query, fetches and parses. Failures reach the caller as
 * rejections, so callers decide what a missing answer means.
 */
import * as v from 'valibot'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { answeredStatusSchema } from '#/packages/address-feature/core/google/answeredStatusSchema'
import { geocoderResultSchema } from '#/packages/address-feature/core/google/geocoderResult'
import { settings } from '#/platform/settings'

/**
 * Each URL ends in a question mark because ask appends the query directly.
 */
const GOOGLE_AUTOCOMPLETE_URL = `${settings.GOOGLE_MAPS_URL}/maps/api/place/autocomplete/json?`
const GOOGLE_DETAILS_URL = `${settings.GOOGLE_MAPS_URL}/maps/api/place/details/json?`
const GOOGLE_GEOCODE_URL = `${settings.GOOGLE_MAPS_URL}/maps/api/geocode/json?`

/**
 * The loose objects keep fields that are not listed, and those travel on in a line's
 * additionalData. A plain object schema would drop them.
 */
const predictionsSchema = v.object({
  status: answeredStatusSchema,
  predictions: v.array(
    v.looseObject({
      place_id: v.string(),
      description: v.string(),
      structured_formatting: v.looseObject({ main_text: v.string(), secondary_text: v.optional(v.string()) }),
    }),
  ),
})
/**
 * The result is optional, so an answer for an unknown place parses without one and can be told
 * apart from a failed request.
 */
const detailsSchema = v.object({ result: v.optional(geocoderResultSchema) })
const geocodeSchema = v.object({ results: v.optional(v.array(geocoderResultSchema)) })

export type PredictionsAnswer = v.InferOutput<typeof predictionsSchema>
export type GeocodeAnswer = v.InferOutput<typeof geocodeSchema>

type Caller = { apiKey: string; language: string }
type MarketCaller = Caller & { country: string }

/** Rejects when no answer comes or its body cannot be read. */
async function ask<Answer>(
  url: string,
  parameters: Record<string, string | undefined>,
  schema: v.GenericSchema<unknown, Answer>,
  init?: RequestInit,
): Promise<Answer> {
  // Undefined values are left out instead of being sent as the text "undefined". Sorting makes the
  // query independent of the order in which callers list their parameters: components, input, key,
  // language, types.
  const query = Object.entries(parameters)
    .flatMap(([name, value]) => (value === undefined ? [] : `${name}=${encodeURIComponent(value)}`))
    .sort()
    .join('&')
  const response = await fetch(url + query, init)
  // Parsing throws on a body of the wrong shape, which rejects the promise just as a network
  // failure does.
  return v.parse(schema, await response.json())
}

export function fetchGooglePredictions(
  { apiKey, language, country, input, types }: MarketCaller & { input: string; types?: string },
  signal: AbortSignal,
) {
  // The country restricts the predictions, and its colon is encoded on the way: country:AU is sent
  // as country%3AAU.
  const parameters = { key: apiKey, language, types, components: `country:${country}`, input }
  return ask(GOOGLE_AUTOCOMPLETE_URL, parameters, predictionsSchema, { method: 'POST', signal })
}

export function fetchGooglePlaceDetails({ apiKey, language, placeId }: Caller & { placeId: string }) {
  return ask(GOOGLE_DETAILS_URL, { key: apiKey, language, place_id: placeId }, detailsSchema)
}

export function fetchGoogleReverseGeocode(request: MarketCaller & { geoLocation: GeoLocation }) {
  const { apiKey, language, country, geoLocation } = request
  // Latitude comes first; the comma between the two is percent-encoded by ask.
  const latlng = `${geoLocation.latitude},${geoLocation.longitude}`
  return ask(GOOGLE_GEOCODE_URL, { key: apiKey, language, latlng, country }, geocodeSchema)
}

export function fetchGoogleReverseAddressSearch(request: MarketCaller & { address: string }) {
  const { apiKey, language, country, address } = request
  return ask(GOOGLE_GEOCODE_URL, { key: apiKey, language, address, country }, geocodeSchema)
}
