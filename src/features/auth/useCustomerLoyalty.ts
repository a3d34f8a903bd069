import { isBasketCoupon } from '#/ordering/basket/flattenBasket'
import type { Customer } from '#/services/customer/CustomerAuthContext'
import { useAppSelector } from '#/state/hooks'
import type { RootState } from '#/state/rootReducer'

const MAX_REDEMPTIONS_IN_BASKET = 5

type Loyalty = NonNullable<Customer['loyalty']>

type Member = {
  loyalty?: {
    subscription?: Partial<Loyalty['subscription']> | null
    balance?: Partial<Loyalty['balance']> | null
  } | null
}

const countRedemptions = ({ basketReducer }: RootState) =>
  basketReducer.basket.lines.filter((line) => isBasketCoupon(line) && line.isLoyaltyRedemption).length

export function loyaltyDetails(customer: Member | null | undefined, redemptions: number) {
  const { subscription, balance } = customer?.loyalty ?? {}
  const isCustomerEnrolled = subscription?.isEnrolled === true
  const numOfAvailablePizzas = (balance?.numOfFreePizzas ?? 0) - redemptions
  const isMaxRedemption = redemptions >= MAX_REDEMPTIONS_IN_BASKET

  return {
    isCustomerEnrolled,
    numOfAvailablePizzas,
    isMaxRedemption,
    canRedeemLoyaltyReward: isCustomerEnrolled && !isMaxRedemption && numOfAvailablePizzas > 0,
    pointsToNextFreePizza: balance?.pointsToNextFreePizza ?? 0,
  }
}

/** A customer's free pizzas, less those that the basket already holds. */
export function useCustomerLoyalty() {
  const numOfRedeemedPizzas = useAppSelector(countRedemptions)
  return {
    numOfRedeemedPizzas,
    getCustomerLoyaltyDetails: (customer?: Customer | null) => loyaltyDetails(customer, numOfRedeemedPizzas),
  }
}
