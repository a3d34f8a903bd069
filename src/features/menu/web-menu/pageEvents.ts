import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs'
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { formatCategory, formatProductCode } from '#/ordering/menu/menuCodes'
import type { NavigationState } from '#/platform/web-view/types'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { getBasket, selectBasketLoadedAt } from '#/state/selectors/basketSelectors'
import { getSavedCategoryCode, getSavedProductCode } from '#/state/selectors/deepLinkSelectors'

export type MenuWebParams = { navigateToBasket?: boolean }

type Routes = { storeMenu: MenuWebParams | undefined }
type Raise = (name: 'native-navigation' | 'native-basket-updated', detail: object) => void

/** Steers the page: back to the menu on a press of its tab, and to the basket when a screen asks for that. */
export function useNavigationEvents(
  raise: Raise,
  page: NavigationState | undefined,
  isPageReady: boolean,
): void {
  const navigation = useNavigation<BottomTabNavigationProp<Routes, 'storeMenu'>>()
  const { params } = useRoute<RouteProp<Routes>>()
  const { WEB_UBO_URL } = useCountryConfig()
  const wantsBasket = params?.navigateToBasket

  const onTabPress = useEffectEvent(() => {
    if (navigation.isFocused()) raise('native-navigation', { screen: 'menu' })
  })
  useEffect(() => navigation.addListener('tabPress', () => onTabPress()), [navigation])

  const showBasket = useEffectEvent(() => {
    if (!page?.url.includes(`${WEB_UBO_URL}/basket`)) raise('native-navigation', { screen: 'basket' })
    navigation.setParams({ navigateToBasket: false })
  })
  // A link can ask for the basket of an order that it has just started, whose page is still to load.
  useEffect(() => {
    if (wantsBasket && isPageReady) showBasket()
  }, [wantsBasket, isPageReady])
}

/** Hands a linked category or product to the page, once it listens. */
export function useLinkEvents(raise: Raise, isPageReady: boolean): void {
  const dispatch = useAppDispatch()
  const categoryCode = useAppSelector(getSavedCategoryCode)
  const productCode = useAppSelector(getSavedProductCode)
  const show = useEffectEvent((detail: object) => raise('native-navigation', detail))

  useEffect(() => {
    if (!isPageReady || !categoryCode) return
    show({ screen: 'menu', categoryCode: formatCategory(categoryCode) })
    dispatch(deepLinkActions.resetCategoryCode())
  }, [isPageReady, categoryCode, dispatch])

  useEffect(() => {
    if (!isPageReady || !productCode) return
    show({ screen: 'product', productCode: formatProductCode(productCode) })
    dispatch(deepLinkActions.resetProductCode())
  }, [isPageReady, productCode, dispatch])
}

/** The page loads the basket as first priced by itself. After any later pricing it is kept up to date. */
export function useBasketEvents(raise: Raise, page: NavigationState | undefined): void {
  const basket = useAppSelector(getBasket)
  const validationErrors = useAppSelector((state) => state.basketReducer.validationErrors)
  const loadedAt = useAppSelector(selectBasketLoadedAt)
  const firstLoadedAt = useRef<string>(undefined)
  const send = useEffectEvent((detail: object) => raise('native-basket-updated', detail))

  useEffect(() => {
    if (!firstLoadedAt.current) firstLoadedAt.current = loadedAt
    else if (loadedAt !== firstLoadedAt.current) send({ ...basket, validationErrors })
  }, [basket, validationErrors, loadedAt, page])
}
