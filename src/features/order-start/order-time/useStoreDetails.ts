import type { TFunction } from 'i18next'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import type { OrderingTimeSlots } from '#/packages/address-feature/core/orderRecords'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { getFormattedStoreName } from '#/packages/address-feature/formatting/orderTexts'
import { getStoreStatusTexts } from '#/packages/address-feature/order-time/storeStatusTexts'

export function useStoreDetails(
  serviceMethod: ServiceMethod,
  store: StoreRecord | undefined,
  openingHours: OrderingTimeSlots | undefined,
  t: TFunction,
  locale: string,
) {
  const texts = getStoreStatusTexts(serviceMethod, store, openingHours, t, locale)
  const isSuspended = openingHours?.currentStoreStatus === 'ClosedNoOrderingAvailable'

  return {
    ...texts,
    storeNo: store?.storeNo ?? 0,
    storeAddress: store?.media?.displayAddress ?? '',
    storeInformation: getFormattedStoreName(t, store?.media?.name),
    storeOpensAtMessage: texts.storeOpensAtMessage ?? (isSuspended ? t('OrdersResumeAt') : undefined),
    storeType: store?.storeType ?? 'Fixed',
  }
}
