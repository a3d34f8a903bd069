import type { DeliverySearchStoreQuery } from '#/graphql/generated/types'
import { mapDeliverySearchStoreResult } from '#/packages/address-feature/delivery-search/position/useStoreDeliverySearch'

/** The store that delivers to an address, or why none does. */
export type StoreDetails =
  { storeNo: number; errorCode?: undefined } | { storeNo?: undefined; errorCode: string }

const UNKNOWN_ERROR = 'UnknownError'

/** Unlike the address package, this search passes the backend's own reason on. */
export function toStoreDetails(
  answer: NonNullable<DeliverySearchStoreQuery['deliverySearchStore']>,
): StoreDetails {
  if (!answer.canDeliver) return { errorCode: answer.canNotDeliverCode || UNKNOWN_ERROR }
  const { storeNo } = mapDeliverySearchStoreResult({ deliverySearchStore: answer })
  return storeNo ? { storeNo } : { errorCode: UNKNOWN_ERROR }
}
