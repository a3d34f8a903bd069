import * as v from 'valibot'
import { LOOK_ALIKE_ORIGIN, ORIGINS } from '../origins'
import type { ReceivedRequest, SandboxState } from '../state'
import { accountRoutes } from './accountRoutes'
import { azureMapsRoutes } from './azureMapsRoutes'
import { checkoutRoutes } from './checkoutRoutes'
import { flagRoutes } from './flagRoutes'
import { googleMapsRoutes } from './googleMapsRoutes'
import { graphqlRoutes } from './graphqlRoutes'
import { identityRoutes } from './identityRoutes'
import { menuRoutes } from './menuRoutes'
import { nutritionRoutes } from './nutritionRoutes'
import { outageRoutes } from './outageRoutes'
import { outsideRoutes } from './outsideRoutes'
import { pictureRoutes } from './pictureRoutes'
import { json, notFound, type Route } from './route'
import { scriptRoutes } from './scriptRoutes'
import { shippedFileRoutes } from './shippedFileRoutes'
import { storeVersionRoutes } from './storeVersionRoutes'
import { telemetryRoutes } from './telemetryRoutes'
import { translationRoutes } from './translationRoutes'

const ROUTES: Route[] = [
  ...graphqlRoutes,
  ...translationRoutes,
  ...flagRoutes,
  ...storeVersionRoutes,
  ...telemetryRoutes,
  ...googleMapsRoutes,
  ...azureMapsRoutes,
  ...checkoutRoutes,
  ...menuRoutes,
  ...nutritionRoutes,
  ...outageRoutes,
  ...accountRoutes,
  ...identityRoutes,
  ...shippedFileRoutes,
  ...outsideRoutes,
  ...pictureRoutes,
  ...scriptRoutes,
]

function preflight({ headers }: ReceivedRequest): Response {
  return new Response(null, {
    status: 204,
    headers: {
      'access-control-allow-methods': '*',
      'access-control-allow-headers': headers['access-control-request-headers'] ?? '*',
      'access-control-max-age': '600',
    },
  })
}

function matchPath({ path }: Route, pathname: string): string[] | undefined {
  if (typeof path === 'string') return path === pathname ? [] : undefined
  return path.exec(pathname)?.slice(1)
}

export async function dispatch(request: ReceivedRequest, state: SandboxState): Promise<Response> {
  const url = new URL(request.url)
  if (![...Object.values(ORIGINS), LOOK_ALIKE_ORIGIN].includes(url.origin)) {
    throw new TypeError(`Network request failed: ${url.origin} is not part of the sandbox`)
  }
  if (request.method === 'OPTIONS') return preflight(request)

  // The app joins some picture addresses with a slash too many, which web servers forgive.
  const pathname = url.pathname.replace(/\/{2,}/g, '/')
  const method = request.method === 'HEAD' ? 'GET' : request.method
  for (const route of ROUTES) {
    const params = matchPath(route, pathname)
    if (!params || route.origin !== url.origin || (route.method ?? 'GET') !== method) continue
    try {
      return await route.handle({ ...request, url, params }, state)
    } catch (error) {
      const isMalformed = v.isValiError(error) || error instanceof SyntaxError
      return json({ errors: [{ message: String(error) }] }, isMalformed ? 400 : 500)
    }
  }
  return notFound()
}
