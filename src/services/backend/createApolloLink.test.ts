/*
 * Tests the request chain from the outside: real queries go through the shared client to a sandbox
 * backend, and the tests look at what was sent, when, what was reported and how the request ended.
 * Fake timers drive the waits, so send times can be compared exactly. setUp installs a new sandbox
 * and chain for a test, while the client itself is shared by the whole file. Failures are compared
 * in the sorted form that toBackendFailure gives.
 */
import { gql } from '@apollo/client'
import { firstValueFrom } from 'rxjs'
import { logoutMutation, menuVarietyQuery, storeQuery } from '#/graphql/generated/documents'
import { settings } from '#/platform/settings'
import { setCustomerToken } from '#/services/customer/customerToken'
import { installErrorSink } from '#/services/errors/reportError'
import { closeFlagSession } from '#/services/flags/flagSession'
import { installSandbox } from '#test/installSandbox'
import { installApolloLink } from './apolloClient'
import { toBackendFailure } from './backendFailure'
import { createApolloLink } from './createApolloLink'
import { graphQLMutation, graphQLQuery } from './graphQLRequests'
import { reportAkamai, reportApolloRetry } from './linkReports'

/**
 * The version is a number here and is expected as the text '35' in the header.
 */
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

const STORE = { storeNo: 3001 }
const ONE_DAY_MS = 86_400_000

/**
 * Must run under the fake timers, since the send times are measured from its own reading of the
 * clock. The one report mock serves both as the error sink and for the chain's retry and cache
 * reports, so reported() lists them all in order.
 */
function setUp() {
  const sandbox = installSandbox()
  const report = jest.fn<void, [string, object]>()
  installErrorSink(() => ({ userID: null, appInsights: report, newRelic: jest.fn() }))
  const events = { onTokenRejected: jest.fn(), onUpdateRequired: jest.fn() }
  const { reportApolloRetryError } = reportApolloRetry(report)
  const { reportAkamaiCacheStatus } = reportAkamai(report)
  installApolloLink(createApolloLink(CONFIG, events, reportApolloRetryError, reportAkamaiCacheStatus))

  const startedAt = Date.now()
  const sent = () => sandbox.requests('/graphql')
  return {
    sandbox,
    sent,
    sentAt: () => sent().map(({ receivedAt }) => receivedAt - startedAt),
    // A set, so its size counts distinct ids: one means that all sends shared an id.
    correlationIds: () => new Set(sent().map(({ headers }) => headers['qor-correlationid'])),
    report,
    reported: () => report.mock.calls.map(([name]) => name),
    ...events,
  }
}

/**
 * Sends a request and runs the clock until nothing is pending. The catch is attached before the
 * timers run; a rejection during them would otherwise have no handler. A failure is returned as a
 * value, so tests compare it like an answer.
 */
async function outcomeOf(request = graphQLQuery(storeQuery, { variables: STORE })) {
  const outcome = firstValueFrom(request).catch(toBackendFailure)
  await jest.runAllTimersAsync()
  return outcome
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  // Flags set by a test must not carry over into the next one.
  closeFlagSession()
  jest.useRealTimers()
  jest.restoreAllMocks()
})

// First in the file: no chain may have been installed yet.
test('a request made before the chain exists waits for it', async () => {
  const request = graphQLQuery(storeQuery, { variables: STORE })
  // A minute is far more than the 15 seconds allowed to an attempt, so waiting for a chain does
  // not count as one.
  await jest.advanceTimersByTimeAsync(60_000)
  setUp()

  expect(await outcomeOf(request)).toMatchObject({ store: STORE })
})

test("requests carry the app's headers and a correlation id each; a guest's has no authorization", async () => {
  const { sent, correlationIds } = setUp()
  await Promise.all([outcomeOf(), outcomeOf()])

  expect(sent()[0]?.headers).toMatchObject({
    'qor-application': 'AndroidApp',
    'qor-application-version': '35',
    'qor-version': '1.0.0+1',
    'qor-language': 'fr',
    'qor-country': 'BE',
    'qor-sessionid': 'session-1',
    'qor-env': '',
  })
  expect(sent()[0]?.headers).not.toHaveProperty('authorization')
  // Two requests, two ids; the sends of a single request share theirs, as the failing server test
  // shows.
  expect(correlationIds().size).toBe(2)
})

