import type { Street } from '../data/streets'
import { kindsOfTypes, toGeocoderResult, toPrediction } from '../maps/googlePlaces'
import { placeById, placesAt, readPosition, searchPlaces } from '../maps/places'
import { ORIGINS } from '../origins'
import { json, respond, type Route } from './route'

type Parameters = Partial<Record<string, string>>

const REFUSAL = {
  status: 'REQUEST_DENIED',
  error_message: 'You must use an API key to authenticate each request.',
  predictions: [],
  results: [],
}

/** Like the real services, these report every outcome in a 200 response. */
const service = (path: string, answer: (parameters: Parameters, streets: Street[]) => object): Route => ({
  origin: ORIGINS.services,
  path: `/google/maps/api/${path}/json`,
  handle({ url }, state) {
    const parameters: Parameters = Object.fromEntries(url.searchParams)
    return json(parameters.key ? answer(parameters, state.data.streets) : REFUSAL)
  },
})

const listed = (name: string, list: object[]) => ({
  [name]: list,
  status: list.length > 0 ? 'OK' : 'ZERO_RESULTS',
})

const marketOf = ({ components, country }: Parameters) => components?.replace('country:', '') ?? country

const autocomplete = service('place/autocomplete', (parameters, streets) => {
  const { input = '', types = '' } = parameters
  const places = searchPlaces(streets, input, marketOf(parameters), kindsOfTypes(types))
  return listed('predictions', places.map(toPrediction))
})

export const googleMapsRoutes: Route[] = [
  autocomplete,
  { ...autocomplete, method: 'POST' },
  service('place/details', ({ place_id: id = '' }, streets) => {
    const place = placeById(streets, id)
    return place ? { result: toGeocoderResult(place), status: 'OK' } : { status: 'NOT_FOUND' }
  }),
  service('geocode', (parameters, streets) => {
    const { latlng, address = '' } = parameters
    const places = latlng
      ? placesAt(streets, readPosition(latlng))
      : searchPlaces(streets, address, marketOf(parameters))
    return listed('results', places.map(toGeocoderResult))
  }),
  {
    origin: ORIGINS.services,
    path: '/google/maps/api/js',
    handle: () => respond('window.google = { maps: {} }', 'text/javascript'),
  },
]
