/*
 * Builds navigator options whose header shows the service method, a back button and, where
 * accounts are enabled, an account button. The options hold no more than a render function. The
 * component that it draws reads the store, the flags and the customer itself, so the header
 * follows their changes without the options being set again.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { useTranslation } from 'react-i18next'
import { useNavigateToAccount } from '#/features/auth/useNavigateToAccount'
import { TopBarService } from '#/packages/ubo-ux'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { goBack } from '#/services/routing/navigationRef'
import { useAppSelector } from '#/state/hooks'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'

type Props = {
  trackingId: string
  testIdPrefix: string
  /** Overrides the order's own method, which an order being started may not have yet. */
  serviceMethod?: 'Delivery' | 'Pickup'
}

function TopBarServiceHeader({ trackingId, testIdPrefix, serviceMethod }: Props) {
  const { t } = useTranslation('home')
  const orderMethod = useAppSelector((state) => selectBasketHeaderData(state)?.serviceMethod)
  const hasAccounts = useFeatureBool('customers')
  const { isLoggedIn } = useCustomerAuth()
  const { onAccountButtonPress } = useNavigateToAccount()

  // A guest opens the login in its 'login' state, while a signed-in customer passes nothing and
  // goes to the account.
  const openAccount = () => onAccountButtonPress(isLoggedIn ? undefined : 'login')

  // Whatever is not 'Delivery' is labelled as pickup, also when neither the route nor the order
  // has a method yet.
  return (
    <TopBarService
      trackingId={trackingId}
      testID={`${testIdPrefix}.logout-popup`}
      serviceLabel={(serviceMethod ?? orderMethod) === 'Delivery' ? t('Delivery') : t('Pickup')}
      onBack={goBack}
      onUser={hasAccounts ? openAccount : undefined}
      isUserSignedIn={isLoggedIn}
    />
  )
}

/** The options of a route on the way to starting an order. */
export function serviceHeader(
  trackingId: string,
  testIdPrefix: string,
  serviceMethod?: Props['serviceMethod'],
): NativeStackNavigationOptions {
  return { header: () => <TopBarServiceHeader {...{ trackingId, testIdPrefix, serviceMethod }} /> }
}
