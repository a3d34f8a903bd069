/*
 * Opens the product or category that a link left in the state, as soon as there is a menu to show
 * it in. Both hooks watch the code together with the menu's state, so it does not matter whether
 * the link or the menu comes first. With a native menu the code is cleared once its screen is
 * opened, while a web menu is only brought to the front.
 */
import { useEffect, useEffectEvent } from 'react'
import { useSpotlight } from '#/components/app-frame/SpotlightProvider'
import { getCategoryIndex } from '#/features/menu/getCategoryIndex'
import { useNavigateToProduct } from '#/features/product/useNavigateToProduct'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { useAppDispatch, useAppSelector, useAppStore } from '#/state/hooks'
import { getSavedCategoryCode, getSavedProductCode } from '#/state/selectors/deepLinkSelectors'
import { getCategoriesWithProductBrief, getTopLevelMenuCategories } from '#/state/selectors/menuSelectors'

/** The page shows the product or the category, and clears its code. */
const showWebMenu = () => navigate('menuTabNavigator', { screen: 'storeMenu' })

/** Opens a linked product once there is a menu to take it from. */
export function useShowProduct(): void {
  const dispatch = useAppDispatch()
  const hasWebMenu = useFeatureBool('NativeAppMenuWebView')
  const code = useAppSelector(getSavedProductCode)
  const hasMenu = useAppSelector((state) => getTopLevelMenuCategories(state).length > 0)
  const item = useAppSelector((state) => (code ? state.menuReducer.menuItems?.[code] : undefined))
  // A product that the menu does not list is still opened, by its code alone. The empty code is a
  // mere placeholder, as the effect returns before navigating without one.
  const navigateToProduct = useNavigateToProduct({ product: item ?? { code: code ?? '' } })

  const show = useEffectEvent(() => {
    navigateToProduct()
    dispatch(deepLinkActions.resetProductCode())
  })

  useEffect(() => {
    // Clearing the code runs the effect again, which ends here.
    if (!code) return
    if (hasWebMenu) showWebMenu()
    else if (hasMenu) show()
  }, [code, hasWebMenu, hasMenu])
}

/** Opens a linked category once the menu has it. A code that no menu has yet keeps waiting. */
export function useShowProductCategory(): void {
  const { dispatch, getState } = useAppStore()
  const { hideOverlay } = useSpotlight()
  const hasWebMenu = useFeatureBool('NativeAppMenuWebView')
  const code = useAppSelector(getSavedCategoryCode)
  const isOnMenu = useAppSelector((state) =>
    getTopLevelMenuCategories(state).some((page) => page.code === code),
  )

  const show = useEffectEvent((pageCode: string) => {
    hideOverlay()
    if (hasWebMenu) return showWebMenu()
    // The index counts within the categories that have tiles. If the first of three pages has
    // none, the third is at index 1, not 2.
    navigate('productMenu', { index: getCategoryIndex(getCategoriesWithProductBrief(getState()), pageCode) })
    dispatch(deepLinkActions.resetCategoryCode())
  })

  useEffect(() => {
    if (code && (hasWebMenu || isOnMenu)) show(code)
  }, [code, hasWebMenu, isOnMenu])
}
