import { useTranslation } from 'react-i18next'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { useCustomerLoyalty } from '#/features/auth/useCustomerLoyalty'
import { useCustomerDetails } from '#/services/customer/useCustomerDetails'
import { useHasLoyaltyProgramme } from '../useHasLoyaltyProgramme'
import { LoyaltyPoints } from './LoyaltyPoints'
import { LoyaltyRedeem } from './LoyaltyRedeem'

/** A member's free pizzas or, when there are none, the points to the next one. */
export function LoyaltyCard() {
  const { t } = useTranslation('basket')
  const hasProgramme = useHasLoyaltyProgramme()
  const { isLoggedIn, customer } = useCustomerDetails()
  const { getCustomerLoyaltyDetails } = useCustomerLoyalty()

  const { isCustomerEnrolled, numOfAvailablePizzas, canRedeemLoyaltyReward, pointsToNextFreePizza } =
    getCustomerLoyaltyDetails(customer)
  if (!hasProgramme || !isLoggedIn || !isCustomerEnrolled) return null

  return (
    <CollapsableTitledCard testID="loyalty.card" primaryTitle={t('vantaros-reward', "Vantaro's rewards")}>
      {numOfAvailablePizzas > 0 ? (
        <LoyaltyRedeem numOfAvailablePizzas={numOfAvailablePizzas} isRedeemable={canRedeemLoyaltyReward} />
      ) : (
        <LoyaltyPoints pointsToNextFreePizza={pointsToNextFreePizza} />
      )}
    </CollapsableTitledCard>
  )
}
