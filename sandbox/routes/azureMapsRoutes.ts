import type { Street } from '../data/streets'
import { AZURE_CONTROL_SCRIPT, AZURE_CONTROL_STYLES } from '../maps/azureMapControl'
import { kindsOfIndexes, toReverseEntry, toSearchResults } from '../maps/azurePlaces'
import { placesAt, readPosition, searchPlaces } from '../maps/places'
import { ORIGINS } from '../origins'
import { json, respond, type Route } from './route'

type Parameters = Partial<Record<string, string>>

const CONTROL_PATH = '/azure/sdk/javascript/mapcontrol/3/atlas.min'
const REFUSAL = { error: { code: '401 Unauthorized', message: 'No subscription key was given.' } }

const service = (path: string, answer: (parameters: Parameters, streets: Street[]) => object): Route => ({
  origin: ORIGINS.services,
  path: `/azure/search/${path}/json`,
  handle({ url }, state) {
    const parameters: Parameters = Object.fromEntries(url.searchParams)
    return parameters['subscription-key'] ? json(answer(parameters, state.data.streets)) : json(REFUSAL, 401)
  },
})

function search({ query = '', countrySet, idxSet = '', limit = '10' }: Parameters, streets: Street[]) {
  const results = searchPlaces(streets, query, countrySet, kindsOfIndexes(idxSet))
    .flatMap(toSearchResults)
    .slice(0, Number(limit))
  return { summary: { query, numResults: results.length }, results }
}

export const azureMapsRoutes: Route[] = [
  service('fuzzy', search),
  service('address', search),
  service('address/reverse', ({ query = '' }, streets) => {
    const addresses = placesAt(streets, readPosition(query)).slice(0, 1).map(toReverseEntry)
    return { summary: { numResults: addresses.length }, addresses }
  }),
  {
    origin: ORIGINS.services,
    path: `${CONTROL_PATH}.js`,
    handle: () => respond(AZURE_CONTROL_SCRIPT, 'text/javascript'),
  },
  {
    origin: ORIGINS.services,
    path: `${CONTROL_PATH}.css`,
    handle: () => respond(AZURE_CONTROL_STYLES, 'text/css'),
  },
]
