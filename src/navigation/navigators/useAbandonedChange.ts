import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { isStillChoosing } from '#/flows/isCurrentOrderValid'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectIsBasketKnownToSite } from '#/state/selectors/basketSelectors'
import { getStoreNumber, selectIsOrderStarted } from '#/state/selectors/orderSelectors'

/**
 * A manual search can open above the menu and choose its method, and the customer can back out of it. The
 * basket and the menu then follow the details as they stand, or wait on home if these are incomplete.
 */
export function useAbandonedChange(): void {
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const store = useAppStore()

  useEffect(() => {
    const state = store.getState()
    if (!isFocused || selectIsOrderStarted(state) || !getStoreNumber(state)) return
    if (isStillChoosing(state)) navigation.navigate('home')
    else if (!selectIsBasketKnownToSite(state)) {
      store.dispatch(rootActions.validateBasket.request())
      store.dispatch(rootActions.fetchMenu.request())
    }
  }, [isFocused, navigation, store])
}
