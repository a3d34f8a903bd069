/*
 * Checks a sandbox from the outside, through its fetch and its controls: separate state, bad
 * input, interceptions, recorded events and translations. Each test makes its own sandbox, so the
 * order in which the tests run does not matter. The helpers send a query for store 1001 or a plain
 * request to the services origin.
 */
import { storeQuery } from '#/graphql/generated/documents'
import type { StoreQuery } from '#/graphql/generated/types'
import { askSandbox } from '#test/askSandbox'
import { createSandbox, type Sandbox } from './createSandbox'
import { ORIGINS } from './origins'

const askStore = (sandbox: Sandbox) => askSandbox(sandbox, storeQuery, { storeNo: 1001 })
const get = (sandbox: Sandbox, path: string) => sandbox.fetch(ORIGINS.services + path)
const post = (sandbox: Sandbox, path: string, body: string) =>
  sandbox.fetch(ORIGINS.services + path, { method: 'POST', body })

test('sandboxes share no state', async () => {
  const changed = createSandbox({ flags: { customers: true } })
  // The change is made in place and before the second sandbox exists, so sample data shared
  // between the two would show up there as Renamed.
  for (const store of changed.state.data.stores) store.name = 'Renamed'
  const fresh = createSandbox()

  expect(await (await get(changed, '/flags')).json()).toEqual({ customers: true })
  expect(await (await get(fresh, '/flags')).json()).toEqual({})
  expect((await askStore(fresh)).store?.media?.name).toBe('Harbourside')
})

test.each([
  ['/graphql/AU', 'not json', 400],
  ['/graphql/AU', '{"query":"{"}', 400],
  ['/graphql/AU', '{"query":7}', 400],
  ['/graphql/XX', '{}', 404],
  ['/telemetry', '{}', 400],
])('%s answers the body %s with %i and keeps running', async (path, body, status) => {
  const sandbox = createSandbox()

  expect((await post(sandbox, path, body)).status).toBe(status)
  // A second, valid request shows that the bad one did not stop the sandbox from answering.
  await expect(askStore(sandbox)).resolves.toBeDefined()
})

test('an operation is dropped, failed and edited as often as asked', async () => {
  const sandbox = createSandbox()
  // The drop goes by operation name and the failure by root field, and each is good for one
  // request. The dropped request must not use up the failure, or the second call would get
  // through.
  sandbox.drop('storeQuery', { times: 1 })
  sandbox.fail('store', { error: 'Too old' }, { times: 1 })
  sandbox.edit<StoreQuery>('store', ({ store }) => void Object.assign(store ?? {}, { timeZone: 'UTC' }))

  await expect(askStore(sandbox)).rejects.toThrow('Network request failed')
  await expect(askStore(sandbox)).rejects.toThrow('Too old')
  expect((await askStore(sandbox)).store?.timeZone).toBe('UTC')
  sandbox.restore()
  expect((await askStore(sandbox)).store?.timeZone).toBe('Australia/Sydney')
  // All four requests count, also the dropped and the failed one, because fetch records a request
  // before the interceptions see it.
  expect(sandbox.requests('store').map(({ variables }) => variables?.culture)).toEqual(Array(4).fill('en-AU'))
})

test('a held request waits for its release, unless its sender gives up', async () => {
  const sandbox = createSandbox()
  const held = sandbox.hold('/flags')
  const sender = new AbortController()
  const patient = get(sandbox, '/flags')
  const impatient = sandbox.fetch(`${ORIGINS.services}/flags`, { signal: sender.signal })

  sender.abort()
  await expect(impatient).rejects.toMatchObject({ name: 'AbortError' })
  // Set while the request is held, so finding this flag in the reply proves that the answer is
  // made on release and not on arrival.
  sandbox.setFlags({ late: true })
  held.release()
  expect(await (await patient).json()).toEqual({ late: true })
})

test('events are recorded', async () => {
  const sandbox = createSandbox()
  const event = { service: 'analytics', name: 'purchase', properties: { value: 14 } }
  await post(sandbox, '/telemetry', JSON.stringify(event))
  await get(sandbox, '/marketing?event=login')

  expect(sandbox.events('purchase')).toEqual([event])
  expect(sandbox.state.marketingEvents).toEqual([{ event: 'login' }])
})

test('English fills whatever a language lacks, also in the namespaces that the app ships', async () => {
  const sandbox = createSandbox()
  const english: unknown = await (await get(sandbox, '/translations/en-AU/menu.json')).json()

  // Without this line, two empty files would also pass as equal.
  expect(english).not.toEqual({})
  expect(await (await get(sandbox, '/translations/xx-BE/menu.json')).json()).toEqual(english)
  expect(await (await get(sandbox, '/translations/fr-BE/tracker.json')).json()).toMatchObject({
    NewOrder: 'Nouvelle commande',
    FPX: 'Online Banking',
  })
})
