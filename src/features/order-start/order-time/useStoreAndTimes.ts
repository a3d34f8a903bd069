import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { useAppSelector } from '#/state/hooks'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import { selectCurrentStoreError, selectSelectedCurrentStore } from '#/state/selectors/storeSelectors'
import { useStoreFetchError } from '../stores/useStoreFetchError'
import { useTimedOrder } from './useTimedOrder'

/** The first and the latest store of the order; the state holds none while a store is being reloaded. */
function useSeenStores() {
  const current = useAppSelector(selectSelectedCurrentStore)
  const [seen, setSeen] = useState<{ first?: StoreRecord; latest?: StoreRecord }>({})
  if (current && current !== seen.latest) setSeen({ first: seen.first ?? current, latest: current })
  return { firstStore: seen.first, store: seen.latest }
}

/** The order's store with its ordering times. When the store cannot be loaded, the screen is left. */
export function useStoreAndTimes() {
  const navigation = useNavigation()
  // The screen stays in the stack beneath the menu, from where it must neither speak nor navigate.
  const isFocused = useIsFocused()
  const serviceMethod = useAppSelector((state) => selectBasketHeaderData(state)?.serviceMethod ?? 'Pickup')
  const storeError = useAppSelector(selectCurrentStoreError)
  const { firstStore, store } = useSeenStores()
  const { fetchOrderingTimes, openingHours, loading, hasFailed } = useTimedOrder()
  const showStoreFetchError = useStoreFetchError()

  const storeNo = store?.storeNo
  function loadTimes() {
    if (storeNo) void fetchOrderingTimes(storeNo, serviceMethod)
  }
  const loadOnChange = useEffectEvent(loadTimes)
  useEffect(() => loadOnChange(), [storeNo, serviceMethod])

  const mustLeave = isFocused && storeError !== undefined
  const leave = useEffectEvent(() => {
    showStoreFetchError()
    if (navigation.canGoBack()) navigation.goBack()
  })
  useEffect(() => {
    if (mustLeave) leave()
  }, [mustLeave])

  return { serviceMethod, store, firstStore, openingHours, loading, hasFailed, retry: loadTimes }
}
