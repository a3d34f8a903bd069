import { ORIGINS } from '../origins'
import { SCRIPTS } from '../site/page'
import { respond, type Route } from './route'

/** A page brings its code along, so all that it learns here is whether it may run. */
export const scriptRoutes: Route[] = [
  { origin: ORIGINS.site, path: new RegExp(`^${SCRIPTS}/`), handle: () => respond('', 'text/javascript') },
]
