/*
 * Checks the offers scene in a started order against a sandbox backend, whose answers can be
 * edited, held back or made to fail. The wallet tests sign a customer in through `openMiasWallet`
 * and count the requests to see what was loaded and marked. The store offers are tested on a fake
 * clock, which the test moves past their start and their end.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import noop from 'lodash/noop'
import type { SavedVouchersQuery } from '#/graphql/generated/types'
import { setCustomerToken } from '#/services/customer/customerToken'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { getCoupons } from '#/state/selectors/basketSelectors'
import { letThrough } from '#test/letThrough'
import { SignedIn } from '#test/SignedIn'
import { renderInStartedOrder } from '#test/startedOrder'
import type { Sandbox } from '../../../sandbox/createSandbox'
import { OffersScene } from './OffersScene'

const otherRoutes = ['myOrder', 'login']

/**
 * Starts the order with nothing on screen, so that the token is set and the sandbox prepared
 * before the scene sends its first wallet request.
 */
async function openMiasWallet(prepare?: (sandbox: Sandbox) => void) {
  const app = await renderInStartedOrder(null, { otherRoutes, flags: { customers: true } })
  const token = app.sandbox.tokenFor('customer-mia')
  await setCustomerToken(token)
  prepare?.(app.sandbox)
  app.rerender(
    <SignedIn token={token}>
      <OffersScene />
    </SignedIn>,
  )
  return app
}

/**
 * Without these dates the vouchers look as if they had never been seen, even in an answer that
 * comes after the marking.
 */
const forgetSeenDates = ({ savedVouchers }: SavedVouchersQuery) =>
  savedVouchers?.forEach((voucher) => (voucher.firstSeenDate = null))

// Runs after a failed test as well, so the fake clock does not leak into the next one.
afterEach(() => jest.useRealTimers())

test('a signed-out customer is invited to sign in, and no wallet is asked for', async () => {
  const { sandbox } = await renderInStartedOrder(<OffersScene />, { otherRoutes, flags: { customers: true } })

  fireEvent.press(await screen.findByTestId('offers-scene.login-banner'))

  expect(navigationRef.getCurrentRoute()?.name).toBe('login')
  expect(sandbox.requests('savedVouchers')).toEqual([])
})

test('the wallet lists the active vouchers, marks them as seen once, and adds the one pressed', async () => {
  const { store, sandbox } = await openMiasWallet(({ edit }) =>
    // The backend may take a while to know what it has just been told.
    edit<SavedVouchersQuery>('savedVouchers', forgetSeenDates, { times: 4 }),
  )
  // The second request is the reload after the marking. Its vouchers still look unseen, as the
  // edit covers up to four answers, yet the last line allows just one marking.
  await waitFor(() => expect(sandbox.requests('savedVouchers')).toHaveLength(2))
  await screen.findByText('Tap a voucher to add it to your order')

  expect(screen.getAllByTestId(/^offers-voucher.touchable/)).toHaveLength(2)
  fireEvent.press(screen.getByRole('button', { name: /20%/ }))

  expect(navigationRef.getCurrentRoute()?.name).toBe('myOrder')
  await waitFor(() => expect(getCoupons(store.getState())).toMatchObject([{ code: 'SAVE20' }]))
  expect(sandbox.requests('couponBoxItemsSeen')).toHaveLength(1)
})

test('the vouchers stay while they are marked as seen, even if their new dates never come', async () => {
  // `release` does nothing until the sandbox is prepared, which happens before `openMiasWallet`
  // returns.
  let marking = { release: noop }
  const { sandbox } = await openMiasWallet(({ hold }) => {
    marking = hold('couponBoxItemsSeen')
  })
  await screen.findByText('Tap a voucher to add it to your order')
  // The first answer is already on screen, so the hold and the failure meet only the reload.
  const reload = sandbox.hold('savedVouchers')
  sandbox.fail('savedVouchers', { error: 'Wallet unavailable' })
  const expectVouchers = () => {
    expect(screen.getAllByTestId(/^offers-voucher.touchable/)).toHaveLength(2)
    expect(screen.getByText('Tap a voucher to add it to your order')).toBeOnTheScreen()
  }

  // Letting the marking through starts the reload. The vouchers are checked twice: while the
  // reload is held, and after it has failed.
  await letThrough(marking)
  await waitFor(() => expect(sandbox.requests('savedVouchers')).toHaveLength(2))
  expectVouchers()
  await letThrough(reload)
  expectVouchers()
})

test('a wallet that failed to load does not pass for an empty one', async () => {
  await openMiasWallet((sandbox) => sandbox.fail('savedVouchers', { error: 'Wallet unavailable' }))

  expect(await screen.findByText(/went wrong/)).toBeOnTheScreen()
})

test('store offers unlock and end with the clock, even after the basket stamped an order for now', async () => {
  const { store, rerender } = await renderInStartedOrder(null, {
    flags: { NativeAppStoreOffers: true },
    prepare: ({ sandbox }) => {
      // Months count from 0, so this is 4 May 2026 at 9:00 local time. `advanceTimers` lets the
      // fake clock run along with real time, without which the awaited queries could stall.
      jest.useFakeTimers({ now: new Date(2026, 4, 4, 9), advanceTimers: true })
      sandbox.setClock(new Date().toISOString())
    },
  })
  // Fixes the order time at 9:00. An offer that followed it instead of the clock would stay locked
  // for the rest of the test.
  act(() => void store.dispatch(rootActions.setOrderTime({ orderTime: new Date().toISOString() })))
  rerender(<OffersScene />)
  await screen.findByText('Offer available in:')
  expect(screen.getByTestId('touchoffers-scene-local.offer.111.add-button')).toBeDisabled()

  // It is now about 10:01, and 50 to 59 minutes are left. The next step leads to about 11:01, when
  // the offer must be gone.
  await act(() => jest.advanceTimersByTimeAsync(61 * 60_000))
  expect(screen.getByTestId('offers-scene-local.offer.111.timer')).toHaveTextContent(
    /Offer Ends: 0 hours, 5\d m/,
  )

  await act(() => jest.advanceTimersByTimeAsync(60 * 60_000))
  expect(screen.queryByText('Free Side Hour')).not.toBeOnTheScreen()
})
