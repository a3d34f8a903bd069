import { readFileSync } from 'node:fs'
import path from 'node:path'
import { LICENCE_FILES } from '../../src/platform/shipped-files/licenceFiles'
import { ORIGINS } from '../origins'
import { respond, type Route } from './route'

/** A phone reads these from the app's package, which the browser build does not have. */
export const shippedFileRoutes: Route[] = Object.values(LICENCE_FILES).map((name) => ({
  origin: ORIGINS.services,
  path: `/shipped-files/${name}`,
  handle: () => respond(readFileSync(path.join(__dirname, '../../res/licences', name), 'utf8'), 'text/plain'),
}))
