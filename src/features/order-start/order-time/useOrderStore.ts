import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { useAppSelector } from '#/state/hooks'
import { selectCurrentStoreError, selectSelectedCurrentStore } from '#/state/selectors/storeSelectors'
import { useStoreFetchError } from '../stores/useStoreFetchError'

/** The first and the latest store of the order; the state holds none while a store is being reloaded. */
function useSeenStores() {
  const current = useAppSelector(selectSelectedCurrentStore)
  const [seen, setSeen] = useState<{ first?: StoreRecord; latest?: StoreRecord }>({})
  if (current && current !== seen.latest) setSeen({ first: seen.first ?? current, latest: current })
  return { firstStore: seen.first, store: seen.latest }
}

/** The order's store. When it cannot be loaded, the screen is left. */
export function useOrderStore() {
  const navigation = useNavigation()
  // The screen stays in the stack beneath the menu, from where it must neither speak nor navigate.
  const isFocused = useIsFocused()
  const storeError = useAppSelector(selectCurrentStoreError)
  const showStoreFetchError = useStoreFetchError()

  const mustLeave = isFocused && storeError !== undefined
  const leave = useEffectEvent(() => {
    showStoreFetchError()
    if (navigation.canGoBack()) navigation.goBack()
  })
  useEffect(() => {
    if (mustLeave) leave()
  }, [mustLeave])

  return useSeenStores()
}
