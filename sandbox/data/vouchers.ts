import type { ServiceMethodEnum } from '#/graphql/generated/types'

export type Slot = {
  prompt: string
  /** Products fit when their section's code starts with this. */
  section: string
  /** The only size that fits; any when left out. */
  sizeCode?: string
  /** The deal covers this product's price. What a dearer choice costs more is paid on top. */
  base: { productCode: string; sizeCode: string }
}

export type Voucher = {
  code: string
  name: string
  description: string
  /** A voucher without slots applies to the lines that are in no other voucher. Amounts are in cents. */
  deal: { price: number } | { percentOff: number } | { amountOff: number }
  slots: Slot[]
  serviceMethod?: ServiceMethodEnum
  /** Paid for with loyalty points. */
  isReward?: boolean
  /** The products in its picture. A voucher that has some stands in the menu. */
  pictured?: string[]
}

const pizzaSlot = (sizeCode: string, prompt: string): Slot => ({
  prompt,
  section: 'Menu.Pizza',
  sizeCode,
  base: { productCode: 'PIZZA.MARGHERITA', sizeCode },
})

const MEDIUM_PIZZA = pizzaSlot('MEDIUM', 'Choose a medium pizza')
const LARGE_PIZZA = pizzaSlot('LARGE', 'Choose a large pizza')
const SIDE: Slot = {
  prompt: 'Choose a side',
  section: 'Menu.Side',
  base: { productCode: 'SIDE.CHEESYBREAD', sizeCode: 'REGULAR' },
}
const DRINK: Slot = {
  prompt: 'Choose a drink',
  section: 'Menu.Drinks.Soft',
  base: { productCode: 'DRINK.COLA', sizeCode: 'REGULAR' },
}

/** What a loyalty reward gives. It has no code: the basket marks it as a redemption. */
export const LOYALTY_REWARD: Voucher = {
  code: '',
  name: 'Free Pizza Reward',
  description: 'A medium classic pizza, on us.',
  deal: { price: 0 },
  slots: [MEDIUM_PIZZA],
  isReward: true,
}

export const VOUCHERS: Voucher[] = [
  {
    code: 'MEAL',
    name: 'Meal for One',
    description: 'A medium pizza, a side and a drink.',
    deal: { price: 1900 },
    slots: [MEDIUM_PIZZA, SIDE, DRINK],
    pictured: ['SIDE.GARLICBREAD', 'DRINK.COLA', 'PIZZA.MARGHERITA'],
  },
  {
    code: 'TWOLARGE',
    name: 'Two Large Pizzas',
    description: 'Any two large classics for one price.',
    deal: { price: 2800 },
    slots: [LARGE_PIZZA, LARGE_PIZZA],
    pictured: ['PIZZA.GARDEN', 'PIZZA.PEPPERONI'],
  },
  {
    code: 'PICKUP',
    name: 'Pickup Special',
    description: 'A medium classic pizza for less when you collect it.',
    deal: { price: 1100 },
    slots: [MEDIUM_PIZZA],
    serviceMethod: 'Pickup',
  },
  {
    code: 'FREESIDE',
    name: 'Free Side',
    description: 'A side of your choice, on us.',
    deal: { price: 0 },
    slots: [SIDE],
  },
  {
    code: 'SAVE20',
    name: '20% Off',
    description: 'A fifth off everything outside a deal.',
    deal: { percentOff: 20 },
    slots: [],
  },
  {
    code: 'WELCOME',
    name: 'Welcome Gift',
    description: 'Money off your order.',
    deal: { amountOff: 500 },
    slots: [],
  },
  { ...LOYALTY_REWARD, code: 'REWARD' },
]
