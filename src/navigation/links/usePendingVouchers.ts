import { useEffect, useEffectEvent } from 'react'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectPendingCoupons } from '#/state/selectors/basketSelectors'
import { getPendingSelectedPickupStore, hasSettledStore } from '#/state/selectors/deepLinkSelectors'

/** Takes the customer to the basket while its queued vouchers are priced. */
export function usePendingVouchers(): void {
  const { dispatch, getState } = useAppStore()
  const hasWebMenu = useFeatureBool('NativeAppMenuWebView')
  const queue = useAppSelector(selectPendingCoupons)
  const linkedStoreNo = useAppSelector(getPendingSelectedPickupStore)

  const redeem = useEffectEvent(() => {
    if (!hasSettledStore(getState())) return
    if (hasWebMenu) navigate('storeMenu', { navigateToBasket: true })
    else navigate('menuTabNavigator', { screen: 'myOrder' })
    dispatch(rootActions.validateBasket.request())
  })

  useEffect(() => {
    if (queue.length > 0) redeem()
  }, [queue, linkedStoreNo])
}
