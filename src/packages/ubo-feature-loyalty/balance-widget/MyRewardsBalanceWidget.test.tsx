/*
 * Runs the balance widget against a sandboxed backend. `Host` builds the reward store from the
 * app's Apollo client, wraps it in a view model and renders the widget, so a press or a backend
 * answer passes through all the layers. The tests find elements by role and text, and shape the
 * backend's answers in `prepare`, before anything is rendered.
 */
import { useApolloClient } from '@apollo/client/react'
import { fireEvent, screen } from '@testing-library/react-native'
import { useLoyaltyTexts } from '#/features/loyalty/useLoyaltyTexts'
import type { LoyaltyInfoQuery } from '#/graphql/generated/types'
import { renderInApp } from '#test/renderInApp'
import { useCustomerRewardStore } from '../data/useCustomerRewardStore'
import { createMyRewardsBalanceWidgetViewModel } from './createMyRewardsBalanceWidgetViewModel'
import { MyRewardsBalanceWidget } from './MyRewardsBalanceWidget'

const applyCoupon = jest.fn()

function Host({ customerId = 'customer-mia' }) {
  const t = useLoyaltyTexts()
  const client = useApolloClient()
  const customerRewardStore = useCustomerRewardStore({ customerId, client, loyaltyV2Enabled: true })
  // The hook may have no store to give, and the view model cannot be built without one.
  if (!customerRewardStore) return null

  const viewModel = createMyRewardsBalanceWidgetViewModel({ t, customerRewardStore, applyCoupon })
  return <MyRewardsBalanceWidget viewModel={viewModel} />
}

// The mock is shared by the tests in this file, so calls left from one would show up in the next.
beforeEach(() => applyCoupon.mockClear())
afterEach(() => jest.useRealTimers())

test('an earned coupon can be redeemed, and the card folds', async () => {
  const { sandbox } = await renderInApp(<Host />)

  fireEvent.press(await screen.findByRole('button', { name: 'Redeem' }))
  // Mia's 80 points at 60 a coupon make one coupon, with 20 left over for the dial.
  expect(applyCoupon.mock.calls).toEqual([['REWARD']])
  expect(screen.getByText('1 Free Pizza Coupons Available')).toBeVisible()
  expect(screen.getByRole('img', { name: '20/60' })).toBeVisible()

  jest.useFakeTimers() // Holds the chevron still.
  fireEvent.press(screen.getByRole('button', { name: 'My Rewards' }))
  expect(screen.queryByText('60 points')).toBeNull()
  fireEvent.press(screen.getByRole('button', { name: 'My Rewards' }))
  expect(screen.getByText('60 points')).toBeVisible()
  // Folding and unfolding the card must not ask the backend again.
  expect(sandbox.requests('loyaltyInfo')).toHaveLength(1)
})

// The first case has a rule but too small a balance. The second keeps Mia's points and removes the
// rules, so the price of a coupon becomes 0 and no coupon is counted.
test.each([
  ['too few points', 'customer-leo', {}],
  ['no redeem rule', 'customer-mia', { loyaltyRules: null }],
])('%s: no coupon is offered', async (_case, customerId, changes) => {
  await renderInApp(<Host customerId={customerId} />, {
    prepare: ({ sandbox }) =>
      sandbox.edit<LoyaltyInfoQuery>('loyaltyInfo', (data) => void Object.assign(data, changes)),
  })

  expect(await screen.findByText('No coupons available yet')).toBeVisible()
  expect(screen.getByRole('button', { name: 'Redeem' })).toBeDisabled()
})

test('a failed load shows only the error', async () => {
  await renderInApp(<Host />, { prepare: ({ sandbox }) => sandbox.fail('loyaltyInfo', { error: 'Down' }) })

  expect(await screen.findByText('Could not get loyalty information')).toBeVisible()
  expect(screen.queryByText('My Rewards')).toBeNull()
})
