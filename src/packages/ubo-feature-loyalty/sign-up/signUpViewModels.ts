/*
 * Builds the plain objects that the two sign-up cards render: translated texts, click handlers and
 * a `hidden` flag that is true for logged-in customers. A shared translator picks the campaign or
 * the ordinary wording.
 */
import type { Translate } from '../Translate'

const LoyaltyFeatureFlags = { CampaignVisualsEnabled: 'LoyaltyCampaignVisualsEnabled' } as const

type SignUpInputs = {
  t: Translate
  isLoggedIn: boolean
  isFeatureEnabled: (flagKey: string) => boolean
  onCreateAccountClick: () => void
}

/** While a campaign runs, the texts that sell the programme have keys of their own. */
function campaignTranslator({ t, isFeatureEnabled }: SignUpInputs) {
  // With the flag on, 'SignUpTitle' is looked up as 'CampaignSignUpTitle'; with it off, the key is
  // used as it is. The flag is read once per view model, so a change shows when a new one is
  // built.
  const prefix = isFeatureEnabled(LoyaltyFeatureFlags.CampaignVisualsEnabled) ? 'Campaign' : ''
  return (key: string) => t(`${prefix}${key}`)
}

export function createBasketRewardsViewModel(inputs: SignUpInputs & { onLoginClick: () => void }) {
  const { t, isLoggedIn, onCreateAccountClick, onLoginClick } = inputs
  const campaignText = campaignTranslator(inputs)

  // The log-in texts go through plain `t`, because they keep the same keys during a campaign. A
  // key passed to `campaignText` needs a translation both with and without the prefix.
  return {
    title: campaignText('vantaros-reward'),
    loggedOutDescription: campaignText('vantaros-reward-loggedout-description'),
    createAccountTitle: campaignText('SignUpTitle'),
    bottomText: t('CreateAccountAlreadyGotAccount'),
    loginTitle: t('LogIn'),
    onCreateAccountClick,
    onLoginClick,
    hidden: isLoggedIn,
  }
}

export function createHomeRewardsViewModel(inputs: SignUpInputs) {
  const campaignText = campaignTranslator(inputs)

  return {
    title: campaignText('JoinLoyaltySwitch'),
    createAccountDescription: campaignText('LoyaltyTitle'),
    createAccountTitle: campaignText('SignUpTitle'),
    onCreateAccountClick: inputs.onCreateAccountClick,
    hidden: inputs.isLoggedIn,
  }
}

/**
 * Derived from the factories, so a field added there reaches the components' props without a
 * second declaration.
 */
export type BasketRewardsViewModel = ReturnType<typeof createBasketRewardsViewModel>
export type HomeRewardsViewModel = ReturnType<typeof createHomeRewardsViewModel>
