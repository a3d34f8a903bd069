/*
 * Shows the loyalty balance held by a view model and starts its loading. The first render
 * subscribes to the model and draws nothing; the effect then calls `load`, and the store's changes
 * come back as new `balance` records that redraw the widget. The outcome is either an error text
 * or a foldable card with the dial, the goal, the coupon count and the redeem button.
 */
import { useEffect } from 'react'
import { View } from 'react-native'
import { useObserved } from '../data/observable'
import { LoyaltyButton } from '../elements/LoyaltyButton'
import { LoyaltyErrorText, LoyaltyText } from '../elements/LoyaltyText'
import { LoyaltyTitledCard } from '../elements/LoyaltyTitledCard'
import { createUseLoyaltyStyles } from '../theme/createUseLoyaltyStyles'
import { LoyaltyThemeProvider } from '../theme/LoyaltyThemeProvider'
import type { MyRewardsBalanceWidgetViewModel } from './createMyRewardsBalanceWidgetViewModel'
import { PointsDial } from './PointsDial'
import { RewardsCouponBadge } from './RewardsCouponBadge'

/** The customer's points as a pizza that fills towards the next coupon, and the coupons earned so far. */
export function MyRewardsBalanceWidget({ viewModel }: { viewModel: MyRewardsBalanceWidgetViewModel }) {
  const styles = useStyles()
  // Expects the same record until something changes, which the view model ensures by caching what
  // it derives.
  const balance = useObserved(viewModel)

  // Runs again for each new view model, even one over the same store, so it relies on `load` being
  // cheap once the balance is there. Nothing waits for the call: success and failure both arrive
  // through the observed state.
  useEffect(() => {
    void viewModel.load()
  }, [viewModel])

  // Has to stay below the hooks, which must run on every render. The effect still runs when null
  // is returned, so the first load can start from here.
  if (balance.loading) return null

  // After a successful load the error is an empty string, which counts as no error and lets the
  // card through.
  return (
    <LoyaltyThemeProvider>
      {balance.error ? (
        <LoyaltyErrorText>{balance.error}</LoyaltyErrorText>
      ) : (
        <LoyaltyTitledCard collapsible title={balance.title}>
          <PointsDial max={balance.pointsNeededForReward} points={balance.points} />
          <LoyaltyText style={[styles.caption, styles.goal]}>{balance.pointsDescription}</LoyaltyText>
          <LoyaltyText style={[styles.caption, styles.points]}>{balance.pointsText}</LoyaltyText>
          <View style={styles.coupons}>
            <View style={styles.badge}>
              <RewardsCouponBadge text={String(balance.coupons)} />
            </View>
            <LoyaltyText style={styles.couponsDescription}>{balance.couponsDescription}</LoyaltyText>
            <LoyaltyButton
              numberOfLines={1}
              disabled={!balance.redeemButtonEnabled}
              onClick={balance.onRedeemClick}
            >
              {balance.redeemButtonTitle}
            </LoyaltyButton>
          </View>
        </LoyaltyTitledCard>
      )}
    </LoyaltyThemeProvider>
  )
}

/**
 * The description takes the width left between the badge and the button, so a long translation
 * wraps there.
 */
const useStyles = createUseLoyaltyStyles(({ colors, dimensions: { spacing } }) => ({
  caption: { textAlign: 'center', textTransform: 'uppercase' },
  goal: { marginTop: spacing.extraLarge },
  points: { color: colors.vantarosBlue.background, marginBottom: spacing.extraLarge },
  coupons: { alignItems: 'center', flexDirection: 'row' },
  badge: { alignItems: 'center', minWidth: 35 },
  couponsDescription: { flex: 1, paddingHorizontal: spacing.medium },
}))
