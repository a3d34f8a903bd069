/*
 * Collects what the app reports, so that it can be read back from the shared state: telemetry from
 * JSON bodies, marketing events from query strings.
 */
import * as v from 'valibot'
import { ORIGINS } from '../origins'
import { json, type Route } from './route'

const telemetryEvent = v.object({
  service: v.string(),
  name: v.string(),
  properties: v.optional(v.record(v.string(), v.unknown()), {}),
})

export const telemetryRoutes: Route[] = [
  {
    origin: ORIGINS.services,
    method: 'POST',
    path: '/telemetry',
    handle({ body }, state) {
      // Parsing throws before the push, so a malformed event is not recorded.
      state.telemetry.push(v.parse(telemetryEvent, JSON.parse(body)))
      return json({})
    },
  },
  {
    origin: ORIGINS.services,
    path: /^\/marketing(?:\/.*)?$/,
    handle({ url }, state) {
      // If a parameter is repeated, its last value wins.
      state.marketingEvents.push(Object.fromEntries(url.searchParams))
      return json({})
    },
  },
]