test('holes are filled under aliases and in fragments, but only in fields that were asked for', async () => {
  const { sandbox } = setUp()
  const query = gql`
    query holes {
      found: deliverySearch(postCode: "1000") {
        storeNo
      }
      store(storeNo: 3001) {
        ...Zone
        geo {
          latitude
        }
      }
    }
    fragment Zone on Store {
      timeZone
    }
  `
  // The answer leaves out timeZone and gives null for the list. These become '' and [], while geo
  // stays null: no object is made up to hold the latitude that was asked for.
  sandbox.fail('holes', { data: { found: null, store: { __typename: 'Store', geo: null } } })

  expect(await outcomeOf(graphQLQuery(query, { variables: {} }))).toEqual({
    found: [],
    store: { __typename: 'Store', timeZone: '', geo: null },
  })
})

test('a token is sent until it expires, and is then rejected', async () => {
  const { sandbox, sent, onTokenRejected } = setUp()
  const token = sandbox.tokenFor('customer-mia')
  await setCustomerToken(token)
  await outcomeOf()
  // Moves the clock past the token's expiry, so the second request goes out without an
  // authorization header.
  jest.advanceTimersByTime(ONE_DAY_MS)
  await outcomeOf()

  expect(sent().map(({ headers }) => headers.authorization)).toEqual([`bearer ${token}`, undefined])
  expect(onTokenRejected).toHaveBeenCalledTimes(1)
})

test('a passing failure is reported, and the second send gives the answer', async () => {
  const { sandbox, sentAt, reported } = setUp()
  sandbox.drop('store', { times: 1 })

  expect(await outcomeOf()).toMatchObject({ store: STORE })
  // Both sends happen at 0 ms: the re-send comes at once, without the wait of a retry, and is not
  // reported as a retry.
  expect(sentAt()).toEqual([0, 0])
  expect(reported()).toEqual(['Flow.Error.Network'])
})

test('a failing server is tried five times, twice each, with doubling waits and one correlation id', async () => {
  const { sandbox, sentAt, correlationIds, reported } = setUp()
  // Left to itself, Apollo would overlook the status of an answer of this type.
  sandbox.fail('store', { status: 500, body: '{}', contentType: 'application/graphql-response+json' })

  expect(await outcomeOf()).toMatchObject({ kind: 'http', statusCode: 500 })
  // The waits are 300, 600, 1200 and 2400 ms, which add up to 300, 900, 2100 and 4500. Each time
  // appears twice for the immediate re-send.
  expect(sentAt()).toEqual([0, 0, 300, 300, 900, 900, 2100, 2100, 4500, 4500])
  expect(correlationIds().size).toBe(1)
  // One report for each of the five attempts, not for each of the ten sends; the four retries lie
  // between the attempts.
  expect(reported().filter((name) => name === 'Flow.Error.Network')).toHaveLength(5)
  expect(reported().filter((name) => name === 'Flow.Error.RetryAttempt')).toHaveLength(4)
})

test('a build without retries still sends once more', async () => {
  // Set before the chain is built in setUp, and put back by restoreAllMocks after the test.
  jest.replaceProperty(settings, 'APOLLO_RETRY_ENABLED', false)
  const { sandbox, sent, reported } = setUp()
  sandbox.drop('store')

  expect(await outcomeOf()).toMatchObject({ kind: 'no-answer' })
  // These two are the one attempt and its immediate re-send, which do not depend on the setting.
  expect(sent()).toHaveLength(2)
  expect(reported()).toEqual(['Flow.Error.Network'])
})

test('an attempt is abandoned after 15 seconds, and retried without a report of its own or a re-send', async () => {
  const { sandbox, sentAt, reported } = setUp()
  // The first answer is held and never released, so only the time limit can end that attempt.
  sandbox.hold('store', { times: 1 })

  expect(await outcomeOf()).toMatchObject({ store: STORE })
  // 15,000 ms until the attempt is given up, plus the first wait of 300. A single send at 0 shows
  // that a timeout gets no re-send.
  expect(sentAt()).toEqual([0, 15_300])
  expect(reported()).toEqual(['Flow.Error.RetryAttempt'])
})

test('the refusal of a token says nothing about the one of a sign-in since', async () => {
  const { sandbox, onTokenRejected } = setUp()
  await setCustomerToken(sandbox.tokenFor('customer-mia'))
  // The held answer is a 401 that arrives only on release, which leaves time to change the token
  // in between.
  const answer = sandbox.hold('store')
  sandbox.fail('store', { status: 401 })
  const request = firstValueFrom(graphQLQuery(storeQuery, { variables: STORE })).catch(toBackendFailure)
  // Lets the request go out with the first token. Without this step it could pick up the second
  // one, and the refusal would concern the current sign-in.
  await jest.advanceTimersByTimeAsync(0)
  await setCustomerToken(sandbox.tokenFor('customer-leo'))
  answer.release()

  expect(await request).toMatchObject({ statusCode: 401 })
  expect(onTokenRejected).not.toHaveBeenCalled()
})

