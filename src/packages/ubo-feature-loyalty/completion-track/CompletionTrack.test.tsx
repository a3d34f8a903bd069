import { render, screen } from '@testing-library/react-native'
import { Settings } from 'luxon'
import { createGetFormattedPrice } from '../createGetFormattedPrice'
import type { EarnRule } from '../data/loyaltyRules'
import { createObservable } from '../data/observable'
import type { TrackedBasket } from './completionRules'
import { CompletionTrack } from './CompletionTrack'
import { createCompletionTrackViewModel } from './createCompletionTrackViewModel'

const BASE: EarnRule = { identifier: 'base', available: true, minimumOrderValue: 30, points: 10 }
/**
 * Keeps the base rule's minimum of 30 and its 10 points, and adds a product the basket must
 * contain.
 */
const BBQ: EarnRule = { ...BASE, identifier: 'bonus.orderbbq', productCodes: ['BBQ'] }
const lines = [{ productCode: 'BBQ' }]

function renderTrack(earnRules: EarnRule[], basket: TrackedBasket) {
  const viewModel = createCompletionTrackViewModel({
    t: (key, values) => `${key} ${values?.amount} ${values?.points}`,
    getFormattedPrice: createGetFormattedPrice({ locale: 'en-AU', currencyCode: 'AUD' }),
    loyaltyBasketInfoStore: createObservable({ loading: false, result: { earnRules, mainBurnRule: {} } }),
    basket,
  })
  render(<CompletionTrack viewModel={viewModel} />)
}

// Both the fake clock and Luxon's default zone are global and would leak into later tests.
afterEach(() => {
  jest.useRealTimers()
  Settings.defaultZone = 'system'
})

// The amount is the minimum less the total: 30 - 45 gives -$15.00, while the bar stops at 100%. A
// total of 7.5 out of 30 fills 25%.
test.each([
  ['base.CompletionTrackNotCompleteMetRequired $30.00 10', BASE, { total: null }, '0%'],
  ['base.CompletionTrackCompleteMetRequired -$15.00 10', BASE, { total: 45 }, '100%'],
  ['bonus.orderbbq.CompletionTrackCompleteMetRequired $0.00 10', BBQ, { total: 30, lines }, '100%'],
  ['bonus.orderbbq.CompletionTrackCompleteStillRequired $0.00 10', BBQ, { total: 30, lines: [{}] }, '100%'],
  ['bonus.orderbbq.CompletionTrackNotCompleteMetRequired $15.00 10', BBQ, { total: 15, lines }, '50%'],
  ['bonus.orderbbq.CompletionTrackNotCompleteStillRequired $22.50 10', BBQ, { total: 7.5 }, '25%'],
  ['.CompletionTrackCompleteMetRequired $0.00', { available: true }, {}, '100%'],
] as const)('says "%s"', (text, rule, basket, width) => {
  // BASE follows every rule under test to show that only the first rule counts.
  renderTrack([rule, BASE], basket)
  expect(screen.getByText(text)).toBeVisible()
  expect(screen.getByTestId('loyalty.progress.fill')).toHaveStyle({ width })
})

test('shows nothing without a rule', () => {
  renderTrack([], { total: 10 })
  expect(screen.toJSON()).toBeNull()
})

// The device is in Los Angeles. The store's midnight fell at 07:00 there.
test.each([
  ['2026-06-10T23:00:00-07:00', true],
  ['2026-06-11T00:30:00-07:00', false],
  ['2026-06-09T23:00:00-07:00', false],
  ['soon', false],
])('an order for %s shows the track: %s', (time, isShown) => {
  jest.useFakeTimers({ now: new Date('2026-06-10T08:00:00-07:00') })
  // The clock stands at 01:00 on 11 June in Sydney, still 10 June on the device. The order for
  // 00:30 on 11 June would count as today by the store's zone, so that case fails if the wrong
  // calendar is used.
  Settings.defaultZone = 'Australia/Sydney'
  renderTrack([BASE], { time })
  expect(screen.queryByRole('progressbar') !== null).toBe(isShown)
})
