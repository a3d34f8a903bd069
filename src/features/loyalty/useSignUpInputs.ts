/*
 * Gathers the translations, login state, flag lookup and sign-up navigation for the package's
 * cards in one object.
 */
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useLaunchDarkly } from '#/services/flags/LaunchDarklyContext'
import { navigate } from '#/services/routing/navigationRef'
import { useLoyaltyTexts } from './useLoyaltyTexts'

/** What both of the package's sign-up cards need from the app. */
export function useSignUpInputs() {
  const t = useLoyaltyTexts()
  const { isLoggedIn } = useCustomerAuth()
  const { features } = useLaunchDarkly()

  return {
    t,
    isLoggedIn,
    // The strict comparison makes a flag that is absent, or holds something other than a boolean,
    // count as off.
    isFeatureEnabled: (flagKey: string) => features[flagKey] === true,
    onCreateAccountClick: () => navigate('login', { initState: 'register' }),
  }
}
