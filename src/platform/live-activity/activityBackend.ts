/*
 * Sends the activity's GraphQL requests as plain `fetch` posts, apart from any client the app has.
 * The address is taken out of the configured headers, and the rest go along with each request. A
 * query's answer is checked against a schema before its status is handed on.
 */
import * as v from 'valibot'

const ORDER_STATUS = 'query liveActivityStatus($id: String!) { order(id: $id) { status { status } } }'
const REGISTER_TOKEN = `mutation registerLiveActivityToken($orderId: String!, $token: String!, $startsActivity: Boolean!) {
  registerLiveActivityToken(orderId: $orderId, token: $token, startsActivity: $startsActivity)
}`

const statusAnswer = v.object({
  data: v.object({ order: v.object({ status: v.object({ status: v.string() }) }) }),
})

/** The activity's own line to the backend. It outlives every screen, and fails silently. */
export function activityBackend({ 'qro-graph-url': url, ...headers }: Record<string, string>) {
  async function send(query: string, variables: object): Promise<unknown> {
    // With an empty configuration there is no address, so callers get undefined and nothing is
    // sent.
    if (!url) return undefined
    const request = {
      method: 'POST',
      headers: { ...headers, 'content-type': 'application/json' },
      body: JSON.stringify({ query, variables }),
    }
    return fetch(url, request)
      .then((response): Promise<unknown> => response.json())
      .catch(() => undefined)
  }

  return {
    language: headers['qor-language'],
    async orderStatus(id: string) {
      const answer = await send(ORDER_STATUS, { id })
      // An answer of another shape, such as one with errors and no order, counts as an unknown
      // status.
      return v.is(statusAnswer, answer) ? answer.data.order.status.status : undefined
    },
    registerToken: (orderId: string, token: string, startsActivity: boolean) =>
      send(REGISTER_TOKEN, { orderId, token, startsActivity }),
  }
}
