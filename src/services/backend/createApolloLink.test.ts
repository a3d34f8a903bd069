import { gql, type TypedDocumentNode } from '@apollo/client'
import { firstValueFrom } from 'rxjs'
import { settings } from '#/platform/settings'
import { getCustomerToken, setCustomerToken } from '#/services/customer/customerToken'
import { installErrorSink } from '#/services/errors/reportError'
import { customerTokenExpiringIn } from '#test/customerTokenExpiringIn'
import { installApolloLink } from './apolloClient'
import { toBackendFailure } from './backendFailure'
import { createApolloLink } from './createApolloLink'
import { graphQLMutation, graphQLQuery } from './graphQLRequests'
import { reportAkamai, reportApolloRetry } from './linkReports'

const CONFIG = {
  url: 'http://localhost:4100/graphql/BE',
  application: 'AndroidApp',
  applicationVersion: 35,
  version: '1.0.0+1',
  language: 'fr',
  countryCode: 'BE',
  sessionID: 'session-1',
  environment: '',
}

type Probe = TypedDocumentNode<{ __typename: string }, Record<string, never>>
const QUERY: Probe = gql`
  query menu {
    __typename
  }
`
const MUTATION: Probe = gql`
  mutation touch {
    __typename
  }
`

/** What the network does to one request. The last of a list repeats. */
type Exchange =
  { status?: number; body?: object; headers?: Record<string, string> } | 'unreachable' | 'silent'

const DATA = { data: { __typename: 'Query' } }
const ERRORS = {
  errors: [{ message: 'Too old', extensions: { code: 'APP_UPDATE_REQUIRED' } }, { message: 'No' }],
}

function setUp(...exchanges: Exchange[]) {
  const sent: { at: number; headers: Record<string, string>; signal?: AbortSignal | null }[] = []
  const startedAt = Date.now()
  globalThis.fetch = async (url, request) => {
    if (url !== CONFIG.url) return new Response('{"MenuLogCacheMetrics":true}')
    const exchange = exchanges[sent.length] ?? exchanges.at(-1) ?? {}
    const headers = Object.fromEntries(new Headers(request?.headers))
    sent.push({ at: Date.now() - startedAt, headers, signal: request?.signal })

    if (exchange === 'unreachable') throw new TypeError('Network request failed')
    if (exchange === 'silent') return new Promise(() => undefined)
    return new Response(JSON.stringify(exchange.body ?? DATA), {
      status: exchange.status,
      headers: { 'content-type': 'application/graphql-response+json', ...exchange.headers },
    })
  }

  const report = jest.fn<void, [string, object]>()
  installErrorSink(() => ({ userID: null, appInsights: report, newRelic: jest.fn() }))
  const events = { onTokenRejected: jest.fn(), onUpdateRequired: jest.fn() }
  const { reportApolloRetryError } = reportApolloRetry(report)
  const { reportAkamaiCacheStatus } = reportAkamai(report)
  installApolloLink(createApolloLink(CONFIG, events, reportApolloRetryError, reportAkamaiCacheStatus))

  return { sent, report, reported: () => report.mock.calls.map(([name]) => name), ...events }
}

