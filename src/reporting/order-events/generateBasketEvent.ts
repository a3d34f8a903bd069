/*
 * Turns the result of a basket validation into a basket event. A call that arrives with an empty
 * menu parks itself on a module-wide stack and stays pending; a later reported call with a menu
 * pops one parked call, which resumes with that menu and pops the next. A coupon without a usable
 * code, or a quantity that does not add up, makes the returned promise reject.
 */
import type { KivBasketEvent, KivCoupon } from '#/graphql/generated/types'
import { rootActions } from '#/state/rootActions'
import { getProducts } from './getProducts'
import { KivConstants } from './KivConstants'
import type { BasketEventInfo, ReportedBasket } from './kivEventInfo'
import type { Menu, StoreRecord } from './kivRecords'

const REPORTED_ACTIONS = new Set<string | undefined>([
  rootActions.addLineToBasket.type,
  rootActions.addLinesToBasket.type,
  rootActions.removeLineFromBasket.type,
  rootActions.replaceBasketLine.type,
  rootActions.addVoucherToBasket.type,
  rootActions.removeVoucherFromBasket.type,
  rootActions.addLoyaltyCoupon.type,
  rootActions.selectOrderTime.type,
])

/** Quantities are worked out from recipes, so an event made without a menu waits for a later one to bring it. */
const waitingEvents: ((menu: Menu) => void)[] = []

function waitForMenuAvailable(): Promise<Menu> {
  return new Promise((resume) => waitingEvents.push(resume))
}

/** Releases the newest waiting event, which in turn releases the one before it. */
function triggerMenuAvailable(menu: Menu) {
  waitingEvents.pop()?.(menu)
}

export async function generateBasketEvent(
  { actionType, validBasketSubResponse }: BasketEventInfo,
  store: StoreRecord,
): Promise<KivBasketEvent | undefined> {
  const basket = validBasketSubResponse?.validateBasket?.basket
  // Such a call ends here, so it neither joins the stack nor releases anything from it, even when
  // its store record has a menu.
  if (!REPORTED_ACTIONS.has(actionType) || !basket) return undefined

  const menu = store.menu.length > 0 ? store.menu : await waitForMenuAvailable()
  // Runs before the event is built, so a throw in getCoupons or getProducts does not hold up the
  // events still waiting.
  triggerMenuAvailable(menu)

  return {
    totalPrice: basket.total ?? 0,
    discount: basket.totalDiscount,
    coupons: getCoupons(basket),
    products: getProducts(menu, basket),
  }
}

export function generateEmptyBasketEvent(): KivBasketEvent {
  return { totalPrice: 0 }
}

function getCoupons({ lines }: ReportedBasket): KivCoupon[] | undefined {
  const coupons = lines
    .filter((line) => line.type === 'BasketCoupon')
    .map(({ code, status, isLoyaltyRedemption }) => {
      if (!code && !isLoyaltyRedemption) throw new Error('Coupon has no code')
      // An empty code counts as no code, hence `||`; only a loyalty redemption gets this far
      // without one.
      return { code: code || KivConstants.LoyaltyRedemptionCouponCode, status }
    })
  return coupons.length > 0 ? coupons : undefined
}
