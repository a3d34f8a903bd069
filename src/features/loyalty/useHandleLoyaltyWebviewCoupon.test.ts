import { act, waitFor } from '@testing-library/react-native'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { navigationRef } from '#/services/routing/navigationRef'
import { renderHookInApp } from '#test/renderHookInApp'
import { signedInAs } from '#test/renderSignedIn'
import { useHandleLoyaltyWebviewCoupon } from './useHandleLoyaltyWebviewCoupon'

const COUPON = '{"type":"coupon"}'

async function renderHandler({ signedIn = true, isLoaded = true, checkLogin = (): boolean => true } = {}) {
  const { result, store, sandbox } = await renderHookInApp(
    () => ({ handle: useHandleLoyaltyWebviewCoupon({ checkLogin }), auth: useCustomerAuth() }),
    {
      otherRoutes: ['home'],
      prepare: async (app) => {
        if (!isLoaded) app.sandbox.hold('customer')
        if (signedIn) await signedInAs()(app)
      },
    },
  )
  await waitFor(() => expect(result().auth.isLoggedIn).toBe(signedIn))

  return {
    post: (message: string) => result().handle(message),
    pendingRewards: () => store.getState().basketReducer.pendingLoyaltyCoupons,
    reported: (step: string, property: string) =>
      sandbox
        .events(`UBO.MOBILE.Flow.Loyalty.${step}`)
        .filter(({ service }) => service === 'app-insights')
        .map(({ properties }) => properties?.[property]),
  }
}

test('a coupon adds a reward before the customer has been loaded and, with no order to show, goes home', async () => {
  const { post, pendingRewards, reported } = await renderHandler({ isLoaded: false })

  act(() => expect(post(COUPON)).toBe(true))
  expect(pendingRewards()).toBe(1)
  expect(navigationRef.getCurrentRoute()?.name).toBe('home')
  await waitFor(() =>
    expect(reported('VoucherRedeem', 'Redeem Loyalty Reward From')).toEqual(['My Reward Webview']),
  )
})

test('only messages that could have asked for a reward are reported as declined', async () => {
  const { post, pendingRewards, reported } = await renderHandler()
  const others = ['delete-account-successful', 'update-oauth-password', 'invalid-webview-token', '{}', 'null']

  expect([...others, '{"type":"voucher"}'].filter(post)).toEqual([])
  expect(post('redeem-loyalty-reward')).toBe(true)
  await waitFor(() =>
    expect(reported('VoucherDeclined', 'Declined Reason')).toEqual([
      'Invalid coupon type: voucher',
      'Invalid coupon type: undefined',
    ]),
  )
  expect(pendingRewards()).toBe(0)
})

test('nothing is added when the host refuses or the customer is missing', async () => {
  const checkLogin = jest.fn(() => true).mockReturnValueOnce(false)
  const { post, pendingRewards, reported } = await renderHandler({ signedIn: false, checkLogin })

  expect([post('redeem-loyalty-reward'), post(COUPON)]).toEqual([false, false])
  await waitFor(() =>
    expect(reported('VoucherDeclined', 'Declined Reason')).toEqual(['Customer object not available']),
  )
  expect(pendingRewards()).toBe(0)
})
