import type { TFunction } from 'i18next'
import { useEffect, useEffectEvent } from 'react'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { formatETA, getETAForPreOrder } from '#/ordering/times/estimatedTimes'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'
import { selectSelectedDeliveryAddress } from '#/state/selectors/basketSelectors'
import { usePreOrderEta } from './usePreOrderEta'

type Inputs = {
  serviceMethodTitle: string
  serviceMethod: ServiceMethod
  currentStore: StoreRecord | undefined
  /** Whether the ordering times are loading. */
  loading: boolean
  t: TFunction
}

function getETAEnabled(isFlagOn: boolean, store: StoreRecord | undefined): boolean {
  const feature = store?.features?.find(({ featureName }) => featureName === 'EstimatedTimeInOrderTime')
  return isFlagOn && feature?.isEnabled === true
}

export function useEstimatedTimeInOrder({
  serviceMethodTitle,
  serviceMethod,
  currentStore,
  loading,
  t,
}: Inputs) {
  const isFlagOn = useFeatureBool(`Estimated${serviceMethod}TimeInOrderTime`)
  const address = useAppSelector(selectSelectedDeliveryAddress)?.customerAddress
  const { fetchPreOrderEstimate, results, loading: isEstimating, called, error } = usePreOrderEta()
  const { reportEstimatedOrderTime } = useReportCheckout()

  const isEnabled = getETAEnabled(isFlagOn, currentStore)
  const isLoading = loading || isEstimating
  // After a failure the results are still those of the store before.
  const range = error ? undefined : results
  const { text, reportLabel } = formatETA(getETAForPreOrder, range?.min, range?.max, isLoading || !called, t)

  const storeNo = currentStore?.storeNo
  const estimate = useEffectEvent((store: number, method: ServiceMethod) =>
    fetchPreOrderEstimate(store, method, address),
  )
  useEffect(() => {
    if (isEnabled && storeNo) void estimate(storeNo, serviceMethod)
  }, [isEnabled, storeNo, serviceMethod])

  const isSettled = isEnabled && called && !isLoading
  const report = useEffectEvent(() => reportEstimatedOrderTime(reportLabel))
  useEffect(() => {
    if (isSettled) void report()
  }, [isSettled, results])

  return {
    estimatedTimeInOrderTitle: t('preOrderEtaTitle', {
      method: serviceMethodTitle,
      defaultValue: 'Estimated {{method}} Duration',
    }),
    estimatedTimeInOrderTimeEnabled: isEnabled,
    loadingEstimatedTimeInOrder: isLoading,
    estimatedTimeInOrderText: text,
  }
}
