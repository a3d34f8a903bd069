/*
 * Reads the version from the state on each request, so a change shows at once.
 */
import { ORIGINS } from '../origins'
import { json, type Route } from './route'

export const storeVersionRoutes: Route[] = [
  {
    origin: ORIGINS.services,
    path: '/store-version',
    handle: (_request, state) => json({ version: state.storeVersion }),
  },
]
