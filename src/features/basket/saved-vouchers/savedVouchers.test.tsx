/*
 * Checks which saved vouchers count as active, how their texts are filled in, and that one
 * customer's vouchers never reach the next. The tests on changing customers run `useSavedVouchers`
 * beside `useAuthToken` in one hook, so that a sign-out and a sign-in happen while the same query
 * stays mounted. They hold back answers in the sandbox and count its requests to fix the order in
 * which things arrive. The last test goes through components instead, from the badge to the wallet
 * and back.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import noop from 'lodash/noop'
import { Button } from 'react-native'
import { useAuthToken } from '#/features/auth/useAuthToken'
import { setCustomerToken } from '#/services/customer/customerToken'
import { rootActions } from '#/state/rootActions'
import { letThrough } from '#test/letThrough'
import { renderHookInApp } from '#test/renderHookInApp'
import { renderInApp } from '#test/renderInApp'
import { signedInAs } from '#test/renderSignedIn'
import { SignedIn } from '#test/SignedIn'
import { splitSavedVouchers, type SavedVoucher } from './savedVoucher'
import { useSavedVouchers } from './useSavedVouchers'
import { useVoucherInfo } from './useVoucherInfo'
import { VoucherBoxButton } from './VoucherBoxButton'

/**
 * Handed to `splitSavedVouchers` as the current time, so the cases below do not depend on the
 * clock.
 */
const NOW = '2026-03-10T20:00:00Z'

/**
 * Conditions have a parameter of their own because they are merged one by one. Passing
 * `conditions` within `fields` would replace the whole merged object, as `fields` is spread last.
 */
function aSavedVoucher(
  fields: Partial<SavedVoucher> = {},
  conditions: Partial<SavedVoucher['conditions']> = {},
): SavedVoucher {
  return {
    voucherCode: 'GIFT',
    type: 'Amount',
    value: 5,
    expiryDate: '2026-04-01T20:00:00Z',
    displayExpiryDate: '2026-03-31T20:00:00Z',
    firstSeenDate: null,
    media: null,
    conditions: {
      forPickup: true,
      forDelivery: true,
      isRestrictedUse: false,
      restrictions: null,
      ...conditions,
    },
    ...fields,
  }
}

// The limits of being active: missing restriction details do not rule a voucher out, but zero
// remaining uses do. The expiry instant itself is already too late, and a date that cannot be
// parsed counts as expired.
test.each([
  ['restricted, without details', aSavedVoucher({}, { isRestrictedUse: true }), true],
  ['used up', aSavedVoucher({}, { isRestrictedUse: true, restrictions: { remainingUses: 0 } }), false],
  ['expiring this instant', aSavedVoucher({ expiryDate: NOW }), false],
  ['of an unreadable date', aSavedVoucher({ expiryDate: 'soon' }), false],
])('whether a voucher %s is active', (_case, voucher, isActive) => {
  expect(splitSavedVouchers([voucher], Date.parse(NOW)).activeVouchers).toHaveLength(isActive ? 1 : 0)
})

test('a voucher’s texts have their variables filled in, as far as they have a value', async () => {
  // The dollar sign before `[Value]` is plain text and stays. The disclaimer must come back
  // untouched: `[value]` differs in case from the variable, and `[constructor]` must not find what
  // every object inherits.
  const media = {
    name: '$[Value] or [Percentage] off',
    description: '[ServiceMethod] until [Expiry]',
    disclaimer: '[value] [constructor]',
  }
  const { result } = await renderHookInApp(() => [
    useVoucherInfo(aSavedVoucher({ media })),
    useVoucherInfo(aSavedVoucher({ media, value: 0 })),
    useVoucherInfo(aSavedVoucher()),
  ])

  // A value of 0 counts as no value, so the second title keeps both placeholders as written.
  // Without media, the code becomes the title and the date stands without "Expires".
  expect(result()).toMatchObject([
    {
      voucherTitle: '$5 or 5% off',
      description: 'Pick Up, Delivery until 31/03/2026',
      disclaimer: media.disclaimer,
      expiryText: 'Expires 31/03/2026',
    },
    { voucherTitle: media.name },
    { voucherTitle: 'GIFT', description: '', expiryText: '31/03/2026' },
  ])
})

