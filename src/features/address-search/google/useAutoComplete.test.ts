/*
 * Exercises the autocomplete hooks against a sandboxed Google, from typed text to list and from a
 * chosen line to address. The tests hold or drop requests to put answers in an awkward order, then
 * look at the state the hook shows. The debounced hook is used for the typing test alone; the
 * others call the provider directly, without its pause.
 */
import { act, waitFor } from '@testing-library/react-native'
import { letThrough } from '#test/letThrough'
import { renderHookInApp } from '#test/renderHookInApp'
import { getConfigTypes } from './predictions'
import { useAutoComplete } from './useAutoComplete'
import { useGoogleAutoComplete } from './useGoogleAutoComplete'

const PREDICTIONS = '/google/maps/api/place/autocomplete'
const useDeliverySearch = () => useAutoComplete(useGoogleAutoComplete('Delivery'))

/**
 * Asks for predictions and hands back the first line. When there are none, the fallback line has
 * neither id nor position, so a lookup with it finds nothing.
 */
async function predict(text: string, options?: Parameters<typeof renderHookInApp>[1]) {
  const app = await renderHookInApp(() => useGoogleAutoComplete('Delivery'), options)
  await act(() => app.result().getPredictions(text))
  const [line = { uid: 0 }] = app.result().predictions ?? []
  return { ...app, line }
}

test.each([
  ['', undefined],
  ['null', undefined],
  ['route, premise', undefined],
  ['route,premise', 'route|premise'],
])('the setting "%s" gives the types %s', (setting, types) => expect(getConfigTypes(setting)).toBe(types))

test('a burst of typing asks once, for the whole text', async () => {
  const { result, sandbox } = await renderHookInApp(useDeliverySearch)
  // The three calls fall within one typing pause, so the debounce keeps the arguments of the last
  // one.
  for (const text of ['1', '12', '12 Wattle']) act(() => void result().getPredictions(text, true))

  await waitFor(() => expect(result().predictions).toMatchObject([{ address: '12 Wattle Street' }]))
  const requests = sandbox.requests(PREDICTIONS)
  // Matching an array also compares its length, so a second request would fail here.
  expect(requests).toMatchObject([{ method: 'POST' }])
  expect(requests[0]?.url).toMatch(
    /\?components=country%3AAU&input=12%20Wattle&key=[^&]+&language=en&types=street/,
  )
})

test('neither a replaced request nor a failed one changes the list', async () => {
  const { result, sandbox } = await predict('12 Wattle')
  const held = sandbox.hold(PREDICTIONS, { times: 1 })
  let replaced: Promise<void> | undefined
  // The promise is kept and not awaited, since it cannot settle while its answer is held.
  act(() => {
    replaced = result().getPredictions('12 Lantern')
  })
  // Waiting for the spinner proves that the first request is under way and has set isLoading,
  // which the request that replaces it must then clear.
  await waitFor(() => expect(result().isLoading).toBe(true))

  sandbox.drop(PREDICTIONS)
  // This call aborts the held request and then fails itself. The old list has to survive both, and
  // the late answer released below must change nothing.
  await act(() => result().getPredictions('12 Banksia'))
  held.release()
  await act(async () => replaced)

  expect(result()).toMatchObject({ isLoading: false, predictions: [{ address: '12 Wattle Street' }] })
})

test('an emptied field gets no list for what it held', async () => {
  const { result, sandbox } = await renderHookInApp(() => useGoogleAutoComplete('Delivery'))
  const held = sandbox.hold(PREDICTIONS)
  act(() => void result().getPredictions('12 Wattle'))
  await waitFor(() => expect(sandbox.requests(PREDICTIONS)).toHaveLength(1))
  // The reset comes while the request is open, so the answer let through afterwards belongs to an
  // abandoned text.
  act(() => result().reset())

  await letThrough(held)
  expect(result().predictions).toBeUndefined()
})

test('an address without its number is refused by name', async () => {
  const strict = await predict('Wattle')
  // The lookup itself succeeds; the validation turns the address down, and the reason names the
  // missing part.
  await act(() => strict.result().getAddress(strict.line))
  expect(strict.result()).toMatchObject({ address: undefined, error: { reason: 'Street Number' } })
})

test('the flag that skips the check lets that address through', async () => {
  const lenient = await predict('Wattle', {
    flags: { AutoCompleteDeliveryAddressSkipGoogleValidation: true },
  })
  await act(() => lenient.result().getAddress(lenient.line))
  expect(lenient.result()).toMatchObject({ address: { geo: { latitude: -33.871 } }, error: undefined })
})

test('a place that Google no longer knows is an error; no answer at all is none', async () => {
  const { result, sandbox, line } = await predict('12 Wattle')
  // A dropped request gives no results at all, which getAddress passes over silently. The id
  // "gone" is answered without a result, which becomes an empty list and therefore an error.
  sandbox.drop('/google/maps/api/place/details', { times: 1 })
  await act(() => result().getAddress(line))
  expect(result()).toMatchObject({ address: undefined, error: undefined, isLoading: false })

  await act(() => result().getAddress({ uid: 0, geo: { id: 'gone' } }))
  expect(result().error).toEqual({ isValid: false, reason: 'NoClosestGeoCodedLocation' })
})
