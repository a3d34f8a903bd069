import { useStoreFetchError } from '#/features/order-start/stores/useStoreFetchError'
import { useStoreSelect } from '#/features/order-start/stores/useStoreSelect'
import type { StartTurn } from '#/packages/address-feature/core/useLatestTurn'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import type { PickupStoreLine } from '../stores/pickupStoreLines'

/** Makes the order a pickup at once. Hands the store on when it has loaded, unless the customer has typed on. */
export function useChoosePickupStore(startPick: StartTurn, onCompletePickup?: (storeNo: number) => void) {
  const dispatch = useAppDispatch()
  const { getStore } = useStoreSelect()
  const showStoreFetchError = useStoreFetchError()
  const { reportStoreSelected } = useReportCheckout()

  return async ({ additionalData }: PickupStoreLine) => {
    const isLatest = startPick()
    const locationId = additionalData?.locations[0]?.locationId
    dispatch(rootActions.selectServiceMethod({ serviceMethod: 'Pickup' }))

    const outcome = await getStore(additionalData?.storeNo ?? 0, undefined, locationId)
    if (!isLatest() || !outcome) return
    if (!outcome.data) return showStoreFetchError()
    dispatch(rootActions.savePickupStoreLocationId(locationId))
    dispatch(rootActions.setStore(outcome.data))
    reportStoreSelected(outcome.data.storeNo)
    onCompletePickup?.(outcome.data.storeNo)
  }
}
