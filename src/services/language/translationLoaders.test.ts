import { createInstance } from 'i18next'
import ChainedBackend from 'i18next-chained-backend'
import { connectBackend } from '#test/connectBackend'
import { installSandbox } from '#test/installSandbox'
import { translationLoaders } from './translationLoaders'

const MINUTE = 60_000
const HOST = '/translations'

let sandbox: ReturnType<typeof installSandbox>

/** The text that a fresh start of the app would show. */
async function launch(namespace = 'footer', key = 'LanguageDutch', culture = 'en-SG') {
  const instance = createInstance().use(ChainedBackend)
  void instance.init({
    lng: culture,
    load: 'currentOnly',
    fallbackLng: false,
    ns: namespace,
    backend: translationLoaders(),
  })
  await jest.runAllTimersAsync()
  return instance.t(key, { ns: namespace })
}

beforeEach(() => {
  jest.useFakeTimers()
  sandbox = installSandbox()
  connectBackend()
})
afterEach(() => jest.useRealTimers())

test('a file is fetched without credentials, even when its name has a blank in it', async () => {
  const fetchFile = jest.spyOn(sandbox, 'fetch')

  expect(await launch('More Screen', 'Order_IDs_Title')).toBe('Order IDs')
  expect(fetchFile.mock.calls).toMatchObject([
    [
      'http://localhost:4100/translations/en-SG/More%20Screen.json',
      { credentials: 'omit', cache: 'no-cache' },
    ],
  ])
})

test('the cache answers for an hour, and then the host is asked again', async () => {
  sandbox.fail(HOST, { body: '{"LanguageDutch":"Dutch"}' }, { times: 1 })
  await launch()

  jest.advanceTimersByTime(59 * MINUTE)
  expect(await launch()).toBe('Dutch')
  jest.advanceTimersByTime(2 * MINUTE)
  expect(await launch()).toBe('Nederlands')
})

test.each([
  ['is unreachable', () => sandbox.drop(HOST)],
  ['never answers', () => sandbox.hold(HOST)],
  ['fails', () => sandbox.fail(HOST, { status: 503 })],
  ['has an empty file', () => sandbox.fail(HOST, { body: '{}' })],
  ['answers with a page', () => sandbox.fail(HOST, { body: '<html>' })],
  ['answers with a bare text', () => sandbox.fail(HOST, { body: '"text"' })],
])('when the host %s, old texts are used and count as fresh again', async (_, breakHost) => {
  await launch()
  jest.advanceTimersByTime(61 * MINUTE)
  breakHost()

  expect([await launch(), await launch()]).toEqual(['Nederlands', 'Nederlands'])
  expect(sandbox.requests(HOST)).toHaveLength(2)
})

test.each([
  ['an empty file is not asked for again', 'en-SG', () => sandbox.fail(HOST, { body: '{}' }), 1],
  ['a file that could not be reached is', 'en-MY', () => sandbox.drop(HOST), 2],
])('at the next launch %s', async (_, culture, breakHost, requests) => {
  breakHost()
  await launch('menu', 'No sauce', culture)
  await launch('menu', 'No sauce', culture)

  expect(sandbox.requests(HOST)).toHaveLength(requests)
})

test.each([
  ['en-SG', 'tracker', 'NewOrder', 'New Order'],
  ['nl-BE', 'no-internet', 'NoInternetTryAgainButton', 'Opnieuw proberen'],
  ['nl-BE', 'tracker', 'ETAUnavailable', 'ETAUnavailable'],
  ['en-SG', 'footer', 'LanguageDutch', 'LanguageDutch'],
])('a first start offline in %s shows %s:%s as "%s"', async (culture, namespace, key, text) => {
  sandbox.drop(HOST)
  expect(await launch(namespace, key, culture)).toBe(text)
})
