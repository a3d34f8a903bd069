/*
 * Combines the first earn rule with the basket into the text and amounts of the completion track.
 * Rules arrive through the store, but the basket is fixed at creation: `derive` recomputes only
 * when the store's record changes, so a changed basket needs a new view model.
 */
import { DateTime } from 'luxon'
import type { GetFormattedPrice } from '../createGetFormattedPrice'
import { derive } from '../data/observable'
import type { LoyaltyBasketInfoStore } from '../data/useLoyaltyBasketInfoStore'
import type { Translate } from '../Translate'
import { completionRuleFor, type TrackedBasket } from './completionRules'

type Inputs = {
  t: Translate
  getFormattedPrice: GetFormattedPrice
  loyaltyBasketInfoStore: LoyaltyBasketInfoStore
  basket: TrackedBasket
}

/** By the customer's own calendar: Luxon's default zone is the store's. */
function isForToday({ time }: TrackedBasket): boolean {
  const zone = 'system'
  // No time means as soon as possible and counts as today. An unreadable time gives an invalid
  // date, which matches no day and hides the track.
  return !time || DateTime.fromISO(time, { zone }).hasSame(DateTime.local({ zone }), 'day')
}

export function createCompletionTrackViewModel(inputs: Inputs) {
  const { t, getFormattedPrice, loyaltyBasketInfoStore, basket } = inputs
  const currentAmount = basket.total ?? 0

  return derive(loyaltyBasketInfoStore, ({ loading, result }) => {
    // Bonuses come before the base rule, so a bonus wins when there is one.
    const rule = result?.earnRules[0]
    const earnRule = rule && completionRuleFor(rule, basket)
    const amountNeededForReward = rule?.minimumOrderValue ?? 0
    const pointsText = String(rule?.points ?? '')
    // Negative once the basket passes the minimum: 30 - 45 is formatted as -$15.00.
    const amount = getFormattedPrice(amountNeededForReward - currentAmount)

    return {
      text: earnRule ? t(earnRule.locizeDescription, { points: pointsText, amount }) : '',
      amountNeededForReward,
      currentAmount,
      hidden: !isForToday(basket) || loading || !earnRule,
    }
  })
}

export type CompletionTrackViewModel = ReturnType<typeof createCompletionTrackViewModel>
