import { paymentStage } from '#/services/routing/paymentStage'
import { TIMEOUT_24HOUR } from '#/state/isOneDayAgo'
import type { RootState } from '#/state/rootReducer'
import { selectBasketLoadedAt, selectSelectedDeliveryAddress } from '#/state/selectors/basketSelectors'
import { selectBasketHeaderData, selectIsStillChoosing } from '#/state/selectors/orderSelectors'

/** The last validation is a day away, in either direction: the device's clock may have been set back. */
function isOrderTooOld(state: RootState): boolean {
  const loadedAt = selectBasketLoadedAt(state)
  return loadedAt !== undefined && Math.abs(Date.now() - Date.parse(loadedAt)) >= TIMEOUT_24HOUR
}

function lacksDeliveryAddress(state: RootState): boolean {
  const isDelivery = selectBasketHeaderData(state)?.serviceMethod === 'Delivery'
  return isDelivery && !selectSelectedDeliveryAddress(state)?.customerAddress
}

/**
 * Until the order is started, its address may still have to be chosen. An order that is being paid for may be placed
 * already, so it stays valid however old it is.
 */
export function isCurrentOrderValid(state: RootState): boolean {
  if (paymentStage() === 'paying') return true
  return !isOrderTooOld(state) && (selectIsStillChoosing(state) || !lacksDeliveryAddress(state))
}
