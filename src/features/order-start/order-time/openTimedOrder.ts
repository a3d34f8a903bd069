import { navigateWithKey } from '#/services/routing/navigateWithKey'

/** Choosing the same store or address again returns to the order-time screen that is already open. */
export function openTimedOrder(uid: number | string, params?: ReactNavigation.RootParamList['timedOrder']) {
  navigateWithKey('timedOrder', `TIMED_ORDER_${uid}`, params)
}
