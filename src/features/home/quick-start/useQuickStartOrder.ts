import { selectDelivery } from '#/features/delivery-address/selectDelivery'
import { openTimedOrder } from '#/features/order-start/order-time/openTimedOrder'
import { useSelectPickup } from '#/features/order-start/start/useSelectPickup'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectCurrentStore } from '#/state/selectors/storeSelectors'
import { quickStartAddress } from './quickStartAddress'
import { useHomePageQuickStartTooltip } from './useHomePageQuickStartTooltip'
import { useViewMyOrder } from './useViewMyOrder'

export type QuickStartOrder = ReturnType<typeof useQuickStartOrder>

/** One tap from home to the order time, at the address or the store of the last order. */
export function useQuickStartOrder() {
  const dispatch = useAppDispatch()
  const reports = useReportCheckout()
  const isSwitchedOn = useFeatureBool('HomepageQuickStart')
  const selectPickup = useSelectPickup()
  const offersTracker = useViewMyOrder()
  const store = useAppSelector(selectCurrentStore)
  const address = quickStartAddress(useAppSelector((state) => state.lastOrderDetailsReducer.deliveryAddress))

  const lastDeliveryAddress = address?.displayAddress ?? ''
  const lastPickupAddress = store?.media?.displayAddress ?? ''
  const quickStartEnabled =
    isSwitchedOn && !offersTracker && Boolean(lastDeliveryAddress || lastPickupAddress)
  const quickStartTooltip = useHomePageQuickStartTooltip(quickStartEnabled)

  function quickStartDelivery() {
    if (!address) return
    dispatch(selectDelivery())
    dispatch(rootActions.addCustomerAddress(address))
    openTimedOrder(address.storeNo ?? 0)
    trackFeatureEvent('deliveryhomepagequickstart')
    void reports.reportQuickStartDeliverySelected()
  }

  function quickStartPickup() {
    if (!store) return
    selectPickup()
    dispatch(rootActions.setStore(store))
    openTimedOrder(store.storeNo, { storeNo: store.storeNo, method: 'Pickup' })
    trackFeatureEvent('pickuphomepagequickstart')
    void reports.reportQuickStartPickupSelected()
  }

  function initializeQuickStart() {
    if (quickStartEnabled) void reports.reportQuickStartInitialized()
  }

  return {
    quickStartEnabled,
    lastDeliveryAddress,
    lastPickupAddress,
    quickStartDelivery,
    quickStartPickup,
    quickStartTooltip,
    initializeQuickStart,
  }
}
