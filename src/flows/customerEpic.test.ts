import type { CustomerDetailsQuery } from '#/graphql/generated/types'
import { fetchCustomer } from '#/services/backend/fetchCustomer'
import { setCustomerToken } from '#/services/customer/customerToken'
import { rootActions } from '#/state/rootActions'
import { wattleStreet } from '#test/packageAddresses'
import { startFlows } from '#test/startFlows'

type Customer = NonNullable<CustomerDetailsQuery['customer']>

const MIAS_HOME = wattleStreet({ fromAccount: 'customer-mia|' })

async function startSignedIn(changeAccount?: (customer: Customer) => void) {
  const app = await startFlows()
  await setCustomerToken(app.sandbox.tokenFor('customer-mia'))
  app.sandbox.edit<{ customer: Customer }>('customer', ({ customer }) => changeAccount?.(customer))
  const onSettled = jest.fn()
  return { ...app, onSettled, login: rootActions.login(onSettled, 'customer-mia') }
}

test("stores the account's addresses, with floor and delivering store, and its stores", async () => {
  const { state, run, login, onSettled } = await startSignedIn(({ addresses }) => {
    const [home] = addresses
    if (!home) return
    home.address.floorNo = '4'
    addresses.push({
      ...home,
      displayAddress: '',
      address: { ...home.address, street: 'Lost Lane', postCode: '9' },
    })
  })
  await run(login)

  expect(onSettled.mock.calls).toMatchObject([[{ customer: { name: 'Mia Rossi' } }]])
  expect(state().customerReducer.addresses).toMatchObject([
    { saved: true, storeNo: 1001, customerAddress: { streetName: 'Wattle Street', floorNo: '4' } },
    { saved: true, storeNo: undefined, displayAddress: '12 Lost Lane Harbourside' },
  ])
  expect(state().storeReducer.savedStores).toMatchObject([{ storeNo: 1001, saved: true }])
})

test('stores the saved stores of a customer without addresses, who is not offered the last one’s', async () => {
  const { sandbox, state, run, login } = await startSignedIn((customer) => (customer.addresses = []))
  await run(rootActions.saveNewLastOrder({ deliveryAddress: MIAS_HOME }), login)

  expect(sandbox.requests('deliverySearch')).toEqual([])
  expect(state().lastOrderDetailsReducer.deliveryAddress).toBeUndefined()
  expect(state().storeReducer.savedStores).toMatchObject([{ storeNo: 1001 }])
})

test('hands over a customer whose points and stores cannot be read', async () => {
  const { sandbox, state, run, login, onSettled } = await startSignedIn()
  sandbox.edit<{ customer: object }>('customer', ({ customer }, errors) => {
    Object.assign(customer, { loyalty: null, stores: null })
    errors.push({ message: 'Down', path: ['customer', 'loyalty'] }, { message: 'Down' })
  })
  await run(login)

  expect(onSettled.mock.calls).toMatchObject([[{ customer: { name: 'Mia Rossi', loyalty: null } }]])
  expect(state().customerReducer.addresses).toMatchObject([{ saved: true }])
  expect(state().customerReducer.customerId).toBe('customer-mia')
})

test.each([
  ['fails', []],
  ['finds the session ended', [rootActions.clearToken()]],
])('hands over no customer and stores nothing when their query %s', async (_, actions) => {
  const { sandbox, state, run, login, onSettled } = await startSignedIn()
  sandbox.restore()
  sandbox.fail('customer', { error: 'Down' })
  await run(login, ...actions)

  expect(onSettled.mock.calls).toEqual([[{ customer: null }]])
  expect(state().customerReducer.addresses).toEqual([])
  expect(state().storeReducer.savedStores).toEqual([])
})

test('stores the addresses and stores of the account although the search for their stores fails', async () => {
  const { sandbox, state, run, login } = await startSignedIn()
  sandbox.fail('deliverySearch', { error: 'Down' })
  await run(login)

  expect(state().customerReducer.addresses).toMatchObject([
    { saved: true, storeNo: undefined, customerAddress: { streetName: 'Wattle Street' } },
  ])
  expect(state().storeReducer.savedStores).toMatchObject([{ storeNo: 1001, saved: true }])
})

test('an answer that lands after signing out is ignored', async () => {
  const { sandbox, state, run, login } = await startSignedIn()
  const slowAnswer = sandbox.hold('deliverySearch')
  await run(login)
  await run(rootActions.logout.request({}))
  slowAnswer.release()
  await run()

  expect(state().customerReducer.addresses).toEqual([])
})

test('a customer who signs out while being loaded hears of no failed sign-in', async () => {
  const { sandbox, run, login, onSettled } = await startSignedIn()
  const slowAnswer = sandbox.hold('customer')
  await run(login)
  await run(rootActions.logout.success({}))
  slowAnswer.release()
  await run()

  expect(onSettled).not.toHaveBeenCalled()
})

