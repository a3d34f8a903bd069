/*
 * Renders a small screen inside the app and works it through its buttons, as a customer would.
 * Each test starts in a market, usually goes online, answers the consent banner where there is
 * one, and then looks at which services the sandbox heard from. Consent, telemetry and store are
 * shared by the whole app, so the tests check the chain from the banner to the senders and not one
 * module.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Button, Text } from 'react-native'
import { analyticsService } from '#/platform/analytics/sdk'
import { consentManager } from '#/platform/consent/sdk'
import { engagementService } from '#/platform/engagement/sdk'
import { newRelicAgent } from '#/platform/new-relic/sdk'
import { system } from '#/platform/system'
import { reportError } from '#/services/errors/reportError'
import { useConfig } from '#/services/market/ConfigContext'
import { rootActions } from '#/state/rootActions'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { useReportInteract } from '../reports/useReportInteract'
import { getClient } from '../senders/appInsightsEvent'
import { useAnalyticsSetup } from '../senders/useAnalyticsSetup'
import { useOneTrust } from './ConsentContext'

/**
 * `services()` filters this list, so its result keeps this order, whatever order the events came
 * in.
 */
const GATED_SERVICES = ['app-insights', 'facebook', 'firebase', 'firebase-performance', 'new-relic', 'swrve']

function Subject() {
  useAnalyticsSetup()
  const { consents, isLoading } = useOneTrust()
  const { reportScreenView } = useReportInteract()
  const { changeCountry } = useConfig()
  // Refused categories become empty arrays, which `flatMap` drops. With nothing granted the text
  // is just 'Granted:'.
  const granted = Object.entries(consents).flatMap(([name, isGranted]) => (isGranted ? name : []))
  return (
    <>
      <Text>{isLoading ? 'Loading' : `Granted: ${granted.join(' ')}`}</Text>
      <Button title="Report" onPress={() => void reportScreenView('home', 'home-scene')} />
      <Button title="Move to France" onPress={() => changeCountry('FR')} />
    </>
  )
}

async function start(market: string) {
  const app = await renderInApp(<Subject />, { market })
  return {
    ...app,
    // The app starts offline, and the consent provider does nothing until this is dispatched.
    goOnline: () => act(() => void app.store.dispatch(rootActions.setHasInternetConnected(true))),
    services: () =>
      GATED_SERVICES.filter((name) => app.sandbox.events().some(({ service }) => service === name)),
  }
}

/** Lets every send that is under way reach the sandbox. */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)))

/**
 * `findByRole` waits for the button, since the banner comes up some time after going online.
 */
async function press(name: string | RegExp) {
  fireEvent.press(await screen.findByRole('button', { name }))
  await settle()
}

// The spies sit on the shared `consentManager`, so one left in place would carry over into the
// next test.
afterEach(() => jest.restoreAllMocks())

test('nothing is sent without consent, everything with it, and nothing once it is withdrawn', async () => {
  const { sandbox, store, goOnline, services } = await start('FR')
  expect(screen.getByText('Loading')).toBeOnTheScreen()
  goOnline()
  await press('Reject all')
  await screen.findByText('Granted: StrictlyNecessary')
  await press(/report/i)
  expect(services()).toEqual([])

  await press('Privacy settings')
  await press('Accept all')
  await press(/report/i)
  expect(services()).toEqual(GATED_SERVICES)
  expect(sandbox.events('screenview')).toMatchObject([
    { properties: { screenname: 'home', app_market: 'FR' } },
  ])
  // The blank text from the start of the run is JSON and begins with a brace, so a match shows
  // that a real script has replaced it.
  expect(store.getState().applicationReducer.OTWebHandover).toMatch(/^var OTExternalConsent =.*109:1/)

  // Fetched while consent still stands, so that the very instance that was running can be tried
  // again after the withdrawal.
  const loadedInstance = getClient()
  await press('Privacy settings')
  await press('Reject all')
  // Clears what was rightly sent under consent, so that whatever shows up from here on was sent
  // after the withdrawal.
  sandbox.state.telemetry.length = 0

  await press(/report/i)
  // What the SDKs would capture by themselves if they were left running.
  loadedInstance.trackEvent?.('request', {})
  newRelicAgent.recordBreadcrumb('request', {})
  await settle()
  expect(services()).toEqual([])
})

