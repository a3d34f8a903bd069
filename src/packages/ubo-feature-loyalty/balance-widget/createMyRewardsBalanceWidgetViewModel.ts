/*
 * Turns the reward store's raw state into the texts, numbers and handlers the balance widget
 * shows. Each change of the store's record gives one new view record, worked out when it is next
 * read and then cached. The texts use the `t` passed in at creation, so another language needs a
 * new view model.
 */
import { derive } from '../data/observable'
import type { CustomerRewardStore } from '../data/useCustomerRewardStore'
import type { Translate } from '../Translate'

type Inputs = {
  t: Translate
  customerRewardStore: CustomerRewardStore
  applyCoupon: (couponCode: string) => void
}

/**
 * Zero has a text of its own. The count is passed as a string because `Translate` accepts only
 * string values.
 */
function describeCoupons(t: Translate, coupons: number): string {
  return coupons === 0
    ? t('MyAccountNoCouponsAvailableDescription', { defaultValue: 'No coupons available yet' })
    : t('MyAccountCouponsAvailableDescription', {
        defaultValue: '{{coupons}} Free Pizza Coupons Available',
        coupons: String(coupons),
      })
}

export function createMyRewardsBalanceWidgetViewModel({ t, customerRewardStore, applyCoupon }: Inputs) {
  const balance = derive(customerRewardStore, ({ loading, error, result }) => {
    const points = result?.pointsBalance ?? 0
    const { points: pointsNeededForReward = 0, couponCode = '' } = result?.mainBurnRule ?? {}
    // Only whole coupons count: 125 points at 60 each give 2. Without a redeem rule the price is
    // 0, and the check avoids a division that would give Infinity or NaN.
    const coupons = pointsNeededForReward > 0 ? Math.trunc(points / pointsNeededForReward) : 0

    return {
      title: t('MyAccountRewardsHeading', { defaultValue: 'My Rewards' }),
      points,
      pointsNeededForReward,
      pointsDescription: t('MyAccountPointsNeededDescription', {
        defaultValue: 'Be rewarded each time you reach',
      }),
      pointsText: t('MyAccountPointsNeededValue', {
        defaultValue: '{{pointsNeeded}} points',
        pointsNeeded: String(pointsNeededForReward),
      }),
      coupons,
      couponsDescription: describeCoupons(t, coupons),
      redeemButtonTitle: t('RewardRedeemButton', { defaultValue: 'Redeem' }),
      redeemButtonEnabled: coupons > 0,
      // Hands over the code of the redeem rule; spending the coupon is up to the caller.
      onRedeemClick: () => applyCoupon(couponCode),
      // A store that has not been asked yet is about to be.
      loading: loading || (!result && !error),
      error: error && t(error),
    }
  })

  // `derive` returns just `getState` and `subscribe`, so the store's `load` is added for the
  // widget to call.
  return { ...balance, load: customerRewardStore.load }
}

export type MyRewardsBalanceWidgetViewModel = ReturnType<typeof createMyRewardsBalanceWidgetViewModel>