test("the next customer is not shown the last one's vouchers while their own load", async () => {
  const { result, sandbox, store } = await renderHookInApp(
    () => ({ ...useSavedVouchers(), ...useAuthToken() }),
    { prepare: signedInAs('customer-mia') },
  )
  await waitFor(() => expect(result().activeVouchers).toHaveLength(2))
  await act(async () => void store.dispatch(rootActions.clearToken()))

  // The hold must be in place before the sign-in, or the new answer could arrive before the
  // loading state is looked at.
  const held = sandbox.hold('savedVouchers')
  await act(() => result().handleAuthToken(sandbox.tokenFor('customer-leo')))
  await waitFor(() => expect(sandbox.requests('savedVouchers')).toHaveLength(2))
  expect(result()).toMatchObject({ loading: true, activeVouchers: [] })

  held.release()
  await waitFor(() => expect(result().loading).toBe(false))
})

test("the next customer's vouchers are asked for although the last one's are still on their way", async () => {
  let held = { release: noop }
  const { result, sandbox, store } = await renderHookInApp(
    () => ({ ...useSavedVouchers(), ...useAuthToken() }),
    {
      // The hold starts before the hook first asks, so the first customer's request is still open
      // at the sign-out.
      async prepare(app) {
        await signedInAs('customer-mia')(app)
        held = app.sandbox.hold('savedVouchers')
      },
    },
  )
  await waitFor(() => expect(sandbox.requests('savedVouchers')).toHaveLength(1))
  await act(async () => void store.dispatch(rootActions.clearToken()))
  await act(() => result().handleAuthToken(sandbox.tokenFor('customer-leo')))

  held.release()
  await waitFor(() => expect(result().loading).toBe(false))
  expect(result().activeVouchers).toEqual([])
})

test('an answer meant for the last customer is not shown to the next, however late it comes', async () => {
  const { result, sandbox, store } = await renderHookInApp(
    () => ({ ...useSavedVouchers(), ...useAuthToken() }),
    { prepare: signedInAs('customer-mia') },
  )
  await waitFor(() => expect(result().activeVouchers).toHaveLength(2))
  // Only one request is held: the one that marking as seen sets off for the first customer. The
  // next customer's request, the third, is answered at once.
  const held = sandbox.hold('savedVouchers', { times: 1 })
  act(() => result().setCouponBoxItemsAsSeen())
  await waitFor(() => expect(sandbox.requests('savedVouchers')).toHaveLength(2))

  await act(async () => void store.dispatch(rootActions.clearToken()))
  await act(() => result().handleAuthToken(sandbox.tokenFor('customer-leo')))
  await waitFor(() => expect(sandbox.requests('savedVouchers')).toHaveLength(3))
  await waitFor(() => expect(result().loading).toBe(false))
  // The first customer's answer is let go only after the next customer's has arrived, which is the
  // order that could overwrite the newer result.
  await letThrough(held)

  expect(result().activeVouchers).toEqual([])
})

/**
 * Calls the hook separately from the coupon box, so the badge can only vanish if the change
 * reaches other users of the hook.
 */
function Wallet() {
  const { setCouponBoxItemsAsSeen } = useSavedVouchers()
  return <Button title="Look" onPress={setCouponBoxItemsAsSeen} />
}

test('the coupon box counts the active vouchers that are unseen, until a wallet has shown them', async () => {
  // The first render is empty because the token has to come from the sandbox that rendering
  // creates.
  const { sandbox, rerender } = await renderInApp(null)
  const token = sandbox.tokenFor('customer-mia')
  await setCustomerToken(token)
  rerender(
    <SignedIn token={token}>
      <VoucherBoxButton shouldDisplayNewVouchersBadge onVoucherBoxButtonPress={noop} />
      <Wallet />
    </SignedIn>,
  )
  expect(await screen.findByTestId('voucher.box.view.badge')).toHaveTextContent('2')

  fireEvent.press(screen.getByRole('button', { name: /look/i }))
  await waitFor(() => expect(screen.queryByTestId('voucher.box.view.badge')).not.toBeOnTheScreen())
})
