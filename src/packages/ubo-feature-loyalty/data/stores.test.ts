/*
 * Exercises the two loyalty store hooks through the app's Apollo client, with a sandbox in place
 * of the backend. The tests read state with `getState` and count the requests the sandbox
 * received, so they cover both what a store holds and how often it asks. The basket store loads by
 * itself once rendered; the reward store waits for `load`.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { APOLLO_CLIENT as client } from '#/services/backend/apolloClient'
import { connectBackend } from '#test/connectBackend'
import { installSandbox } from '#test/installSandbox'
import { useCustomerRewardStore } from './useCustomerRewardStore'
import { useLoyaltyBasketInfoStore } from './useLoyaltyBasketInfoStore'

let sandbox: ReturnType<typeof installSandbox>

// The client is shared by the whole file, while each test gets a fresh sandbox with its own faults
// and request log.
beforeEach(() => {
  sandbox = installSandbox()
  connectBackend()
})

const MIA = { customerId: 'customer-mia', featureEnabled: true }

/**
 * The inputs travel as props so that `rerender` can change the customer or the feature switch on a
 * mounted hook.
 */
const renderBasketInfo = (initialProps: typeof MIA) =>
  renderHook((inputs: typeof MIA) => useLoyaltyBasketInfoStore({ ...inputs, client }), { initialProps })

test('earn rules are asked for once for each customer, and only while the feature is on', async () => {
  const { result, rerender } = renderBasketInfo({ ...MIA, featureEnabled: false })
  expect(result.current).toBeUndefined()
  // An empty customer id gives no store, even with the feature on.
  rerender({ ...MIA, customerId: '' })
  expect(result.current).toBeUndefined()

  // Mia appears twice in a row to show that a render with the same customer sends nothing new; the
  // switch to Leo does.
  for (const customerId of ['customer-mia', 'customer-mia', 'customer-leo']) {
    rerender({ ...MIA, customerId })
    await waitFor(() => expect(result.current?.getState().result?.earnRules).toHaveLength(1))
  }
  expect(sandbox.requests('loyaltyBasketInfo').map(({ variables }) => variables?.customerId)).toEqual([
    'customer-mia',
    'customer-leo',
  ])
})

test.each([
  ['a network failure', () => sandbox.drop('loyaltyBasketInfo')],
  ['a refusal', () => sandbox.fail('loyaltyBasketInfo', { error: 'No rules today' })],
])('%s is an error, not an empty list of rules', async (_case, spoil) => {
  spoil()
  const { result } = renderBasketInfo(MIA)

  await waitFor(() => expect(result.current?.getState().error).toBeDefined())
  // A missing result keeps a failure apart from a customer who simply has no rules.
  expect(result.current?.getState().result).toBeUndefined()
  expect(result.current?.getState().loading).toBe(false)
})

test('the balance loads again after a failure, but not after a success', async () => {
  const { result } = renderHook(() =>
    useCustomerRewardStore({ customerId: 'customer-mia', client, loyaltyV2Enabled: true }),
  )
  // Reads `result.current` at the time of the call, and `act` lets the state changes settle before
  // the next check.
  const load = () => act(async () => result.current?.load())

  sandbox.drop('loyaltyInfo')
  await load()
  expect(result.current?.getState()).toEqual({ loading: false, error: 'Could not get loyalty information' })

  sandbox.restore()
  await load()
  // Success also clears the earlier error to an empty string.
  expect(result.current?.getState()).toMatchObject({ error: '', result: { pointsBalance: 80 } })

  // Compares with the count so far, so the earlier attempts do not matter.
  const sent = sandbox.requests('loyaltyInfo').length
  await load()
  expect(sandbox.requests('loyaltyInfo')).toHaveLength(sent)
})
