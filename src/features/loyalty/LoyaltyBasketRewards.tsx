import { StyleSheet, View } from 'react-native'
import { BasketRewards } from '#/packages/ubo-feature-loyalty/sign-up/BasketRewards'
import { createBasketRewardsViewModel } from '#/packages/ubo-feature-loyalty/sign-up/signUpViewModels'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import { LoyaltyCard } from './card/LoyaltyCard'
import { useSignUpInputs } from './useSignUpInputs'

/** The basket's loyalty slot: an invitation for a guest, the rewards card for a customer. */
export function LoyaltyBasketRewards() {
  const { isLoggedIn } = useCustomerAuth()
  const invitesGuests = useFeatureBool('LoyaltyV2Enabled')
  return invitesGuests && !isLoggedIn ? <SignUpCard /> : <LoyaltyCard />
}

function SignUpCard() {
  const inputs = useSignUpInputs()

  return (
    <View style={styles.slot}>
      <BasketRewards
        viewModel={createBasketRewardsViewModel({ ...inputs, onLoginClick: () => navigate('login') })}
      />
    </View>
  )
}

// Lines the package's card up with the basket's own, whose margins differ.
const styles = StyleSheet.create({ slot: { marginBottom: -5, marginHorizontal: 2, marginTop: 5 } })
