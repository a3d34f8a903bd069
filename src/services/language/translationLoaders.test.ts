import { createInstance } from 'i18next'
import ChainedBackend from 'i18next-chained-backend'
import { connectBackend } from '#test/connectBackend'
import { translationLoaders } from './translationLoaders'

const MINUTE = 60_000

function serve(body: string | Error) {
  const fetchFile = jest.fn<Promise<Response>, Parameters<typeof fetch>>((_url, request) => {
    if (body instanceof Error) return Promise.reject(body)
    if (body !== 'silence') return Promise.resolve(new Response(body))
    return new Promise((_, reject) => request?.signal?.addEventListener('abort', reject))
  })
  globalThis.fetch = fetchFile
  return fetchFile
}

/** The text that a fresh start of the app would show. */
async function launch(namespace: string, key: string, culture = 'en-SG') {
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
  connectBackend()
})
afterEach(() => jest.useRealTimers())

test('a file is fetched without credentials, even when its name has a blank in it', async () => {
  const fetchFile = serve('{"Title":"More"}')

  expect(await launch('More Screen', 'Title')).toBe('More')
  expect(fetchFile.mock.calls).toMatchObject([
    [
      'http://localhost:4100/translations/en-SG/More%20Screen.json',
      { credentials: 'omit', cache: 'no-cache' },
    ],
  ])
})

test('the cache answers for an hour, and then the host is asked again', async () => {
  serve('{"Title":"Old"}')
  await launch('home', 'Title')
  serve('{"Title":"New"}')

  jest.advanceTimersByTime(59 * MINUTE)
  expect(await launch('home', 'Title')).toBe('Old')
  jest.advanceTimersByTime(2 * MINUTE)
  expect(await launch('home', 'Title')).toBe('New')
})

test.each([new TypeError('Network request failed'), '{}', '<html>', '"text"', 'silence'])(
  'when the host gives %s, old texts are used and count as fresh again',
  async (answer) => {
    serve('{"Title":"Old"}')
    await launch('home', 'Title')
    jest.advanceTimersByTime(61 * MINUTE)

    const fetchFile = serve(answer)
    expect(await launch('home', 'Title')).toBe('Old')
    expect(await launch('home', 'Title')).toBe('Old')
    expect(fetchFile).toHaveBeenCalledTimes(1)
  },
)

test.each([
  ['en-SG', 'tracker', 'NewOrder', 'New Order'],
  ['nl-BE', 'no-internet', 'NoInternetTryAgainButton', 'Opnieuw proberen'],
  ['nl-BE', 'tracker', 'ETAUnavailable', 'ETAUnavailable'],
  ['en-SG', 'home', 'Title', 'Title'],
])('a first start offline in %s shows %s:%s as "%s"', async (culture, namespace, key, text) => {
  serve(new TypeError('Network request failed'))
  expect(await launch(namespace, key, culture)).toBe(text)
})
