/*
 * Exercises the Google client against a sandbox that answers in place of the web services, and
 * follows results on into the backend's fields and the handling rules. The setup function builds a
 * client with a mocked log and installs the sandbox, which a test can then tell to fail or to stay
 * silent. The last two tests need no requests: they give handmade results straight to the
 * conversion.
 */
import { installSandbox } from '#test/installSandbox'
import { mapAddressToCustomerAddressRequest } from '../addressConverters'
import { getAddressSearchTypeHandlingRulesForAddress } from '../addressTypeHandling'
import { transformGeocoderResultToAddress } from './geocoderResult'
import { googleAddressSearchWebApi } from './googleAddressSearchWebApi'

const PRE_CONFIRM = 'DeliveryAddressSearch-ShowPreConfirmAddress'

/**
 * Builds a small geocoder result. Each component is a pair of type and text, in that order.
 */
const result = (type: string, components: [string, string][] = []) => ({
  types: [type],
  formatted_address: '',
  address_components: components.map(([name, short_name]) => ({ short_name, types: [name] })),
})

const SERVICES = '/google/maps/api'

/**
 * The options are spread last, so a case that passes an undefined apiKey really removes the
 * default key.
 */
function setUp(options: Partial<Parameters<typeof googleAddressSearchWebApi>[0]> = {}) {
  const logEvent = jest.fn()
  const client = googleAddressSearchWebApi({
    baseUrl: 'http://localhost:4100/google',
    apiKey: 'key',
    country: 'AU',
    language: 'en',
    googlePlacesTypes: '',
    logEvent,
    ...options,
  })
  return { client, logEvent, sandbox: installSandbox() }
}

type Sandbox = ReturnType<typeof installSandbox>

// Runs after a failed test as well, so that fake timers do not leak into the next one.
afterEach(() => jest.useRealTimers())

test("a prediction leads to its address, and that address's position to its street", async () => {
  const { client } = setUp()
  const [prediction] = (await client.getPredictions('12 Wattle Street')).data ?? []
  // The fallbacks here and below only satisfy the types. If a step finds nothing, the expectations
  // at the end fail.
  const { data: address } = await client.getAddressByAddressId(prediction?.addressId ?? '')
  const { data: nearby } = await client.getAddressesByGeolocation(
    address?.geoLocation ?? { latitude: 0, longitude: 0 },
  )

  expect(prediction).toMatchObject({ title: '12 Wattle Street', provider: 'Google' })
  expect(address?.displayAddress).toEqual({ title: '12 Wattle Street', subtitle: 'Harbourside NSW 2000' })
  // The house number is left open; only the street has to agree.
  expect(nearby?.[0]?.displayAddress.title).toMatch(/^\d+ Wattle Street$/)
})

test("asks for predictions in the market, with the customer's text encoded", async () => {
  const { client, sandbox } = setUp({ country: 'TW', language: 'zh', apiLanguageOverride: 'zh-TW' })
  await client.getPredictions('A&B')

  // The parameters of the request come first, then key and language. The empty place types leave
  // no parameter behind, and the override "zh-TW" replaces "zh".
  expect(sandbox.requests(SERVICES).map(({ url }) => new URL(url).search)).toEqual([
    '?components=country%3ATW&input=A%26B&key=key&language=zh-TW',
  ])
})

// The body of the server error would pass the schema, so that case proves that the status is
// checked too. In the silent case only the client's own timeout can end the request.
test.each<[string, string | undefined, ((sandbox: Sandbox) => unknown) | undefined]>([
  ['a refused key', undefined, undefined],
  ['a server error', 'key', (sandbox) => sandbox.fail(SERVICES, { status: 500, body: '{"results":[]}' })],
  ['silence', 'key', (sandbox) => sandbox.hold(SERVICES)],
])('%s is a logged provider failure, not an empty answer', async (_name, apiKey, breakServices) => {
  // Has to come before the search, or the timeout would be set on the real clock.
  jest.useFakeTimers()
  const { client, logEvent, sandbox } = setUp({ apiKey })
  breakServices?.(sandbox)
  // Not awaited yet, because the silent case settles only once the timers have run.
  const search = client.getAddressByAddressLine('12 Wattle Street')
  await jest.runAllTimersAsync()

  expect(await search).toEqual({ hasError: true, errorCode: 'UnknownErrorCallingSearchProvider' })
  expect(logEvent).toHaveBeenCalledTimes(1)
})

test('no match is no address, and a plus code is none either', async () => {
  const { client, sandbox } = setUp()
  expect((await client.getAddressByAddressLine('Nowhere')).errorCode).toBe('NoAddressFound')

  // Two results come back and one remains. The premise counts although it has no components.
  sandbox.fail(SERVICES, { body: JSON.stringify({ results: [result('plus_code'), result('premise')] }) })
  expect((await client.getAddressesByGeolocation({ latitude: 1, longitude: 2 })).data).toHaveLength(1)
})

test("a Japanese result fills the backend's fields", () => {
  // There are two premise components on purpose: their text has to send one to the building name
  // and the other to the house number.
  const found = result('premise', [
    ['premise', '朝日ビル'],
    ['premise', '１２'],
    ['sublocality_level_4', '３'],
    ['sublocality_level_3', '２丁目'],
    ['sublocality_level_2', '桜台'],
    ['sublocality_level_1', '北区'],
    ['locality', '青葉市'],
  ])
  // Block "３" and house "１２" join as "3-12". "２丁目" becomes "2-" and keeps its hyphen after the
  // district, and the city stands before the ward.
  expect(mapAddressToCustomerAddressRequest(transformGeocoderResultToAddress(found, 'JP', 'ja'))).toEqual({
    buildingName: '朝日ビル',
    streetNo: '3-12',
    streetName: '桜台2-',
    suburb: '青葉市北区',
  })
})

// The empty lists have three causes: the flag is not named, the result is a whole address, or the
// market has no rows. The German town needs no flag.
test.each([
  ['NL', 'postal_code', PRE_CONFIRM, ['AdditionalLookupAddress']],
  ['FR', 'route', PRE_CONFIRM, ['AdditionalLookupAddress']],
  ['JP', 'postal_code', PRE_CONFIRM, ['AdditionalLookupAddress']],
  ['NL', 'postal_code', undefined, []],
  ['NL', 'street_address', PRE_CONFIRM, []],
  ['AU', 'postal_code', PRE_CONFIRM, []],
  ['DE', 'locality', undefined, ['DisallowManualInputRule']],
])('in %s a chosen %s, under the flag %s, is handled by %j', (market, type, flag, rules) => {
  const address = transformGeocoderResultToAddress(result(type), market, 'en')
  expect(
    getAddressSearchTypeHandlingRulesForAddress(address, 'SelectedAddressFromAutoComplete', 'List', flag),
  ).toEqual(rules)
})
