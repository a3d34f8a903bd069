import { Settings } from 'luxon'
import { rootActions } from '#/state/rootActions'
import { getStoreNumber } from '#/state/selectors/orderSelectors'
import { startFlows } from '#test/startFlows'

const { addCustomerAddress, alternativeStoreSelected } = rootActions

const home = {
  storeNo: 1001,
  displayAddress: '12 Wattle Street',
  customerAddress: { streetNo: '12', streetName: 'Wattle Street', suburb: 'Harbourside', postCode: '2000' },
}

test('the store chosen last wins, although an earlier answer comes later', async () => {
  const { sandbox, state, run } = await startFlows()
  const slowAnswer = sandbox.hold('store', { times: 1 })
  await run(alternativeStoreSelected(1001))
  await run(alternativeStoreSelected(1002))
  slowAnswer.release()
  await run()

  expect(state().storeReducer.currentStore?.storeNo).toBe(1002)
  expect(getStoreNumber(state())).toBe(1002)
  expect(Settings.defaultZone.name).toBe('Australia/Sydney')
})

test('a store picked from a list is loaded in full, and the original store is kept', async () => {
  const { state, run, startPickup } = await startFlows()
  await startPickup()
  const original = state().storeReducer.currentStore
  const listed = {
    storeNo: 1002,
    timeZone: 'Australia/Sydney',
    geo: { latitude: 0, longitude: 0 },
    media: { name: 'Fernleigh', displayAddress: '' },
  }
  await run(rootActions.setStore(listed, original))

  expect(state().storeReducer.currentStore).toHaveProperty('priceInfo')
  expect(state().storeReducer.originalStore?.storeNo).toBe(1001)
})

test("lists an address's own store, then the alternatives from near to far; none when that fails", async () => {
  const { sandbox, state, run } = await startFlows({ flags: { ShowAlternativeDeliveryStores: true } })
  const slowDistances = sandbox.hold('storesAlternativeDistances', { times: 1 })
  await run(addCustomerAddress(home))
  expect(state().storeReducer.currentStore?.storeNo).toBe(1001)
  slowDistances.release()
  await run()
  const { storeDistances } = state().storeReducer
  const metres = storeDistances.map(({ distanceInMeters }) => distanceInMeters)

  expect(storeDistances).toHaveLength(3)
  expect(storeDistances[0]).toMatchObject({ storeNo: 1001, distanceInMeters: 0 })
  expect(metres).toEqual([...metres].sort((a, b) => a - b))

  sandbox.fail('storesAlternativeDistances', { error: 'Down' })
  await run(addCustomerAddress(home))
  expect(state().storeReducer).toMatchObject({ storeDistances: [], currentStore: { storeNo: 1001 } })
})

test.each([
  [1001, { error: 'Down' }],
  [1001, { data: { store: null } }],
  [1001, { data: { store: { storeNo: null } } }],
  [undefined, { error: 'Never asked' }],
])('store %s answered with %j leaves the order without one', async (storeNo, answer) => {
  const { sandbox, state, run } = await startFlows()
  sandbox.fail('store', answer)
  await run(addCustomerAddress({ ...home, storeNo }))

  expect(getStoreNumber(state())).toBe(storeNo ?? 0)
  expect(state().storeReducer.currentStore).toBeUndefined()
  expect(state().storeReducer.error).toBeDefined()
  expect(sandbox.requests('storesAlternativeDistances')).toEqual([])
})
