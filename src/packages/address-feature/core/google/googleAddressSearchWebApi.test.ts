import { mapAddressToCustomerAddressRequest } from '../addressConverters'
import { getAddressSearchTypeHandlingRulesForAddress } from '../addressTypeHandling'
import { transformGeocoderResultToAddress } from './geocoderResult'
import { googleAddressSearchWebApi } from './googleAddressSearchWebApi'

const PRE_CONFIRM = 'DeliveryAddressSearch-ShowPreConfirmAddress'

const result = (type: string, components: [string, string][] = []) => ({
  types: [type],
  formatted_address: '',
  address_components: components.map(([name, short_name]) => ({ short_name, types: [name] })),
})

function clientAnswering(answer: typeof fetch) {
  const request = jest.spyOn(globalThis, 'fetch').mockImplementation(answer)
  const logEvent = jest.fn()
  const options = {
    baseUrl: 'http://maps.test',
    apiKey: 'key',
    country: 'TW',
    language: 'zh',
    apiLanguageOverride: 'zh-TW',
  }
  return {
    client: googleAddressSearchWebApi({ ...options, googlePlacesTypes: '', logEvent }),
    request,
    logEvent,
  }
}

const json =
  (body: unknown, status = 200) =>
  async () =>
    new Response(JSON.stringify(body), { status })

afterEach(() => {
  jest.restoreAllMocks()
  jest.useRealTimers()
})

test("asks for predictions in the market, with the customer's text encoded", async () => {
  const { client, request } = clientAnswering(
    json({ predictions: [{ place_id: 'p', description: 'A & B' }] }),
  )
  expect((await client.getPredictions('A&B')).data).toEqual([
    { addressId: 'p', title: 'A & B', subtitle: '', provider: 'Google' },
  ])
  expect(request.mock.calls[0]?.[0]).toBe(
    'http://maps.test/maps/api/place/autocomplete/json?components=country%3ATW&input=A%26B&key=key&language=zh-TW',
  )
})

test.each<[string, typeof fetch]>([
  ['a refused key', json({ status: 'REQUEST_DENIED', results: [] })],
  ['a server error', json({ results: [] }, 500)],
  [
    'silence',
    (_url, init) =>
      new Promise((_resolve, reject) =>
        init?.signal?.addEventListener('abort', () => reject(new Error('Aborted'))),
      ),
  ],
])('%s is a logged provider failure, not an empty answer', async (_name, answer) => {
  jest.useFakeTimers()
  const { client, logEvent } = clientAnswering(answer)
  const search = client.getAddressByAddressLine('Main St')
  await jest.runAllTimersAsync()
  expect(await search).toEqual({ hasError: true, errorCode: 'UnknownErrorCallingSearchProvider' })
  expect(logEvent).toHaveBeenCalledTimes(1)
})

test('no match is no address, and a plus code is none either', async () => {
  const empty = clientAnswering(json({ status: 'ZERO_RESULTS', results: [] })).client
  expect((await empty.getAddressByAddressLine('Nowhere')).errorCode).toBe('NoAddressFound')
  const { client } = clientAnswering(json({ results: [result('plus_code'), result('premise')] }))
  expect((await client.getAddressesByGeolocation({ latitude: 1, longitude: 2 })).data).toHaveLength(1)
})

test("a Japanese result fills the backend's fields", () => {
  const found = result('premise', [
    ['premise', '朝日ビル'],
    ['premise', '１２'],
    ['sublocality_level_4', '３'],
    ['sublocality_level_3', '２丁目'],
    ['sublocality_level_2', '桜台'],
    ['sublocality_level_1', '北区'],
    ['locality', '青葉市'],
  ])
  expect(mapAddressToCustomerAddressRequest(transformGeocoderResultToAddress(found, 'JP', 'ja'))).toEqual({
    buildingName: '朝日ビル',
    streetNo: '3-12',
    streetName: '桜台2-',
    suburb: '青葉市北区',
  })
})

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
