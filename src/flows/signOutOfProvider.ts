import { SocialAuthProviders } from '#/services/customer/social/SocialAuthProviders'
import { getCountryCode } from '#/services/market/currentMarket'
import type { RootState } from '#/state/rootReducer'
import { currentSignInProviderSelector } from '#/state/selectors/customerSelectors'
import { reportFailure } from './failures'

/** Ends the session at Apple, Google or Facebook, if the customer signed in there. Never rejects. */
export async function signOutOfProvider(state: RootState): Promise<void> {
  const provider = currentSignInProviderSelector(state)
  const countryCode = getCountryCode()
  if (!provider || !countryCode) return

  try {
    await SocialAuthProviders.performSignOut({ provider, countryCode })
  } catch (thrown) {
    // The provider's trouble must not keep the customer signed in with us.
    reportFailure('logoutEpics performSignOut', thrown)
  }
}