const TOO_OLD = { error: 'Too old', code: 'APP_UPDATE_REQUIRED' }
const REFUSED = { error: 'Sign in first', code: 'UNAUTHENTICATED' }

// The columns are title, failure, kind, token rejections, update demands and report name. In the
// third row the status is 401, but the body's update code decides: the failure is sorted as
// 'graphql' and the token is kept.
test.each([
  ['a bare 401 rejects the token', { status: 401 }, 'http', 1, 0, 'Flow.Error.Network'],
  ["GraphQL's refusal rejects the token", REFUSED, 'graphql', 1, 0, 'Flow.Error.GraphQL'],
  ['a 401 for an old app leaves it', { status: 401, ...TOO_OLD }, 'graphql', 0, 1, 'Flow.Error.GraphQL'],
  ['an error in a good answer can demand an update', TOO_OLD, 'graphql', 0, 1, 'Flow.Error.GraphQL'],
])('%s; one re-send, no retry', async (_, failure, kind, rejections, updates, reportName) => {
  const { sandbox, sent, reported, onTokenRejected, onUpdateRequired } = setUp()
  sandbox.fail('store', failure)

  expect(await outcomeOf()).toMatchObject({ kind })
  // Both sends are refused, yet the handler and the report below are each expected at most once.
  expect(sent()).toHaveLength(2)
  expect(onTokenRejected).toHaveBeenCalledTimes(rejections)
  expect(onUpdateRequired).toHaveBeenCalledTimes(updates)
  expect(reported()).toEqual([reportName])
})

test('a query runs without a subscriber, and each of its errors is reported before the one re-send', async () => {
  const { sent, reported } = setUp()
  const twoMistakes = gql`
    query twoMistakes {
      anchovies
      pineapple
    }
  `
  // The returned observable is dropped on purpose: the query must start by itself.
  graphQLQuery(twoMistakes, { variables: {} })
  await jest.runAllTimersAsync()

  // One report for each unknown field. The re-send fails the same way and adds none, or there
  // would be four.
  expect(reported()).toEqual(['Flow.Error.GraphQL', 'Flow.Error.GraphQL'])
  expect(sent()).toHaveLength(2)
})

test('a refused address is reported without what the customer typed', async () => {
  const { report } = setUp()
  const distances = gql`
    query distances($input: StoresAlternativeDistanceRequest!) {
      storesAlternativeDistances(input: $input) {
        __typename
      }
    }
  `
  // The list in place of text makes the server's message quote the typed value. The semicolons
  // matter because such messages also put one between the quoted value and the reason, so cutting
  // at the first would leave part of the address in the report.
  const customerAddress = { streetName: 'Wattle; Street', streetNumber: ['12; Wattle'], entrance: null }
  graphQLQuery(distances, { variables: { input: { customerAddress } } })
  await jest.runAllTimersAsync()

  const reports = JSON.stringify(report.mock.calls)
  // The reasons must survive, so dropping the whole message would not pass.
  expect(reports).toContain('is not defined by type')
  expect(reports).toContain('cannot represent a non string value')
  expect(reports).not.toContain('Wattle')
})

test('a mutation waits for a subscriber, and then runs to its end without one', async () => {
  const { sandbox, sentAt, reported } = setUp()
  sandbox.delay('logout', 1000)
  sandbox.drop('logout', { times: 1 })
  const mutation = graphQLMutation(logoutMutation, { variables: {} })
  // Nothing is sent in these 100 ms, as no one has subscribed; the first send time below is
  // therefore 100.
  await jest.advanceTimersByTimeAsync(100)

  const subscription = mutation.subscribe()
  await jest.advanceTimersByTimeAsync(500)
  // At 600 ms the first send is still waiting for its delayed answer. That one is dropped at 1100,
  // and the re-send goes out even though the subscriber has left.
  subscription.unsubscribe()
  await jest.runAllTimersAsync()

  expect(sentAt()).toEqual([100, 1100])
  expect(reported()).toEqual(['Flow.Error.Network'])
})

test("the CDN's cache status is reported for the menu, while its flag is on, and for nothing else", async () => {
  const { sandbox, report } = setUp()
  sandbox.setFlags({ MenuLogCacheMetrics: true })
  graphQLQuery(menuVarietyQuery, { variables: { ...STORE, serviceMethod: 'Pickup' } })
  // Sends a store query as well and runs the clock for both. The exact list below has one entry,
  // so the store query adds no cache report.
  await outcomeOf()

  expect(report.mock.calls).toMatchObject([
    ['Akamai.Cache.Status', { child: 'Miss', parent: 'RefreshHit', graphOperationName: 'menu' }],
  ])
})
