// The titles of the checkout's steps, as text keys.
const MY_ORDER_TITLE = 'basket:my order header'
export const MY_DETAILS_TITLE = 'My Details'
export const PAYMENT_TITLE = 'Payment'
const CONFIRM_TITLE = 'BreadcrumbConfirm'
export const TRACKER_TITLE = 'OrderPlaced'
export const PLACE_ORDER_TITLE = 'PlaceOrder'
export const TWO_TAP_CHECKOUT_TITLE = 'TwoTapCheckoutTitle'

const STEP_INDEX = new Map([
  [MY_DETAILS_TITLE, 1],
  [PAYMENT_TITLE, 2],
  [PLACE_ORDER_TITLE, 2],
  [TRACKER_TITLE, 3],
])

export const getTitleMappingIndex = (title: string) => STEP_INDEX.get(title) ?? 0

/** An order that costs nothing is confirmed rather than paid. */
export function getBreadcrumbTitlesMyOrder(total: number | null | undefined, lineCount: number): string[] {
  const isFree = total === 0 && lineCount > 0
  return [MY_ORDER_TITLE, MY_DETAILS_TITLE, isFree ? CONFIRM_TITLE : PAYMENT_TITLE]
}
