/*
 * Holds the fixed list of account pages and answers two questions about it: which of them to
 * offer, and under which name to report a failed load. useAccountPages narrows the list by feature
 * flags and the loyalty programme. getOperationName searches the full list, so it also knows pages
 * that are not on offer.
 */
import { useHasLoyaltyProgramme } from '#/features/loyalty/useHasLoyaltyProgramme'
import type { IconName } from '#/packages/ubo-ux'
import { useFeatureBool } from '#/services/flags/useFeature'

export type AccountPage = {
  /** Below "/nativeAppMyAccount/" on the ordering site. */
  path: 'my-rewards' | 'details' | 'password' | 'payment-details' | 'invoice' | 'delete'
  /**
   * Goes to the menu row as its tracking ID.
   */
  trackingId: string
  icon: IconName
  titleKey: string
  /**
   * Doubles as the lookup key of getOperationName, so it has to differ from page to page.
   */
  defaultValue: string
  /**
   * Left out for 'delete', whose row then has no second line.
   */
  subheadingKey?: string
  /** Names the page in the report of a failed load. */
  reportedAs: string
}

/**
 * The order here is the order of the rows, since the filter below keeps it. AccountPageEntry
 * leaves the divider off 'delete', which therefore belongs at the end.
 */
const ACCOUNT_PAGES: AccountPage[] = [
  {
    path: 'my-rewards',
    trackingId: 'my_account-navigate-rewards',
    icon: 'featured-seasonal-and-gifts',
    titleKey: 'MyAccountRewardsHeading',
    defaultValue: 'My Rewards',
    subheadingKey: 'MyAccountRewardsSubheading',
    reportedAs: 'FailToOpenWebView.MyRewards',
  },
  {
    path: 'details',
    trackingId: 'my_account-navigate-details',
    icon: 'id-card',
    titleKey: 'AccountDetailsHeading',
    defaultValue: 'My Details',
    subheadingKey: 'AccountDetailsSubheading',
    reportedAs: 'FailToOpenWebView.MyAccount',
  },
  {
    path: 'password',
    trackingId: 'my_account-navigate-password',
    icon: 'password',
    titleKey: 'MyAccountPasswordHeading',
    defaultValue: 'My Password',
    subheadingKey: 'MyAccountPasswordSubheading',
    reportedAs: 'FailToOpenWebView.Password',
  },
  {
    path: 'payment-details',
    trackingId: 'my_account-navigate-payments',
    icon: 'credit-card',
    titleKey: 'MyAccountPaymentsHeading',
    defaultValue: 'My Saved Payment Details',
    subheadingKey: 'MyAccountPaymentsSubheading',
    reportedAs: 'FailToOpenWebView.SavedPayment',
  },
  {
    path: 'invoice',
    trackingId: 'my_account-navigate-invoice',
    icon: 'receipt-long',
    titleKey: 'MyAccountSubMenuInvoice',
    defaultValue: 'Request an E-Invoice',
    subheadingKey: 'MyAccountSubMenuInvoiceSubheading',
    reportedAs: 'FailToOpenWebView.Invoice',
  },
  {
    path: 'delete',
    trackingId: 'my_account-navigate-delete_account',
    icon: 'person-cancel',
    titleKey: 'MyAccountSubMenuDeleteAccount',
    defaultValue: 'Delete Account',
    reportedAs: 'FailToOpenWebView.DeleteAccount',
  },
]

/**
 * Compares with the untranslated default, not the title on screen. 'My Password' gives
 * 'FailToOpenWebView.Password'; a text that matches no page gives the same name as 'My Details'.
 */
export function getOperationName(defaultValue: string): string {
  return (
    ACCOUNT_PAGES.find((page) => page.defaultValue === defaultValue)?.reportedAs ??
    'FailToOpenWebView.MyAccount'
  )
}

/** The pages that this market offers. */
export function useAccountPages(): AccountPage[] {
  // Every hook runs on each render, whatever the others return, as React needs a constant order of
  // hook calls. A new path needs an entry here too, because a missing one would count as not
  // offered.
  const isOffered = {
    'my-rewards': useHasLoyaltyProgramme(),
    details: true,
    password: useFeatureBool('MyAccountPassword'),
    'payment-details': useFeatureBool('MyAccountSavedPayments'),
    invoice: useFeatureBool('MyAccountInvoices'),
    delete: useFeatureBool('MyAccountDelete'),
  }
  return ACCOUNT_PAGES.filter(({ path }) => isOffered[path])
}