/** Reads the account as the next launch does. */
async function readAgain(
  { sandbox, run }: Awaited<ReturnType<typeof startSignedIn>>,
  change: (customer: Customer) => unknown,
) {
  sandbox.restore()
  sandbox.edit<{ customer: Customer }>('customer', ({ customer }) => void change(customer))
  const reading = fetchCustomer({ customerId: 'customer-mia' })
  await run()
  await run(rootActions.retrievedAccountLists((await reading).lists))
}

test.each<[string, (customer: Customer) => unknown]>([
  ['is as it was', () => {}],
  ['has another default address', ({ addresses }) => (addresses[0]!.isDefault = false)],
])('a launch that finds an account which %s changes nothing', async (_, change) => {
  const app = await startSignedIn()
  await app.run(app.login)
  const { customerReducer, storeReducer } = app.state()
  await readAgain(app, change)
  expect(app.state().customerReducer).toBe(customerReducer)
  expect(app.state().storeReducer).toBe(storeReducer)
})

test("a sign-in that cannot read the addresses keeps the last order's, until a launch can", async () => {
  const app = await startSignedIn()
  app.sandbox.edit<{ customer: Customer }>('customer', ({ customer }, errors) => {
    customer.addresses = []
    errors.push({ message: 'Down', path: ['customer', 'addresses'] })
  })
  await app.run(rootActions.saveNewLastOrder({ deliveryAddress: MIAS_HOME }), app.login)
  expect(app.state().lastOrderDetailsReducer.deliveryAddress).toBeDefined()

  await readAgain(app, () => {})
  expect(app.state().lastOrderDetailsReducer.deliveryAddress).toMatchObject({
    additionalProperties: { deliveryInstructions: 'Ring the top bell' },
  })
  await readAgain(app, (customer) => (customer.addresses = []))
  expect(app.state().lastOrderDetailsReducer.deliveryAddress).toBeUndefined()
})

const HOME = 'customer-mia|12|Wattle Street||||'
const FLAT = { unitNumber: '3' }
const KNOCK = 'Knock twice'
const GONE = ['gone', 'gone']
type Addresses = Customer['addresses']

const changeNote = ([home]: Addresses) => (home!.deliveryInstructions = KNOCK)
const correct = ([home]: Addresses) => (home!.address.state = 'New South Wales')
const move = ([home]: Addresses) => (home!.address.streetNo = '14')
function addFlat(addresses: Addresses) {
  const [home] = addresses
  addresses.push({ ...home!, address: { ...home!.address, unitNo: '3' }, deliveryInstructions: KNOCK })
}

test.each<[string, string, Record<string, string>, (addresses: Addresses) => unknown, string[]]>([
  ['with a flat added tells its new note', HOME, FLAT, changeNote, [KNOCK, KNOCK]],
  [
    'with a flat added outlasts its correction',
    HOME,
    FLAT,
    correct,
    ['Ring the top bell', 'Ring the top bell'],
  ],
  [
    'with a flat added by an older version stays',
    'customer-mia|',
    { ...FLAT, buildingName: 'Lantern Court' },
    changeNote,
    [KNOCK, KNOCK],
  ],
  ['with a flat added goes with it', HOME, FLAT, move, GONE],
  ['with a flat added tells that flat’s note, once there is one', HOME, FLAT, addFlat, ['gone', KNOCK]],
  ['is left to the package to find anew', HOME, {}, changeNote, ['gone', KNOCK]],
  ['goes if the customer has moved it next door', HOME, { streetNumber: '14' }, changeNote, GONE],
  [
    'goes if it was a flat’s, though the house stays',
    'customer-mia|12|Wattle Street||3||',
    FLAT,
    changeNote,
    GONE,
  ],
  [
    'goes if it was somebody else’s in the house',
    'customer-leo|12|Wattle Street||||',
    FLAT,
    changeNote,
    GONE,
  ],
])('a copy of an account’s address %s', async (_case, fromAccount, changes, changeAccount, notes) => {
  const app = await startSignedIn()
  await app.run(app.login)
  expect(app.state().customerReducer.addresses).toMatchObject([{ fromAccount: HOME }])
  const copy = wattleStreet({ fromAccount }, changes)
  await app.run(
    rootActions.setDeliveryAddresses([copy]),
    rootActions.saveNewLastOrder({ deliveryAddress: copy }),
  )

  await readAgain(app, ({ addresses }) => changeAccount(addresses))
  const { customerReducer, lastOrderDetailsReducer } = app.state()
  const left = [customerReducer.deliveryAddresses[0], lastOrderDetailsReducer.deliveryAddress]
  expect(
    left.map((address) => (address ? address.additionalProperties?.deliveryInstructions : 'gone')),
  ).toEqual(notes)
})
