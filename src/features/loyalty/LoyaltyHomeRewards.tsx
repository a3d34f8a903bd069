import { HomeRewards } from '#/packages/ubo-feature-loyalty/sign-up/HomeRewards'
import { createHomeRewardsViewModel } from '#/packages/ubo-feature-loyalty/sign-up/signUpViewModels'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useSignUpInputs } from './useSignUpInputs'

/**
 * The join card, for a home screen with a picture to lay it over.
 * @public
 */
export function LoyaltyHomeRewards() {
  const inputs = useSignUpInputs()
  const isEnabled = useFeatureBool('LoyaltyV2Enabled')
  return isEnabled && <HomeRewards viewModel={createHomeRewardsViewModel(inputs)} />
}
