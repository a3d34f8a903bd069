/*
 * Shows the top-level menu categories as tiles, under the header with the order details. Each time
 * the screen gains focus it requests the menu, and the categories then come from the store. On
 * mounting, a hook also offers the confirmation of the order details.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { Screen } from '#/components/screen/Screen'
import { OrderDetailHeader } from '#/features/basket/header/OrderDetailHeader'
import { useDisplayingConfirmOrderDetails } from '#/features/order-start/last-order/useDisplayingConfirmOrderDetails'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getTopLevelMenuCategories } from '#/state/selectors/menuSelectors'
import { colours } from '#/theme/colours'
import { MissingMenu } from './MissingMenu'
import { TopLevelMenuContainer } from './top-level/TopLevelMenuContainer'

export function ConnectedTopLevelMenuScene() {
  const navigation = useNavigation()
  const { params } = useRoute<RouteProp<Pick<ReactNavigation.RootParamList, 'topLevelMenu'>>>()
  const dispatch = useAppDispatch()
  // An empty list covers both a menu still loading and one that failed; MissingMenu tells the two
  // apart by the error in the store.
  const categories = useAppSelector(getTopLevelMenuCategories)
  useConfirmOrderDetailsOnArrival()

  return (
    <Screen
      screenName="top-level-menu"
      screenClass="top-level-menu-scene"
      backgroundColor={colours.backgroundColor}
      onFocusEffect={() => void dispatch(rootActions.fetchMenu.request())}
      headerComponent={
        <OrderDetailHeader
          trackingId="top_level_menu-view-header"
          canGoBack={params?.canGoBack}
          goBack={() => navigation.goBack()}
        />
      }
    >
      {categories.length > 0 ? <TopLevelMenuContainer categories={categories} /> : <MissingMenu />}
    </Screen>
  )
}

/** A customer who lands on the menu at launch is asked whether the remembered order details still hold. */
function useConfirmOrderDetailsOnArrival() {
  const dispatch = useAppDispatch()
  const { displayingConfirmOrderDetails } = useDisplayingConfirmOrderDetails()
  // As an effect event it sees the latest callback without being a dependency, so a new callback
  // on a later render does not offer the confirmation again.
  const offerConfirmation = useEffectEvent(() => displayingConfirmOrderDetails())

  useEffect(() => {
    offerConfirmation()
    // Clearing the flag on unmount marks the journey as no longer starting on the menu.
    return () => void dispatch(rootActions.setDidStartUserJourneyOnMenu(false))
  }, [dispatch])
}
