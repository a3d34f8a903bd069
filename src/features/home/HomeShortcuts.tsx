/*
 * Offers up to three extra buttons under the order buttons: joining the loyalty programme,
 * tracking the latest order and reading about pricing. Each has its own condition, and the divider
 * appears as soon as one of them holds. Loyalty and pricing open dialogs held in local state,
 * while tracking navigates away at once with the id of the latest order in the history.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Button, Divider } from '#/packages/ubo-ux'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useDeepLinkListener } from '#/services/routing/useDeepLinkListener'
import { useAppSelector } from '#/state/hooks'
import { latestHistoryOrderSelector } from '#/state/selectors/trackerSelectors'
import { HomeLoyaltyModal } from './HomeLoyaltyModal'
import { HomePricingModal } from './HomePricingModal'
import { useViewMyOrder } from './quick-start/useViewMyOrder'

/**
 * `as const` keeps the literal types, which the button's props need when this object is spread.
 */
const SHORTCUT = { type: 'secondary', size: 'large' } as const

/** What the home screen offers besides a new order. */
export function HomeShortcuts() {
  // 'home' comes first and is the default namespace; a key from the other needs its prefix, as in
  // `basket:vantaros-reward`.
  const { t } = useTranslation(['home', 'basket'])
  const navigation = useNavigation()
  const { isLoggedIn } = useCustomerAuth()
  const { orderId } = useAppSelector(latestHistoryOrderSelector)
  // The hook is called before `&&`, so it runs on every render; with the operands swapped, signing
  // in would change the number of hooks called.
  const showsLoyalty = useFeatureBool('LoyaltyV2Enabled') && !isLoggedIn
  const showsTracker = useViewMyOrder()
  const showsPricing = useFeatureBool('ShowAboutOurPricingMessage')
  const [isLoyaltyOpen, setIsLoyaltyOpen] = useState(false)
  const [isPricingOpen, setIsPricingOpen] = useState(false)

  // A link may lead to another screen, which the open note would otherwise cover.
  useDeepLinkListener(() => setIsPricingOpen(false))

  // Sends the customer to the login screen with its registration form, closing the dialog
  // beforehand.
  function createAccount() {
    setIsLoyaltyOpen(false)
    // iOS cannot present a screen while the dialog is still up.
    setTimeout(() => navigation.navigate('login', { fromHome: true, initState: 'register' }))
  }

  return (
    <>
      {(showsLoyalty || showsTracker || showsPricing) && (
        <Divider size="thin" color="primary" label={t('orContinueWith', 'or continue with')} />
      )}
      {showsLoyalty && (
        <Button
          {...SHORTCUT}
          trackingId="home-show-loyalty"
          label={t('basket:vantaros-reward')}
          iconLeft="loyalty"
          iconLeftFilled
          onPress={() => setIsLoyaltyOpen(true)}
        />
      )}
      {showsTracker && (
        <Button
          {...SHORTCUT}
          trackingId="home-navigate-tracker"
          label={t('View Last Order')}
          iconLeft="avg-pace"
          onPress={() => navigation.navigate('tracker', { order: orderId })}
        />
      )}
      {showsPricing && (
        <Button
          {...SHORTCUT}
          trackingId="home-show-pricing"
          label={t('AboutOurPricing', 'About Our Pricing')}
          iconLeft="info"
          onPress={() => setIsPricingOpen(true)}
        />
      )}
      {isLoyaltyOpen && (
        <HomeLoyaltyModal onClose={() => setIsLoyaltyOpen(false)} onCreateAccount={createAccount} />
      )}
      {isPricingOpen && <HomePricingModal onClose={() => setIsPricingOpen(false)} />}
    </>
  )
}
