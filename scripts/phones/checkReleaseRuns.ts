import assert from 'node:assert/strict'
import difference from 'lodash/difference'
import uniq from 'lodash/uniq'
import * as v from 'valibot'
import { isForSandbox } from '../fake-phone/answerRequest'
import { FakePhone, type PhoneOptions } from '../fake-phone/FakePhone'
import type { PhoneRequest, Step } from '../fake-phone/protocol'
import { LAUNCH, press, toFirstProduct, type } from '../fake-phone/steps'
import type { Release } from './exportBundle'

/** Long enough for the vendors' scripts to send their batches. */
const SEND_BATCHES: Step = { kind: 'wait', ms: 40_000 }

const pageTracks = (event: string, fields: object): Step => ({
  kind: 'postFromPage',
  message: JSON.stringify({ type: 'tracking', data: { event, ...fields } }),
})

const PAGE_VIEW = pageTracks('Page View', { 'Full Page Url': '<address>' })
const PURCHASE = pageTracks('purchase', {
  Order: {
    Affiliation: 1,
    Revenue: 14,
    Currency: 'AUD',
    Products: [{ id: 'PIZZA', price: 14, quantity: 1 }],
  },
  Payment: {},
})

const APP_INSIGHTS = 'https://dc.services.visualstudio.com/v2/track'
const FLAG_SERVICE = /^https:\/\/\w+\.launchdarkly\.com\//

const GATED_VENDORS = [
  'App Insights',
  'Facebook',
  'Firebase Analytics',
  'Firebase Performance',
  'New Relic',
  'Swrve',
]

/** A sender's failure is silent, and telemetry that is never sent would pass every other check. */
const MUST_HEAR = {
  'App Insights': ['UBO.MOBILE.Flow.Checkout.Purchase'],
  'New Relic': ['UBO.MOBILE.Flow.ScreenView'],
  'Firebase Analytics': ['purchase'],
  Swrve: ['account_status', 'app_open', 'first_open', 'country_code'],
}

/** How the encoded record in a page's address begins. It can hold the token. */
const BRIDGE_FRAGMENT = '#eyJ'

/** Each system tries one of the two map services. */
const MAP_SERVICES = {
  android: { flag: 'DeliveryAddressSearch-UseGoogleAddressProvider', key: 'dummy-google-maps-key' },
  ios: { flag: 'DeliveryAddressSearch-UseAzureMapsAddressProvider', key: 'dummy-azure-maps-key' },
}

const appInsightsBatch = v.array(v.object({ data: v.object({ baseType: v.string() }) }))

/** Without it, iOS takes a launch for the first of a new installation, which signs nobody in. */
const LAUNCHED_BEFORE = { storage: { 'persist:vantarosApplication': '{}' }, agoMs: 0 }

const textOf = ({ url, headers, body }: PhoneRequest) => [url, headers, body].join(' ')

/** Everything that has got through to a vendor, by its native SDK or by a request of its script. */
function telemetryOf({ vendorCalls, requests }: FakePhone) {
  const vendorAt = (url: string) =>
    url === APP_INSIGHTS ? 'App Insights' : FLAG_SERVICE.test(url) ? 'LaunchDarkly' : url
  return [
    ...vendorCalls
      .filter(({ isHeard }) => isHeard)
      .map(({ vendor, method, args }) => ({ vendor, text: `${method} ${args}` })),
    ...requests
      .filter((request) => !isForSandbox(request))
      .map((request) => ({ vendor: vendorAt(request.url), text: textOf(request) })),
  ]
}

/** The flags are needed to run at all, so they wait for no consent. */
const vendorsReached = (phone: FakePhone) =>
  telemetryOf(phone)
    .map(({ vendor }) => vendor)
    .filter((name) => name !== 'LaunchDarkly')

async function walk(phone: FakePhone, steps: Step[]) {
  for (const step of steps) await phone.perform(step)
}

async function placeOrder(phone: FakePhone, store: string) {
  await walk(phone, Object.values(toFirstProduct(store)))
  await walk(phone, [press(/^My Order/), press(/^Checkout,/), PAGE_VIEW])
  // The customer pays on the ordering site, which places the order and tells the app.
  for (const basketId of phone.sandbox.state.baskets.keys()) phone.sandbox.placeOrder(basketId)
  await walk(phone, [
    PURCHASE,
    { kind: 'postFromPage', message: 'tracker', until: /Order Placed/ },
    SEND_BATCHES,
  ])
}

