/*
 * Renders the account control of the home sheet in one of three forms. Logged out, it is a menu to
 * sign in or sign up; logged in, a menu with account, rewards and sign-out; and logged in without
 * a sign-out action, a plain button to the account. The actions come from the account context, and
 * those in a menu are wrapped by `useHostAction`.
 */
import { Button, type IconName } from '#/packages/ubo-ux'
import { useAccountLogin, useFeatures, useTranslation } from '../contexts/AddressFeatureContext'
import type { HostAction } from '../host/hostServices'
import { SelectorButton, type SelectorItem } from './SelectorButton'
import { useHostAction } from './useHostAction'

/**
 * The keys also end up in test ids: `SelectorButton` puts its own id in front, as in
 * 'customer-account.title.logout.button'.
 */
const ENTRIES = {
  'my-account.button': { icon: 'id-card', textKey: 'AccountDetailsHeading', defaultValue: 'My Account' },
  'my-rewards.button': {
    icon: 'local-pizza',
    textKey: 'CustomerMenuDropdownMyRewardsLabel',
    defaultValue: 'My Rewards',
  },
  'logout.button': { icon: 'logout', textKey: 'logout-button', defaultValue: 'Sign Out' },
  'signin.button': { icon: 'login', textKey: 'SignIn', defaultValue: 'Sign In' },
  'signup.button': { icon: 'add', textKey: 'SignUp', defaultValue: 'Create' },
} satisfies Record<string, { icon: IconName; textKey: string; defaultValue: string }>

/**
 * The entries are actions, not choices, so none is marked as selected after use.
 */
const MENU = { buttonIcon: 'person', showSelectedItem: false } as const

export function AccountButton() {
  const { t } = useTranslation('login')
  const account = useAccountLogin()
  const [hasLoyalty] = useFeatures().featureEnabled('LoyaltyV2Enabled')
  const running = useHostAction()
  const accountLabel = t('Account', { defaultValue: 'Account' })

  // Returns a list of one or none, so that spreading it leaves out an entry whose action is
  // undefined.
  function entry(key: keyof typeof ENTRIES, action: HostAction | undefined): SelectorItem[] {
    const { icon, textKey, defaultValue } = ENTRIES[key]
    return action ? [{ key, icon, label: t(textKey, { defaultValue }), onSelect: running(action) }] : []
  }

  if (!account.isLoggedIn) {
    return (
      <SelectorButton
        {...MENU}
        trackingId="account-select-logged_out"
        testID="authentication-buttons"
        buttonLabel={accountLabel}
        selectorItems={[
          ...entry('signin.button', account.onLoginClickAction),
          ...entry('signup.button', account.onCreateAccountClickAction),
        ]}
      />
    )
  }

  // Sign-out is what makes the menu worthwhile: without it the button goes straight to the
  // account, and rewards are not offered here.
  if (!account.onAccountLoginOutAction) {
    return (
      <Button
        trackingId="account-view-account"
        testID="customer-account.title"
        type="tertiary"
        size="medium"
        iconLeft="person"
        label={account.name || accountLabel}
        onPress={account.onAccountClickAction}
      />
    )
  }

  // `||` is used for the label so that an empty name falls back to the translated one too. Rewards
  // need both the loyalty flag and an action.
  return (
    <SelectorButton
      {...MENU}
      trackingId="account-select-logged_in"
      testID="customer-account.title"
      buttonLabel={account.name || accountLabel}
      selectorItems={[
        ...entry('my-account.button', account.onAccountClickAction),
        ...entry('my-rewards.button', hasLoyalty ? account.onMyRewardsClickAction : undefined),
        ...entry('logout.button', account.onAccountLoginOutAction),
      ]}
    />
  )
}
