/*
 * Tests address search from the choice of provider down to the requests sent. The first table runs
 * the hook under different feature flags, the second takes Google through predictions, lookup by
 * id and lookup by line in many countries, and the Azure block checks queries, parsing and
 * failures. The last table covers which error a search shows. The Google and Azure tests install a
 * sandbox that answers on localhost, so their expected addresses are the sandbox's own data.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { renderAddressHook } from '#test/addressPackage'
import { installSandbox } from '#test/installSandbox'
import type { Address } from '../core/address'
import { noAddressFoundResult, searchProviderErrorResult } from '../core/addressSearchResult'
import { joinDisplayAddress } from '../core/displayAddress'
import { googleAddressSearchWebApi } from '../core/google/googleAddressSearchWebApi'
import { IsSameAddressFromProvider } from '../fields/addressMatching'
import { getSearchErrors } from './addressSearchProvider'
import { useAddressSearchConfig } from './useAddressSearchConfig'
import { useAddressSearchProvider } from './useAddressSearchProvider'
import { useAzureMapsApi } from './useAzureMapsApi'

/**
 * These names must equal what `useFlaggedProvider` builds from the search name and its suffix, or
 * the flags set here would switch nothing on.
 */
const GOOGLE = 'DeliveryAddressSearch-UseGoogleAddressProvider'
const AZURE = 'DeliveryAddressSearch-UseAzureMapsAddressProvider'

/**
 * Joining the values in attribute order makes a changed order fail as well as a changed value.
 */
const valuesOf = (address: Address | undefined) => address?.attributes.map(({ value }) => value).join('|')

// The first row has both flags on and expects Google, which fixes the precedence; the last has
// none and expects an empty list, not an error.
test.each([
  [{ [GOOGLE]: true, [AZURE]: true }, 'Google'],
  [{ [AZURE]: true }, 'Azure'],
  [{}, undefined],
])('with the flags %j, predictions come from %s', async (flags, provider) => {
  const { result } = await renderAddressHook(() => useAddressSearchProvider(useAddressSearchConfig()), {
    flags,
  })
  // With no flag on, the expected `isLoaded` is false, so this also checks that the fallback
  // provider never claims to be ready.
  await waitFor(() => expect(result.current.isLoaded).toBe(provider !== undefined))

  const { data } = await result.current.getPredictions('12 Wattle')

  expect(data).toMatchObject(
    provider ? [{ provider, title: '12 Wattle Street', subtitle: 'Harbourside NSW 2000' }] : [],
  )
})

// Each row holds country, language, typed text and the expected attribute values. The text is
// often not in the stored form: '7a Kowhai' must give the number 7A, and '1012 AB 12' must be read
// as postcode 1012AB with house number 12. A bare postcode such as '1000001' resolves to an
// address without a number.
test.each([
  ['AU', 'en', '3/12 watt', '3|12|Wattle Street|Harbourside|NSW|2000'],
  ['NZ', 'en', '7a Kowhai', '7A|Kowhai Street|Tidewater|1010'],
  ['BE', 'nl', 'Lantaarnstraat 4', '4|Lantaarnstraat|Brussel|1000'],
  ['NL', 'nl', '1012 AB 12', '12|Lantaarngracht|Amsterdam|1012AB'],
  ['DE', 'de', 'Lindenhofer Straße 9', '9|Lindenhofer Straße|Berlin|10115'],
  ['FR', 'fr', '12 rue des lant', '12|Rue des Lanternes|Paris|75011'],
  ['JP', 'ja', '灯町2丁目3-4', '4|3|2-|灯町|千代田区|東京都|100-0001'],
  ['JP', 'en', '100-0001 1-2-3', '3|2|1-|灯町|千代田区|東京都|100-0001'],
  ['JP', 'ja', '1000001', '灯町|千代田区|東京都|100-0001'],
  ['TW', 'zh', '燈籠路5號', '5|燈籠路|中正區|台北市|100'],
  ['SG', 'en', '8 Lantern', '8|Lantern Walk|Singapore|238801'],
  ['MY', 'en', '12 Jalan Pelita', '12|Jalan Pelita|Kuala Lumpur|Wilayah Persekutuan|50450'],
])(
  'Google in %s (%s) resolves "%s", and finds it again by its line',
  async (country, language, text, values) => {
    installSandbox()
    const google = googleAddressSearchWebApi({
      baseUrl: 'http://localhost:4100/google',
      apiKey: 'key',
      country,
      language,
      googlePlacesTypes: '',
      logEvent: jest.fn(),
    })

    const { data: predictions } = await google.getPredictions(text)
    // Without a prediction the id falls back to an empty string, so the failure shows up in the
    // value comparison below instead of as a type error here.
    const { data: address } = await google.getAddressByAddressId(predictions?.[0]?.addressId ?? '')
    expect(valuesOf(address)).toBe(values)

    // The round trip matters because a line built from the display address has to lead back to the
    // same address.
    const { data: again } = await google.getAddressByAddressLine(
      address ? joinDisplayAddress(address.displayAddress) : '',
    )
    // If either address is missing the expression is undefined, which does not equal an empty
    // list, so a failed lookup cannot pass as a match.
    expect(address && again && IsSameAddressFromProvider(address, again).invalidAttributeMatches).toEqual([])
  },
)

