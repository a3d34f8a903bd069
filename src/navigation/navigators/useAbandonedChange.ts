import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectAwaitsPrice } from '#/state/selectors/basketSelectors'
import { selectIsStillChoosing } from '#/state/selectors/orderSelectors'

/** The menu belongs to a started order. Whoever comes back to it without a start has given up their change. */
export function useAbandonedChange(): void {
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const { dispatch, getState } = useAppStore()

  useEffect(() => {
    if (!isFocused || !selectIsStillChoosing(getState())) return
    dispatch(rootActions.resumeOrder())
    // An older version saved the change without the order.
    if (selectIsStillChoosing(getState())) return navigation.navigate('home')
    if (selectAwaitsPrice(getState())) dispatch(rootActions.validateBasket.request())
    dispatch(rootActions.fetchMenu.request())
  }, [isFocused, navigation, dispatch, getState])
}
