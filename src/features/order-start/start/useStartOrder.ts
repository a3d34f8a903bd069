import { useEffect, useRef, useState } from 'react'
import type { WhenReady } from '#/packages/address-feature/contexts/AddressDispatchContext'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectSelectedDeliveryAddress } from '#/state/selectors/basketSelectors'
import { getStoreNumber, selectIsOrderStarted } from '#/state/selectors/orderSelectors'
import { useStoreFetchError } from '../stores/useStoreFetchError'
import { useStoreLookup } from '../stores/useStoreLookup'
import { planStart, type Slot, type StoreStatus } from './planStart'
import { useSaveLastOrder } from './useSaveLastOrder'
import { useStartOrderAction } from './useStartOrderAction'

type Diversion = { state: 'Diverting'; time: string }

/** Where every way of starting an order ends. The method, store and address are in the order already. */
export function useStartOrder() {
  const appStore = useAppStore()
  const followsDiversions = useFeatureBool('ServiceMethodOverrides')
  const { getStore } = useStoreLookup()
  const { reportStoreDiverted } = useReportCheckout()
  const showStoreFetchError = useStoreFetchError()
  const onStartOrderAction = useStartOrderAction()
  const saveLastOrder = useSaveLastOrder()
  const [diversion, setDiversion] = useState<Diversion>()
  const attempt = useRef<AbortController>(undefined)

  useEffect(() => () => attempt.current?.abort(), [])

  function moveOrderTo(store: StoreRecord) {
    const state = appStore.getState()
    if (getStoreNumber(state) === store.storeNo) return
    reportStoreDiverted(state.currentOrderDetailsReducer.orderId, getStoreNumber(state), store.storeNo)
    // A pickup point belongs to the store that it was chosen with.
    appStore.dispatch(rootActions.savePickupStoreLocationId(undefined))
    appStore.dispatch(rootActions.setStore(store))
  }

  function overrideCustomerAddressStoreNo(storeNo: number) {
    const address = selectSelectedDeliveryAddress(appStore.getState())
    if (!address) return
    appStore.dispatch(rootActions.addCustomerAddress({ ...address, storeNo, saved: false, hidden: false }))
  }

  const getOrderId = () => appStore.getState().currentOrderDetailsReducer.orderId

  /** Gives nothing if the load fails, which the customer is told, or if another start or order comes first. */
  async function loadDivertedStore(storeNo: number, time: string, signal: AbortSignal) {
    const orderId = getOrderId()
    setDiversion({ state: 'Diverting', time })
    const outcome = await getStore(storeNo)
    if (signal.aborted) return undefined
    setDiversion(undefined)
    if (getOrderId() !== orderId) return undefined
    if (!outcome?.data) showStoreFetchError()
    return outcome?.data
  }

  /** Tells whether the order has started. Without a slot, it is for as soon as possible. */
  async function startOrder(
    slot?: Slot | null,
    storeStatus?: StoreStatus | null,
    whenReady: WhenReady = (start) => start(),
  ): Promise<boolean> {
    attempt.current?.abort()
    attempt.current = new AbortController()
    const { signal } = attempt.current
    setDiversion(undefined)

    const { time, divertToStoreNo } = planStart(slot, storeStatus)
    const isDiverted = followsDiversions && divertToStoreNo !== undefined
    const divertedStore = isDiverted ? await loadDivertedStore(divertToStoreNo, time, signal) : undefined
    if (isDiverted && !divertedStore) return false

    let hasStarted = false
    whenReady(() => {
      const isRestart = selectIsOrderStarted(appStore.getState())
      if (divertedStore) moveOrderTo(divertedStore)
      onStartOrderAction(time)
      // A diversion passes, so the address is remembered with its own store. At a restart, it may already have the other.
      if (!isRestart) saveLastOrder()
      if (divertedStore) overrideCustomerAddressStoreNo(divertedStore.storeNo)
      hasStarted = true
    })
    return hasStarted
  }

  return { startOrder, currentOrderTime: diversion?.time, divertState: diversion?.state }
}
