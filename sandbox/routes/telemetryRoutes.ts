import { z } from 'zod'
import { ORIGINS } from '../origins'
import { json, type Route } from './route'

const telemetryEvent = z.object({
  service: z.string(),
  name: z.string(),
  properties: z.record(z.string(), z.unknown()).default({}),
})

export const telemetryRoutes: Route[] = [
  {
    origin: ORIGINS.services,
    method: 'POST',
    path: '/telemetry',
    handle({ body }, state) {
      state.telemetry.push(telemetryEvent.parse(JSON.parse(body)))
      return json({})
    },
  },
  {
    origin: ORIGINS.services,
    path: /^\/marketing(?:\/.*)?$/,
    handle({ url }, state) {
      state.marketingEvents.push(Object.fromEntries(url.searchParams))
      return json({})
    },
  },
]