test('a market without a banner grants everything once online, but on iOS leaves advertising to the prompt', async () => {
  // Only 'granted' counts as a yes, so this answer leaves advertising refused on iOS. Android
  // grants it without asking.
  phone.permissionAnswer = 'blocked'
  const startSDK = jest.spyOn(consentManager, 'startSDK')
  const { goOnline } = await start('AU')
  goOnline()

  const advertising = system.os === 'android' ? ' AdvertAndSocialMedia' : ''
  await screen.findByText(`Granted: StrictlyNecessary Analytic Performance Functional${advertising}`)
  // The consent manager would be started from a timer, so a check made at once could pass too
  // early.
  await settle()
  expect(startSDK).not.toHaveBeenCalled()
})

test('the device is identified to Swrve when loading ends, though no consent changed', async () => {
  const { store, goOnline } = await start('AU')
  // Australia's consents are already granted here, but the app is still loading, and that alone
  // must hold Swrve back.
  await settle()
  expect(await engagementService.isStarted()).toBe(false)

  goOnline()
  const deviceId = await analyticsService.getAppInstanceId()
  await waitFor(() =>
    expect(store.getState().applicationReducer.pushNotificationClientId).toBe(`swrve-${deviceId}`),
  )
})

test('a consent manager that fails to start ends the loading with nothing granted', async () => {
  // The failure is caught and reported inside `startOneTrust`, which then still ends the loading.
  jest.spyOn(consentManager, 'startSDK').mockRejectedValue(new Error('Unreachable'))
  const { goOnline } = await start('FR')
  goOnline()
  expect(await screen.findByText('Granted:')).toBeOnTheScreen()
})

test('what a market without a banner granted does not follow the customer to one with a banner', async () => {
  const { sandbox, goOnline, services } = await start('AU')
  goOnline()
  // The last of the launch's events, which Australia allows, waits a second.
  await waitFor(() => expect(sandbox.events('first_open')).toHaveLength(1))
  await settle()

  // With the manager failing, France cannot grant anything itself, so any grant seen after the
  // move would have come along from Australia.
  jest.spyOn(consentManager, 'startSDK').mockRejectedValue(new Error('Unreachable'))
  sandbox.state.telemetry.length = 0
  await press(/france/i)
  await press(/report/i)
  expect(screen.getByText('Granted:')).toBeOnTheScreen()
  expect(services()).toEqual([])
})

test.each(['AU', 'FR'])(
  'after a launch in %s, Swrve hears of France once consent is given there',
  async (market) => {
    const { sandbox, goOnline } = await start(market)
    goOnline()
    await press(/france/i)
    await press('Accept all')
    // Looks at the last update only, because an earlier one may name the launch market.
    await waitFor(() =>
      expect(sandbox.events('user_update').at(-1)?.properties).toEqual({ country_code: 'FR' }),
    )
  },
)

test('an error from outside the screens reaches both services, and New Relic with its screen', async () => {
  const { sandbox, store } = await start('AU')
  // Called directly and not through a hook, so the report has to travel by way of the installed
  // error sink.
  await reportError('Flow.Error.Generic', { message: 'Oven cold' })
  await settle()

  const { orderId } = store.getState().currentOrderDetailsReducer
  const reports = sandbox.events('UBO.MOBILE.Flow.Error.Generic')
  // Other errors may share this event name, so the message picks out the right ones. The trace id
  // is the order id without its hyphens.
  expect(reports.filter(({ properties }) => properties.message === 'Oven cold')).toMatchObject([
    { service: 'app-insights', properties: { 'Order ID': orderId, traceID: orderId.replaceAll('-', '') } },
    { service: 'new-relic', properties: { screenName: 'subject' } },
  ])
})