describe('Azure', () => {
  // `queries` reads the recorded requests when it is called, so call it after the lookups under
  // test.
  function setUp(countryCode = 'AU') {
    const sandbox = installSandbox()
    const logEvent = jest.fn()
    const options = {
      baseUrl: 'http://localhost:4100/azure',
      countryCode,
      languageCode: 'en',
      subscriptionKey: 'key',
      autocompleteSettings: { searchIndex: ['Addr', 'PAD'], entityType: [] },
      logEvent,
    }
    const azure = renderHook(() => useAzureMapsApi(options)).result.current
    const queries = () => sandbox.requests('/azure').map(({ url }) => new URL(url).search)
    return { sandbox, logEvent, azure, queries }
  }

  // Three calls but two expected queries: the blank text must not reach the network. `idxSet`
  // appears only in the prediction query, and the empty `entityType` list adds no parameter at
  // all.
  test('restricts only predictions to its indexes, and asks nothing for a blank text', async () => {
    const { azure, queries } = setUp()
    await azure.getPredictions('  ')
    await azure.getPredictions('12 Wattle')
    const { data } = await azure.getAddressesByGeolocation({ latitude: -33.871, longitude: 151.205 })

    // The strings are compared whole, so parameter order counts: the common ones come first.
    // `URLSearchParams` writes a comma as %2C and a space as +.
    const common = '?api-version=1.0&subscription-key=key&language=en-AU&countrySet=AU'
    expect(queries()).toEqual([
      `${common}&idxSet=Addr%2CPAD&typeahead=true&limit=5&query=12+Wattle`,
      `${common}&query=-33.871%2C151.205`,
    ])
    expect(valuesOf(data?.[0])).toBe('1|Wattle Street|Harbourside|2000|NSW')
    expect(data?.[0]?.geoLocation).toEqual({ latitude: -33.871, longitude: 151.205 })
  })

  // The names are checked instead of the values, because a swap of district and city would
  // otherwise show only as two exchanged names.
  test('tells a Taiwanese district from its city', async () => {
    const { data } = await setUp('TW').azure.getAddressByAddressLine('台北市中正區燈籠路5號')
    expect(data?.attributes.map(({ name }) => name)).toEqual([
      'number',
      'address',
      'district',
      'city',
      'postcode',
    ])
  })

  test('tells nothing found from a refusal, and logs only a failed request', async () => {
    const { azure, sandbox, logEvent } = setUp()
    expect(await azure.getAddressByAddressLine('zzz')).toEqual(noAddressFoundResult)

    // A 500 is still an answer, so it gives the error result without a log entry; `times: 1`
    // limits the failure to the next request.
    sandbox.fail('/azure', { status: 500 }, { times: 1 })
    expect(await azure.getPredictions('Wattle')).toEqual(searchProviderErrorResult)
    expect(logEvent).not.toHaveBeenCalled()

    // A dropped request makes the fetch itself throw, and that is the path that logs.
    sandbox.drop('/azure')
    expect(await azure.getPredictions('Wattle')).toEqual(searchProviderErrorResult)
    expect(logEvent).toHaveBeenCalledWith('UnknownErrorCallingSearchProvider', expect.anything())
  })
})

// With a minimum of 5, 'abcd' is too short to report an empty list, while 'abcde' reports it. A
// provider error shows even for one letter, and `noAddressFoundResult` shows no error at this
// point.
test.each([
  ['abcd', { hasError: false as const, data: [] }, undefined],
  ['abcde', { hasError: false as const, data: [] }, 'NoPredictionsFound'],
  ['abcde', noAddressFoundResult, undefined],
  ['a', searchProviderErrorResult, 'UnknownErrorCallingSearchProvider'],
])('searching "%s" with the answer %j shows the error %s', (input, result, errorCode) => {
  expect(getSearchErrors(input, 5, result)?.errorCode).toBe(errorCode)
})