function leaksOf(phone: FakePhone, name: string, secret: string): string[] {
  return telemetryOf(phone)
    .filter(({ text }) => text.toLowerCase().includes(secret.toLowerCase()))
    .map(({ vendor }) => `${vendor} was sent ${name}`)
}

/** A secret that the app never used could not have leaked. */
function used({ requests }: FakePhone, secret = ''): string {
  const isUsed = requests.filter(isForSandbox).some((request) => textOf(request).includes(secret))
  assert.ok(secret && isUsed, `The app never sent "${secret}" to the sandbox`)
  return secret
}

function appInsightsExtras({ requests }: FakePhone): string[] {
  return requests
    .filter(({ url }) => url === APP_INSIGHTS)
    .flatMap(({ body = '' }) => v.parse(appInsightsBatch, JSON.parse(body)))
    .filter(({ data }) => data.baseType !== 'EventData')
    .map(({ data }) => `App Insights was sent ${data.baseType} beside the app's events`)
}

function lostEvents(phone: FakePhone): string[] {
  const telemetry = telemetryOf(phone)
  return Object.entries(MUST_HEAR).flatMap(([listener, names]) =>
    names
      .filter(
        (name) => !telemetry.some(({ vendor, text }) => vendor === listener && text.includes(`"${name}"`)),
      )
      .map((name) => `${listener} never heard ${name}`),
  )
}

/** A signed-in customer in a market that asks for no consent looks for an address, and then picks up. */
function findTelemetryFaults(release: Release) {
  const map = MAP_SERVICES[release.system]
  const options: PhoneOptions = {
    flags: { customers: true, 'DeliveryAddressSearch-Feature': true, [map.flag]: true },
    customerId: 'customer-mia',
    earlier: LAUNCHED_BEFORE,
  }

  return FakePhone.lend(release, options, async (phone) => {
    await walk(phone, [LAUNCH, press(/^Delivery$/), type('12 Lantern', /Lantern Parade/)])
    await phone.perform(press(/^back$/i))
    await placeOrder(phone, 'Harbourside')

    return [
      ...leaksOf(phone, 'the map key', used(phone, map.key)),
      ...leaksOf(phone, 'the address being typed', used(phone, 'Lantern')),
      ...leaksOf(phone, "the customer's token", used(phone, phone.device.keychain.customerToken)),
      ...leaksOf(phone, "a page's fragment", BRIDGE_FRAGMENT),
      ...difference(vendorsReached(phone), GATED_VENDORS).map((url) => `The app called ${url}`),
      ...appInsightsExtras(phone),
      ...lostEvents(phone),
    ]
  })
}

/** A customer in a market that asks for consent orders without giving it, and gives it afterwards. */
function findConsentFaults(release: Release) {
  return FakePhone.lend(release, { country: 'DE' }, async (phone) => {
    await phone.perform(LAUNCH)
    await placeOrder(phone, 'Berlin Mitte')
    const early = vendorsReached(phone)
    await walk(phone, [{ kind: 'acceptConsentBanner' }, press(/^New Order$/), SEND_BATCHES])

    return [
      ...early.map((vendor) => `${vendor} was reached before consent`),
      ...difference(GATED_VENDORS, vendorsReached(phone)).map((vendor) => `Consent did not start ${vendor}`),
    ]
  })
}

/** What the next person on the phone would find of the last customer. */
async function findSessionFaults(release: Release) {
  const options: PhoneOptions = { flags: { customers: true }, customerId: 'customer-mia' }
  if (release.system === 'ios') {
    const { keychain } = await FakePhone.lend(release, options, (phone) => phone.perform(LAUNCH))
    return keychain.customerToken ? ['A new installation opened signed in'] : []
  }

  const { hasWebCookies } = await FakePhone.lend(
    release,
    { ...options, earlier: LAUNCHED_BEFORE },
    async (phone) => {
      await walk(phone, [LAUNCH, press(/^logout$/), press(/^Sign Out$/)])
      return phone.perform(press(/^Confirm Sign Out$/))
    },
  )
  return hasWebCookies ? ["The web views' cookies outlived a sign-out"] : []
}

export async function checkReleaseRuns(releases: Release[]) {
  for (const release of releases) {
    const faults = uniq([
      ...(await findTelemetryFaults(release)),
      ...(await findConsentFaults(release)),
      ...(await findSessionFaults(release)),
    ])
    assert.ok(faults.length === 0, `On ${release.system}:\n${faults.join('\n')}`)
    console.log(`  ${release.system}: two orders placed`)
  }
}
