/*
 * Turns the service method into the translated titles, button texts and picker labels for ordering
 * now and for ordering later. Both exported functions only compute from their arguments and call
 * no React hook.
 */
import type { TFunction } from 'i18next'
import type { ServiceMethod } from '../core/orderRecords'

/**
 * Only 'Pickup' gives the pickup word; 'Delivery' and undefined both give 'Deliver'.
 */
const methodWord = (serviceMethod: ServiceMethod | undefined, t: TFunction) =>
  t(serviceMethod === 'Pickup' ? 'Pick Up' : 'Deliver')

export function useOrderNowDescriptions(serviceMethod: ServiceMethod | undefined, t: TFunction) {
  const method = methodWord(serviceMethod, t)
  // Picks the translation key as well as its fallback: 'Delivery' looks up '(method) ASAP', while
  // 'Pickup' and undefined look up '(method) Now'.
  const timeWord = serviceMethod === 'Delivery' ? 'ASAP' : 'Now'
  return {
    serviceMethodTitle: method,
    primaryTitle: t(`(method) ${timeWord}`, { method, defaultValue: `{{method}} ${timeWord}` }),
    startOrderButtonText: t('Start Order', { defaultValue: 'Start Order' }),
  }
}

export function useOrderLaterDescriptions(
  serviceMethod: ServiceMethod | undefined,
  t: TFunction,
  method: string,
) {
  // The last three texts use the caller's `method` as it stands; `primaryTitle` derives its own
  // word from `serviceMethod`.
  return {
    primaryTitle: serviceMethod
      ? t('(method) Later', { method: methodWord(serviceMethod, t) })
      : t('Later Time'),
    orderDatePickerTitle: t('Order Date'),
    orderDatePlaceHolder: t('ChooseDate'),
    orderTimePickerTitle: t('Order Time'),
    orderTimePlaceHolder: t('ChooseTime'),
    startOrderButtonText: t('Start Order'),
    laterTitle: t('SimplifiedOrderSchedule', { method }),
    nowButtonTitle: t('SimplifiedOrderNow', { method }),
    laterButtonTitle: t('SimplifiedOrderLater', { method }),
  }
}

export type OrderLaterDescriptions = ReturnType<typeof useOrderLaterDescriptions>
