/*
 * Decides whether a basket's total reaches the minimum order and, if not, words the refusal. The
 * minimum comes from the basket or else from the store's price for the service method. It is then
 * compared with the total and formatted for the locale.
 */
import type { TFunction } from 'i18next'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import type { ServiceMethod } from '../order/orderHeader'
import { getFormattedPrice } from '../prices/getFormattedPrice'

type Store = Pick<StoreRecord, 'priceInfo'> | null | undefined

function getMinimumOrderForMethod(serviceMethod: ServiceMethod | undefined, store: Store): number {
  const { minOrderPriceDelivery, minOrderPricePickup } = store?.priceInfo ?? {}
  // A method other than Delivery, or none, takes the pickup price. A store without a price gives
  // 0, which no total from 0 upwards can miss.
  return (serviceMethod === 'Delivery' ? minOrderPriceDelivery : minOrderPricePickup) ?? 0
}

/** `t` is of the "checkout" namespace. */
function formatMinimumErrorText(
  serviceMethod: ServiceMethod,
  minimum: number,
  t?: TFunction,
  locale = 'en-AU',
): string {
  // The method's name stands in mid-sentence, so it is translated first and then put in lower
  // case: Delivery becomes delivery.
  const method = (t?.(serviceMethod) ?? serviceMethod).toLowerCase()
  const minimumValue = getFormattedPrice(minimum, locale)
  if (!t) return `Sorry, your order does not meet the minimum ${method} amount of ${minimumValue}`
  return t('Minimum order error message', {
    defaultValue: 'Sorry, your order does not meet the minimum {{method}} amount of {{minimumValue}}',
    method,
    minimumValue,
  })
}

/** The empty text when the minimum is met. The basket's own minimum, even 0, replaces the store's. */
export function getMinimumOrderError(
  total: number | null | undefined,
  serviceMethod: ServiceMethod = 'Pickup',
  store?: Store,
  basketMinimum?: number | null,
  t?: TFunction,
  locale?: string,
): string {
  const minimum = basketMinimum ?? getMinimumOrderForMethod(serviceMethod, store)
  // A total equal to the minimum passes: 20 against 20 gives the empty text. A total not yet known
  // counts as 0 and so misses a minimum above 0.
  return minimum > (total ?? 0) ? formatMinimumErrorText(serviceMethod, minimum, t, locale) : ''
}
