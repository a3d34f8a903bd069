/*
 * Runs the hook against a store with its flows and a sandbox backend. Each test first prepares the
 * stored token, since the hook reads it on mounting; migrate then renders the hook, lets the flows
 * run and returns the dispatched actions with the snackbar's mocks.
 */
import { act, renderHook } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { secureStorage } from '#/platform/secure-storage'
import { setCustomerToken } from '#/services/customer/customerToken'
import { SnackbarContext } from '#/services/snackbar/SnackbarContext'
import { rootActions } from '#/state/rootActions'
import { startFlows } from '#test/startFlows'
import { useMigrations } from './useMigrations'

async function migrate({ store, run }: Awaited<ReturnType<typeof startFlows>>) {
  // Set before the hook renders, because useDispatch hands out the function that the store holds
  // at that moment.
  const dispatch = jest.spyOn(store, 'dispatch')
  const snackbar = { showSnackbar: jest.fn(), hideSnackbar: jest.fn() }
  renderHook(useMigrations, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <SnackbarContext value={snackbar}>{children}</SnackbarContext>
      </Provider>
    ),
  })
  await act(() => run())
  return { dispatched: dispatch.mock.calls.flat(), ...snackbar }
}

test("enters the stored token's customer", async () => {
  const app = await startFlows()
  await setCustomerToken(app.sandbox.tokenFor('customer-mia'))

  expect((await migrate(app)).dispatched).toEqual([rootActions.migrateLogin('customer-mia')])
})

// The read itself succeeds here, so there is no sign-out either. Decoding the garbled token
// throws, which toMigrateLogin turns into no action.
test.each(['', 'garbled'])('does nothing for the token "%s"', async (token) => {
  const app = await startFlows()
  await setCustomerToken(token)

  expect((await migrate(app)).dispatched).toEqual([])
})

test('signs out when the token cannot be read, and says so when that fails too', async () => {
  const app = await startFlows()
  jest.spyOn(secureStorage, 'loadString').mockRejectedValue(new Error('Locked'))
  // With both the read and the logout failing, the logout's onFailure runs, the one place where
  // this hook shows a snackbar.
  app.sandbox.fail('Logout', { error: 'Down' })

  expect((await migrate(app)).showSnackbar).toHaveBeenCalledWith(expect.objectContaining({ type: 'error' }))
})
