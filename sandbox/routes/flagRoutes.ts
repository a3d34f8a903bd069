import { ORIGINS } from '../origins'
import { json, type Route } from './route'

export const flagRoutes: Route[] = [
  { origin: ORIGINS.services, path: '/flags', handle: (_request, state) => json(state.flags) },
]
