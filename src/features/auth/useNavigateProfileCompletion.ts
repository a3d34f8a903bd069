import { useEffect } from 'react'
import type { Customer } from '#/services/customer/CustomerAuthContext'
import { useCustomerDetails } from '#/services/customer/useCustomerDetails'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate, navigationRef } from '#/services/routing/navigationRef'
import { paymentStage } from '#/services/routing/paymentStage'

const isComplete = ({ email, phoneNumber, name, termsAndConditionsAccepted }: Customer) =>
  [email, phoneNumber, name, termsAndConditionsAccepted].every(Boolean)

export function useIsProfileCompletionEnabled(): boolean {
  const hasAccounts = useFeatureBool('customers')
  const hasScreen = useFeatureBool('CustomerProfileCompletionScreen')
  return hasAccounts && hasScreen
}

/** Asks a signed-in customer for whatever their profile still lacks, though not over a payment or a forced upgrade. */
export function useNavigateProfileCompletion(): void {
  const { customer } = useCustomerDetails()
  const isEnabled = useIsProfileCompletionEnabled()

  useEffect(() => {
    if (!isEnabled || !customer || isComplete(customer)) return
    const stopWaiting = navigationRef.addListener('state', ask)
    function ask() {
      if (paymentStage() || navigationRef.getCurrentRoute()?.name === 'forceUpgrade') return
      stopWaiting()
      navigate('profileCompletion')
    }
    ask()
    return stopWaiting
  }, [isEnabled, customer])
}