async function ask() {
  const outcome = firstValueFrom(graphQLQuery(QUERY, { variables: {} })).catch(toBackendFailure)
  await jest.runAllTimersAsync()
  return outcome
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

// First in the file: no chain may have been installed yet.
test('a request made before the chain exists waits for it', async () => {
  const answer = firstValueFrom(graphQLQuery(QUERY, { variables: {} }))
  await jest.advanceTimersByTimeAsync(60_000)
  setUp()
  await jest.runAllTimersAsync()

  expect(await answer).toEqual(DATA.data)
})

test("requests carry the app's headers and a correlation id each; a guest's has no authorization", async () => {
  const { sent } = setUp()
  await Promise.all([ask(), ask()])

  expect(sent[0]?.headers).toMatchObject({
    'qor-application': 'AndroidApp',
    'qor-application-version': '35',
    'qor-version': '1.0.0+1',
    'qor-language': 'fr',
    'qor-country': 'BE',
    'qor-sessionid': 'session-1',
    'qor-env': '',
  })
  expect(sent[0]?.headers).not.toHaveProperty('authorization')
  expect(new Set(sent.map(({ headers }) => headers['qor-correlationid'])).size).toBe(2)
})

test('a token is sent until it expires, and is then deleted', async () => {
  const { sent } = setUp()
  const token = customerTokenExpiringIn(60)
  await setCustomerToken(token)
  await ask()
  jest.advanceTimersByTime(61_000)
  await ask()

  expect(sent.map(({ headers }) => headers.authorization)).toEqual([`bearer ${token}`, undefined])
  expect(await getCustomerToken()).toBeNull()
})

test('a failing server is tried five times, twice each, with doubling waits and one correlation id', async () => {
  const { sent, reported } = setUp({ status: 500, body: {} })

  expect(await ask()).toMatchObject({ kind: 'http', statusCode: 500 })
  expect(sent.map(({ at }) => at)).toEqual([0, 0, 300, 300, 900, 900, 2100, 2100, 4500, 4500])
  expect(new Set(sent.map(({ headers }) => headers['qor-correlationid'])).size).toBe(1)
  expect(reported().filter((name) => name === 'Flow.Error.Network')).toHaveLength(5)
  expect(reported().filter((name) => name === 'Flow.Error.RetryAttempt')).toHaveLength(4)
})

test('a build without retries still sends once more', async () => {
  jest.replaceProperty(settings, 'APOLLO_RETRY_ENABLED', false)
  const { sent, reported } = setUp('unreachable')

  expect(await ask()).toMatchObject({ kind: 'no-answer' })
  expect(sent).toHaveLength(2)
  expect(reported()).toEqual(['Flow.Error.Network'])
})

test('an attempt is abandoned after 15 seconds, and retried without a report of its own or a re-send', async () => {
  const { sent, reported } = setUp('silent', {})

  expect(await ask()).toEqual(DATA.data)
  expect(sent.map(({ at }) => at)).toEqual([0, 15_300])
  expect(reported()).toEqual(['Flow.Error.RetryAttempt'])
})

test.each([
  ['a bare 401 rejects the token', { status: 401, body: {} }, 'http', 1, 0, ['Flow.Error.Network']],
  [
    'a 401 with errors leaves the token',
    { status: 401, body: ERRORS },
    'graphql',
    0,
    1,
    ['Flow.Error.GraphQL', 'Flow.Error.GraphQL'],
  ],
  [
    'errors in a good answer are each reported',
    { body: ERRORS },
    'graphql',
    0,
    1,
    ['Flow.Error.GraphQL', 'Flow.Error.GraphQL'],
  ],
])('%s; one re-send, no retry', async (_, exchange, kind, rejections, updates, reports) => {
  const { sent, reported, onTokenRejected, onUpdateRequired } = setUp(exchange)

  expect(await ask()).toMatchObject({ kind })
  expect(sent).toHaveLength(2)
  expect(onTokenRejected).toHaveBeenCalledTimes(rejections)
  expect(onUpdateRequired).toHaveBeenCalledTimes(updates)
  expect(reported()).toEqual(reports)
})

test('a query runs without a subscriber, a mutation only with one, and unsubscribing aborts neither', async () => {
  const { sent } = setUp('silent')
  graphQLQuery(QUERY, { variables: {} })
  const mutation = graphQLMutation(MUTATION, { variables: {} })
  await jest.advanceTimersByTimeAsync(1)
  expect(sent).toHaveLength(1)

  mutation.subscribe().unsubscribe()
  await jest.advanceTimersByTimeAsync(1)
  expect(sent.map(({ signal }) => signal?.aborted)).toEqual([false, false])
  jest.clearAllTimers()
})

test("the CDN's cache status is reported for the menu, while its flag is on, and for nothing else", async () => {
  const { report } = setUp({ headers: { 'Akamai-Cache-Status': 'Miss from child, RefreshHit From Parent ' } })
  graphQLMutation(MUTATION, { variables: {} }).subscribe()
  await ask()

  expect(report.mock.calls).toMatchObject([
    ['Akamai.Cache.Status', { child: 'Miss', parent: 'RefreshHit', graphOperationName: 'menu' }],
  ])
})
