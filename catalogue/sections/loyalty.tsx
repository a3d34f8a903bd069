/*
 * Shows the loyalty components side by side in a scrolling screen, with fixed inputs in place of
 * real customer actions. `SignUpCards` and `Balance` each gather texts and data, build a view
 * model from them and hand it to a widget, while the dial, badge and icons take plain props
 * directly. Both helpers run their hooks as children of `AppFrame`, and `Content` itself calls
 * none. Callbacks are `noop`, so a press on a coupon, login or sign-up button changes nothing
 * here.
 */
import { useApolloClient } from '@apollo/client/react'
import noop from 'lodash/noop'
import { ScrollView, StyleSheet, View } from 'react-native'
import { LoyaltyBadge } from '#/features/loyalty/card/LoyaltyBadge'
import {
  LoyaltyIconDE,
  LoyaltyIconDefault,
  LoyaltyIconFR,
  LoyaltyIconNL,
} from '#/features/loyalty/card/LoyaltyIcon'
import { useLoyaltyTexts } from '#/features/loyalty/useLoyaltyTexts'
import { createMyRewardsBalanceWidgetViewModel } from '#/packages/ubo-feature-loyalty/balance-widget/createMyRewardsBalanceWidgetViewModel'
import { MyRewardsBalanceWidget } from '#/packages/ubo-feature-loyalty/balance-widget/MyRewardsBalanceWidget'
import { PointsDial } from '#/packages/ubo-feature-loyalty/balance-widget/PointsDial'
import { useCustomerRewardStore } from '#/packages/ubo-feature-loyalty/data/useCustomerRewardStore'
import { BasketRewards } from '#/packages/ubo-feature-loyalty/sign-up/BasketRewards'
import { HomeRewards } from '#/packages/ubo-feature-loyalty/sign-up/HomeRewards'
import {
  createBasketRewardsViewModel,
  createHomeRewardsViewModel,
} from '#/packages/ubo-feature-loyalty/sign-up/signUpViewModels'
import { AppFrame } from '../AppFrame'
import { Example } from '../Example'
import type { Section } from '../Section'

function SignUpCards({ campaign }: { campaign: boolean }) {
  const t = useLoyaltyTexts()
  // `isFeatureEnabled` ignores which flag it is asked about and answers with `campaign`, so one
  // boolean switches every flag that the two view models look up. The basket card gets
  // `onLoginClick` on top of these shared inputs; the home card does without it.
  const inputs = { t, isLoggedIn: false, isFeatureEnabled: () => campaign, onCreateAccountClick: noop }

  return (
    <>
      <BasketRewards viewModel={createBasketRewardsViewModel({ ...inputs, onLoginClick: noop })} />
      <View style={styles.home}>
        <View style={styles.picture} />
        <HomeRewards viewModel={createHomeRewardsViewModel(inputs)} />
      </View>
    </>
  )
}

/**
 * The customer id alone decides which balance appears: the two examples differ only in
 * `customer-mia` and `customer-sam`, whose rewards come through the Apollo client of the
 * surrounding tree. A provider for that client must therefore sit above this component.
 */
function Balance({ customerId }: { customerId: string }) {
  const t = useLoyaltyTexts()
  const client = useApolloClient()
  const customerRewardStore = useCustomerRewardStore({ customerId, client, loyaltyV2Enabled: true })
  // This return has to stay below the three hooks, because React needs the same hooks in the same
  // order on each render. Until there is a store, the example shows its title with nothing under
  // it.
  if (!customerRewardStore) return null

  const viewModel = createMyRewardsBalanceWidgetViewModel({ t, customerRewardStore, applyCoupon: noop })
  return <MyRewardsBalanceWidget viewModel={viewModel} />
}

function Content() {
  return (
    <AppFrame>
      <ScrollView contentContainerStyle={styles.content}>
        <Example title="Balance with a coupon">
          <Balance customerId="customer-mia" />
        </Example>
        <Example title="Balance without a coupon">
          <Balance customerId="customer-sam" />
        </Example>
        <Example title="Points dial" row>
          <PointsDial points={13} size={170} />
          <PointsDial points={45} size={170} />
          <PointsDial points={67} max={100} size={170} />
          <PointsDial points={189} max={200} size={170} />
        </Example>
        <Example title="Sign-up cards">
          <SignUpCards campaign={false} />
        </Example>
        <Example title="Sign-up cards during a campaign">
          <SignUpCards campaign />
        </Example>
        <Example title="Badge and market icons" row>
          <LoyaltyBadge num={2} />
          <LoyaltyIconDefault />
          <LoyaltyIconNL />
          <LoyaltyIconFR />
          <LoyaltyIconDE />
        </Example>
      </ScrollView>
    </AppFrame>
  )
}

export const section: Section = { title: 'Loyalty', Content, fillsScreen: true }

/**
 * The picture's margin of -16 cancels the 16 of padding on `home`, so the picture reaches both
 * edges while the card below stays inset. Change the two numbers together.
 */
const styles = StyleSheet.create({
  content: { gap: 24, padding: 8 },
  home: { paddingHorizontal: 16 },
  picture: { backgroundColor: '#3b2a20', height: 160, marginHorizontal: -16 },
})
