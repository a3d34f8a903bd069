import type { Sandbox } from '../../sandbox/createSandbox'
import type { ReceivedRequest } from '../../sandbox/state'
import type { ValidateBasketInput } from '../../src/graphql/generated/types'
import type { RootState } from '../../src/state/rootReducer'
import type { Sight } from './look'

const VOUCHER = 'WELCOME'

type Wish = {
  /** It waits there for its customer, whatever becomes of the order. */
  isForAccount?: true
  isQueued: (basket: RootState['basketReducer']) => boolean
  isCarriedBy: (request: ReceivedRequest) => boolean
  /** Whether the backend has granted or refused it. */
  isAnswered: (state: Sandbox['state'], basketId: string) => boolean
}

/** A coupon that the basket holds already has a number. */
function newCouponsIn({ fields, variables }: ReceivedRequest) {
  if (!fields?.includes('validateBasket')) return []
  const { coupons } = (variables?.input as ValidateBasketInput).body
  return (coupons ?? []).filter(({ couponNo }) => !couponNo)
}

/** By the link or the button that asks for it. Nothing else in a walk does. */
const WISHES: Record<string, Wish> = {
  [`vantaros://?vc=${VOUCHER}`]: {
    isQueued: ({ pendingCoupons }) => pendingCoupons.includes(VOUCHER),
    isCarriedBy: (request) => newCouponsIn(request).some(({ code }) => code === VOUCHER),
    isAnswered: ({ baskets }, basketId) => JSON.stringify(baskets.get(basketId) ?? '').includes(VOUCHER),
  },
  [`vantaros://?vc=${VOUCHER}&vb=1`]: {
    isForAccount: true,
    isQueued: ({ pendingVoucherCode }) => pendingVoucherCode === VOUCHER,
    isCarriedBy: ({ fields }) => Boolean(fields?.includes('saveVoucher')),
    isAnswered: ({ data }) =>
      data.customers.some(({ vouchers }) => vouchers.some(({ code }) => code === VOUCHER)),
  },
  Redeem: {
    isQueued: ({ pendingLoyaltyCoupons }) => pendingLoyaltyCoupons > 0,
    isCarriedBy: (request) => newCouponsIn(request).some(({ isLoyaltyRedemption }) => isLoyaltyRedemption),
    // The card refuses some presses by itself.
    isAnswered: () => true,
  },
}

type OpenWish = Wish & {
  /** Whoever was signed in. */
  customerId?: string
  /** A new order may go without it. */
  isOptional?: boolean
}

/** What the customer has asked for and had no answer to. */
export class Wishes {
  private readonly open = new Map<string, OpenWish>()

  constructor(private readonly sandbox: Sandbox) {}

  /** Notes what a link or a press asks for, or gives up. */
  note(cause: string, customerId?: string) {
    const wish = WISHES[cause]
    if (wish) this.open.set(cause, { ...wish, customerId })
    if (cause === 'Restart order') this.makeOptional()
  }

  /** Forgets what a sign-out or another customer's sign-in ends. A guest's wishes go along into a session. */
  follow({ customerId, requests, stored }: Sight) {
    const hasSignedOut = requests.some(({ fields }) => fields?.includes('logout'))
    for (const [cause, { customerId: asker, isForAccount }] of this.open) {
      const isAnothers = asker && customerId && asker !== customerId
      if (isAnothers || (hasSignedOut && !isForAccount)) this.open.delete(cause)
    }
    // A voucher that breaks every pricing must not block the next order as well.
    if (stored.basketReducer.error) this.makeOptional()
  }

  /** What the app has forgotten without an answer. */
  lostIn({ stored: { basketReducer } }: Sight): string[] {
    return [...this.open].flatMap(([cause, { isQueued, isAnswered, isOptional }]) => {
      const isSafe = isQueued(basketReducer) || isAnswered(this.sandbox.state, basketReducer.basket.id)
      return isSafe || isOptional ? [] : [cause]
    })
  }

  /** What the app has asked the backend for although nobody who uses it now wants that. */
  uncalledForIn({ requests }: Sight): string[] {
    return Object.entries(WISHES).flatMap(([cause, { isCarriedBy }]) =>
      !this.open.has(cause) && requests.some(isCarriedBy) ? [cause] : [],
    )
  }

  /** Forgets what has been answered: it must not be asked for again. */
  settle({ stored: { basketReducer } }: Sight) {
    for (const [cause, { isQueued }] of this.open) if (!isQueued(basketReducer)) this.open.delete(cause)
  }

  private makeOptional() {
    for (const wish of this.open.values()) wish.isOptional = !wish.isForAccount
  }
}
