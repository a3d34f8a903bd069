import { getCustomerToken, setCustomerToken } from '#/services/customer/customerToken'
import { GoogleAuthService } from '#/services/customer/social/GoogleAuthService'
import { rootActions } from '#/state/rootActions'
import { startFlows } from '#test/startFlows'

async function startSignedIn() {
  const app = await startFlows()
  await setCustomerToken(app.sandbox.tokenFor('customer-mia'))
  await app.run(rootActions.login(undefined, 'customer-mia', 'Google', 'login'))
  const callbacks = { onSuccess: jest.fn(), onFailure: jest.fn() }
  const signOutOfGoogle = jest.spyOn(GoogleAuthService, 'performSignOut').mockResolvedValue()
  return { ...app, ...callbacks, signOutOfGoogle, logout: rootActions.logout.request(callbacks) }
}

test('signs out of the provider, also after the start-up migration, then of the backend and the device', async () => {
  const { sandbox, state, run, logout, onSuccess, signOutOfGoogle } = await startSignedIn()
  await run(rootActions.migrateLogin('customer-mia'), logout)

  expect(signOutOfGoogle).toHaveBeenCalledTimes(1)
  expect(sandbox.requests('Logout')).toMatchObject([
    { variables: { orderId: state().currentOrderDetailsReducer.orderId } },
  ])
  expect(sandbox.requests('Logout')[0]?.headers).toHaveProperty('authorization')
  expect(onSuccess).toHaveBeenCalledTimes(1)
  expect(state().customerReducer).toMatchObject({ customerId: undefined, addresses: [] })
  expect(await getCustomerToken()).toBeFalsy()
})

test('neither a failing provider nor a throwing callback keeps the token', async () => {
  const { run, logout, onSuccess, signOutOfGoogle } = await startSignedIn()
  signOutOfGoogle.mockRejectedValue(new Error('No services'))
  onSuccess.mockImplementation(() => {
    throw new Error('The screen is gone')
  })
  await run(logout)

  expect(await getCustomerToken()).toBeFalsy()
})

test('a refused logout leaves the customer signed in', async () => {
  const { sandbox, state, run, logout, onSuccess, onFailure } = await startSignedIn()
  sandbox.fail('Logout', { error: 'Down' })
  await run(logout)

  expect(onFailure).toHaveBeenCalledTimes(1)
  expect(onSuccess).not.toHaveBeenCalled()
  expect(state().customerReducer.customerId).toBe('customer-mia')
  expect(await getCustomerToken()).toBeTruthy()
})

test('a logout that is answered with a 401 has succeeded', async () => {
  const { sandbox, run, logout, onSuccess, onFailure } = await startSignedIn()
  sandbox.fail('Logout', { status: 401 })
  await run(logout)

  expect(onSuccess).toHaveBeenCalledTimes(1)
  expect(onFailure).not.toHaveBeenCalled()
  expect(await getCustomerToken()).toBeFalsy()
})

test('a logout waits for a slow answer, but not while the phone changes hands', async () => {
  const { sandbox, state, run, logout, onSuccess, onFailure } = await startSignedIn()
  sandbox.hold('Logout')
  await run(logout)
  await jest.advanceTimersByTimeAsync(15_000)
  expect(onFailure).toHaveBeenCalledTimes(1)
  expect(state().customerReducer.customerId).toBe('customer-mia')

  sandbox.restore()
  sandbox.delay('Logout', 14_000)
  await run(logout)
  await jest.advanceTimersByTimeAsync(14_000)
  expect(onSuccess).toHaveBeenCalledTimes(1)
  expect(await getCustomerToken()).toBeFalsy()
})

test('a logout that is answered late does not sign out whoever has signed in since', async () => {
  const { sandbox, state, run, logout } = await startSignedIn()
  const answer = sandbox.hold('Logout')
  await run(logout)
  await setCustomerToken(sandbox.tokenFor('customer-leo'))
  await run(rootActions.login(undefined, 'customer-leo'))
  answer.release()
  await run()

  expect(state().customerReducer.customerId).toBe('customer-leo')
  expect(await getCustomerToken()).toBeTruthy()
})

test('clearing the token does not involve the backend', async () => {
  const { sandbox, run } = await startSignedIn()
  await run(rootActions.clearToken())

  expect(await getCustomerToken()).toBeFalsy()
  expect(sandbox.requests('Logout')).toEqual([])
})
