/*
 * Checks what each sender hands to its SDK, with Jest functions in place of the clients, and what
 * the Firebase and Taguchi helpers build. The shared records below go through both App Insights
 * and New Relic, which treat the same input differently.
 */
import { createHash } from 'node:crypto'
import { analyticsService } from '#/platform/analytics/sdk'
import { analytics } from './analytics'
import { getAnalyticsCommonParams, getUserProperties } from './analyticsParams'
import { appInsightsEvent } from './appInsightsEvent'
import { newRelicEvent } from './newRelicEvent'
import { taguchiAddress } from './taguchiAddress'

/**
 * Returns the unfinished hash, since one test reads it as base64 and another as hex.
 */
const sha256 = (text: string) => createHash('sha256').update(text)
const COMMON = { 'Order ID': 'o1', CountryCode: 'AU' }
/**
 * CountryCode also occurs in COMMON, which shows whose value wins. Note, Count and Missing show
 * which blank-looking values each sender keeps.
 */
const PROPERTIES = { 'Voucher Code': 'X', CountryCode: 'NZ', Note: '', Count: 0, Missing: null }

afterEach(() => jest.restoreAllMocks())

test('App Insights gets keys and empty values as they are', async () => {
  const trackEvent = jest.fn()
  // The common params are a promise here and a plain object in the New Relic test, so two forms of
  // the source are covered.
  await appInsightsEvent({ trackEvent }, Promise.resolve(COMMON)).sendAppInsights('Flow.Test', PROPERTIES)
  expect(trackEvent).toHaveBeenCalledWith('UBO.MOBILE.Flow.Test', { 'Order ID': 'o1', ...PROPERTIES })
})

test('New Relic gets neither blanks in keys nor empty values, and an error for an error report', async () => {
  const client = { recordMetric: jest.fn(), error: jest.fn() }
  const { sendNewRelic } = newRelicEvent(client, COMMON)

  await sendNewRelic('Flow.Test', PROPERTIES)
  // The strict comparison also rejects keys that are present but undefined, so Note and Missing
  // must be gone altogether, while Count stays although it is 0.
  expect(client.recordMetric.mock.calls).toStrictEqual([
    [
      'UBO_Mobile',
      { EventName: 'UBO.MOBILE.Flow.Test', Order_ID: 'o1', CountryCode: 'NZ', Voucher_Code: 'X', Count: 0 },
    ],
  ])

  // Without a message in the properties, the cause falls back to operationName.
  await sendNewRelic('Flow.Error.Network', { operationName: 'menu' })
  expect(client.error.mock.calls).toMatchObject([[{ message: 'Flow.Error.Network', cause: 'menu' }]])
})

test('a failing SDK does not fail the one who reports', async () => {
  const fail = () => {
    throw new Error('SDK failure')
  }
  jest.spyOn(analyticsService, 'logEvent').mockImplementation(fail)

  // Each sender must resolve to its usual quiet result: App Insights to an empty object, the other
  // two to undefined.
  await expect(
    Promise.all([
      analytics().sendAnalytics('test'),
      appInsightsEvent({ trackEvent: fail }).sendAppInsights('Test'),
      newRelicEvent({ recordMetric: fail, error: fail }).sendNewRelic('Test'),
    ]),
  ).resolves.toEqual([undefined, {}, undefined])
})

// A total of 0 is still a value and must be carried, 10.5 rounds up to 11, and null leaves out
// both keys.
test.each([
  [0, { cart_value: 0, cart_value_integer: 0 }],
  [10.5, { cart_value: 10.5, cart_value_integer: 11 }],
  [null, {}],
])('Firebase events of a basket of %s carry %j', (total, values) => {
  expect(getAnalyticsCommonParams({ total }, {}, 's1', undefined)).toStrictEqual({
    service_method_timing: 'ASAP',
    user_timezone: expect.stringMatching(/^0[78]$/) as unknown,
    ubo_session_id: 's1',
    ...values,
  })
})

test('Firebase learns only the digest of an e-mail address', () => {
  const customerDetailsData = { emailAddress: 'zoë@example.com', mobileNumber: '' }
  expect(
    getUserProperties('AU', { environment: 'DEV', deviceId: 'd1' }, 's1', { customerDetailsData }),
  ).toMatchObject({
    hashed_email: sha256('zoë@example.com').digest('base64'),
    hashed_phone: '',
  })
})

test('a marketing event is strictly encoded, and needs a tracking host', () => {
  // The event name passed as an argument replaces "other" but keeps its first place in the JSON,
  // as the expected query shows.
  const data = { eventName: 'other', name: "Mum's (large)" }
  const query = [
    'data=%7B%22eventName%22%3A%22purchase%22%2C%22name%22%3A%22Mum%27s%20%28large%29%22%7D',
    `email_hash=${sha256('a@example.com').digest('hex')}`,
    'event=p',
    'organization_id=5',
  ]
  expect(taguchiAddress('BE', 'a@example.com', 'purchase', data)?.split('/t/?')[1]).toBe(query.join('&'))
  // An event name without a type still gets an address, only without the event parameter.
  expect(taguchiAddress('BE', '', 'unlisted', {})).not.toContain('event=')
  expect(taguchiAddress('LU', '', 'purchase', {})).toBeUndefined()
})
