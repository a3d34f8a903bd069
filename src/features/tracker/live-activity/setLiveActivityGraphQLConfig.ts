import { LiveActivityManager } from '#/platform/live-activity/sdk'
import type { LinkConfig } from '#/services/backend/createApolloLink'
import { getValidBearerToken } from '#/services/backend/getValidBearerToken'
import { identityHeaders } from '#/services/backend/links/headerMiddleware'

/** Tells the backend's logs that a request came from an activity. It grants nothing. */
const TEST_MARKER = 'live-activity'

/** Lets the activity ask the backend as the app does. */
export async function setLiveActivityGraphQLConfig({ url, ...identity }: LinkConfig) {
  try {
    const authorization = await getValidBearerToken()
    await LiveActivityManager.setGraphQLConfiguration({
      ...identityHeaders(identity),
      'qro-graph-url': url,
      'authorization-test': TEST_MARKER,
      ...(authorization && { authorization }),
    })
  } catch (error) {
    console.error('[LiveActivity] Error setting GraphQL config:', error)
  }
}
