import { useEffect, useRef, useState } from 'react'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectSelectedDeliveryAddress } from '#/state/selectors/basketSelectors'
import { getStoreNumber } from '#/state/selectors/orderSelectors'
import { selectCurrentStoreError } from '#/state/selectors/storeSelectors'
import { useStoreFetchError } from '../stores/useStoreFetchError'
import { useStoreLookup } from '../stores/useStoreLookup'
import { planStart, type Slot, type StoreStatus } from './planStart'
import { useSaveLastOrder } from './useSaveLastOrder'
import { useStartOrderAction } from './useStartOrderAction'
import { whenState } from './whenState'

type Diversion = { state: 'Diverting' | 'Diverted'; time: string }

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

  /** Tells whether the order is at the store now. Its header follows only once the store flow has run. */
  async function moveOrderTo(store: StoreRecord, time: string, signal: AbortSignal) {
    const state = appStore.getState()
    if (getStoreNumber(state) === store.storeNo) return true

    reportStoreDiverted(state.currentOrderDetailsReducer.orderId, getStoreNumber(state), store.storeNo)
    appStore.dispatch(rootActions.setStore(store))
    setDiversion({ state: 'Diverted', time })
    await whenState(
      appStore,
      (next) => getStoreNumber(next) === store.storeNo || selectCurrentStoreError(next) !== undefined,
      signal,
    )
    return getStoreNumber(appStore.getState()) === store.storeNo
  }

  function overrideCustomerAddressStoreNo(storeNo: number) {
    const address = selectSelectedDeliveryAddress(appStore.getState())
    if (!address) return
    appStore.dispatch(rootActions.addCustomerAddress({ ...address, storeNo, saved: false, hidden: false }))
  }

  async function startDiverted(storeNo: number, time: string, signal: AbortSignal) {
    setDiversion({ state: 'Diverting', time })
    const outcome = await getStore(storeNo)
    if (signal.aborted) return
    const hasMoved = outcome?.data && (await moveOrderTo(outcome.data, time, signal))
    if (signal.aborted) return

    setDiversion(undefined)
    if (!hasMoved) return showStoreFetchError()
    onStartOrderAction(time)
    overrideCustomerAddressStoreNo(storeNo)
    await saveLastOrder(signal)
  }

  /** Without a slot, the order is for as soon as possible. */
  function startOrder(slot?: Slot | null, storeStatus?: StoreStatus | null): void {
    attempt.current?.abort()
    attempt.current = new AbortController()
    const { signal } = attempt.current
    const { time, divertToStoreNo } = planStart(slot, storeStatus)

    if (followsDiversions && divertToStoreNo) {
      void startDiverted(divertToStoreNo, time, signal)
    } else {
      setDiversion(undefined)
      onStartOrderAction(time)
      void saveLastOrder(signal)
    }
  }

  return { startOrder, currentOrderTime: diversion?.time, divertState: diversion?.state }
}
