import { loyaltyDetails } from './useCustomerLoyalty'

const member = (isEnrolled: boolean, numOfFreePizzas: number) => ({
  loyalty: { subscription: { isEnrolled }, balance: { numOfFreePizzas, pointsToNextFreePizza: 10 } },
})

test.each([
  ['has pizzas left', member(true, 3), 1, { numOfAvailablePizzas: 2, canRedeemLoyaltyReward: true }],
  ['has used them up', member(true, 1), 1, { numOfAvailablePizzas: 0, canRedeemLoyaltyReward: false }],
  ['has five in the basket', member(true, 10), 5, { isMaxRedemption: true, canRedeemLoyaltyReward: false }],
  ['is not enrolled', member(false, 3), 0, { canRedeemLoyaltyReward: false }],
  [
    'is unknown',
    undefined,
    0,
    { isCustomerEnrolled: false, numOfAvailablePizzas: 0, pointsToNextFreePizza: 0 },
  ],
])('a customer who %s', (_situation, customer, redemptions, details) => {
  expect(loyaltyDetails(customer, redemptions)).toMatchObject(details)
})
