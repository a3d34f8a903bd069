/*
 * Gathers what a screen shows about a store: its status texts, worked out from the service method
 * and opening hours, and its number, address, name and type.
 */
import { useTranslation } from '../contexts/AddressFeatureContext'
import type { OrderingTimeSlots, ServiceMethod } from '../core/orderRecords'
import type { StoreRecord } from '../core/storeRecord'
import { getFormattedStoreName } from '../formatting/orderTexts'
import { getStoreStatusTexts } from './storeStatusTexts'

export function useStoreDetails(
  serviceMethod: ServiceMethod | undefined,
  store: StoreRecord | undefined,
  openingHours: OrderingTimeSlots | undefined,
  locale: string,
) {
  const { t } = useTranslation('timed-order')
  const texts = getStoreStatusTexts(serviceMethod, store, openingHours, t, locale)

  // The status message is set again after the spread, so without a store it is undefined whatever
  // getStoreStatusTexts returned.
  return {
    ...texts,
    storeNo: store?.storeNo,
    storeAddress: store?.media?.displayAddress,
    storeInformation: store?.media?.name ? getFormattedStoreName(t, store.media.name) : undefined,
    storeStatusMessage: store && texts.storeStatusMessage,
    storeType: store?.storeType,
  }
}
