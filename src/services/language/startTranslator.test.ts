import noop from 'lodash/noop'
import { connectBackend } from '#test/connectBackend'
import { installSandbox } from '#test/installSandbox'
import type { Sandbox } from '../../../sandbox/createSandbox'
import { startTranslator, switchTranslator } from './startTranslator'
import { translator } from './translator'

const HOST = '/translations'
const MINUTE = 60_000
const REWARD = 'loyalty:vantaros-reward-loggedout-description'

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds)

/** As a phone does, which lets further requests to a host wait. */
function sendFiveAtATime() {
  const send = globalThis.fetch
  const lanes = Array.from({ length: 5 }, () => Promise.resolve<unknown>(undefined))
  globalThis.fetch = (...request) => {
    const answer = Promise.resolve(lanes.shift()).then(() => send(...request))
    lanes.push(answer.catch(noop))
    return answer
  }
}

let sandbox: Sandbox

beforeAll(() => void jest.useFakeTimers())
beforeEach(() => {
  sandbox = installSandbox()
  connectBackend({ market: 'BE' })
})
// The translator outlives each test, and what it still misses would be asked for in the next.
afterEach(async () => {
  sandbox.restore()
  await pass(120 * MINUTE)
})

test("a host that never answers holds up home's texts and those of later screens together", async () => {
  sandbox.hold(HOST)
  void startTranslator('en', 'AU')
  await pass(12_000)

  expect(['home', 'menu'].map((namespace) => translator.hasLoadedNamespace(namespace))).toEqual([true, true])
})

test('whoever needs one namespace does not wait for another', async () => {
  sandbox.hold(`${HOST}/en-AU/tracker`)
  void translator.loadNamespaces('tracker')
  const onLoaded = jest.fn()
  void translator.loadNamespaces('more').then(onLoaded)
  await pass(1000)

  expect(onLoaded).toHaveBeenCalled()
})

test('no file times out while it queues for a slow host', async () => {
  sandbox.delay(HOST, 4000)
  sendFiveAtATime()
  void switchTranslator('fr', 'BE')
  await pass(MINUTE)

  expect(translator.t(REWARD)).toMatch(/^Cette commande/)
  expect(sandbox.requests(`${HOST}/fr/loyalty`)).toHaveLength(1)
})

test.each([
  ['is unreachable', 'de', () => sandbox.drop(HOST)],
  ['never answers', 'nl', () => sandbox.hold(HOST)],
  ['fails', 'ja', () => sandbox.fail(HOST, { status: 503 })],
])('a host that %s for a while is asked again', async (_, language, breakHost) => {
  breakHost()
  void switchTranslator(language, 'BE')
  await pass(12_000)
  expect(translator.t(REWARD)).toBe('vantaros-reward-loggedout-description')

  sandbox.restore()
  await pass(MINUTE)
  expect(translator.t(REWARD)).toMatch(/^This order/)
})

test.each([
  ['a dead host is asked less and less often', 'TW', () => sandbox.drop(HOST), 10],
  [
    'a file that the host does not have is asked for once',
    'SG',
    () => sandbox.fail(HOST, { status: 404 }),
    1,
  ],
])('within an hour %s', async (_, market, breakHost, requests) => {
  breakHost()
  void switchTranslator('en', market)
  await pass(60 * MINUTE)

  expect(sandbox.requests(`${HOST}/en-${market}/menu`)).toHaveLength(requests)
})
