/*
 * Draws the product menu and connects its cards to the basket. Each focus requests the menu; the
 * categories come from the store, are narrowed by the route's filterList if there is one, and go
 * to the tabs together with the handlers for adding a product or a voucher. The same narrowed
 * categories serve the lookups behind useAddToBasket, so cards and basket work from one list.
 */
import { StackActions, useIsFocused, useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect } from 'react'
import { Screen } from '#/components/screen/Screen'
import { OrderDetailHeader } from '#/features/basket/header/OrderDetailHeader'
import { useRedeemVoucher } from '#/features/offers/useRedeemVoucher'
import type { BaseProduct } from '#/ordering/menu/menuCategory'
import { getBaseProductPrice, getMenuItemByCode, getVoucherCategory } from '#/ordering/menu/voucherCategory'
import { getRoute, navigationRef } from '#/services/routing/navigationRef'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getCategoriesWithProductBrief } from '#/state/selectors/menuSelectors'
import { colours } from '#/theme/colours'
import { MenuTopTabContainer } from './categories/MenuTopTabContainer'
import { MenuCheckoutBar } from './footer/MenuCheckoutBar'
import { MenuFooter } from './footer/MenuFooter'
import { MissingMenu } from './MissingMenu'
import type { ProductMenuParams } from './ProductMenuParams'
import { useAddToBasket } from './useAddToBasket'

/**
 * The whole menu by category, or the products that may fill one slot of a voucher.
 * It does not read the basket: only the bar and the footer do, so that adding redraws no card.
 */
export function ProductMenuScene() {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const route = useRoute<RouteProp<Record<'productMenu' | 'voucherMenu', ProductMenuParams | undefined>>>()
  const { filterList, lineData, voucherMenuType, voucherNo, voucherItemNo } = route.params ?? {}
  // An empty filterList still makes this a voucher menu; testing its length instead would turn a
  // slot without products into the full menu.
  const filtered = filterList !== undefined
  const voucherSlot = { voucherNo, voucherItemNo }
  // Checkout hangs on the route's name and not on the filter, so a productMenu opened with a
  // filterList keeps its bar.
  const allowsCheckout = route.name !== 'voucherMenu'
  useCloseUnderQuickCart(filtered)

  // The scene judges whether the menu is missing by this full list. A filter that matches nothing
  // therefore does not bring up the loading screen.
  const menu = useAppSelector(getCategoriesWithProductBrief)
  const categories = filterList ? getVoucherCategory(filterList, menu) : menu
  // Both lookups search the narrowed categories, so in a voucher menu they work from what
  // getVoucherCategory returned and not from the whole menu.
  const getMenuItem = (code: string) => getMenuItemByCode(categories, code)
  const getBaseProductPriceFromMenu = (base: BaseProduct | undefined) => getBaseProductPrice(categories, base)

  // The arguments go by position, and voucherItemNo comes before voucherNo, the reverse of
  // voucherSlot; swapping them would go unnoticed by the types, as both are optional numbers.
  const onAddToBasket = useAddToBasket(
    lineData,
    filterList,
    voucherItemNo,
    voucherNo,
    getMenuItem,
    getBaseProductPriceFromMenu,
  )
  const onAddVoucher = useRedeemVoucher('Offers')

  return (
    <Screen
      screenName="menu"
      screenClass="menu-scene"
      backgroundColor={colours.backgroundColor}
      onFocusEffect={() => void dispatch(rootActions.fetchMenu.request())}
      headerComponent={
        <OrderDetailHeader trackingId="menu-view-header" canGoBack goBack={() => navigation.goBack()} />
      }
    >
      {menu.length === 0 ? (
        <MissingMenu />
      ) : (
        <MenuTopTabContainer
          categories={categories}
          request={route.params}
          filtered={filtered}
          lineData={lineData}
          voucherSlot={voucherSlot}
          voucherMenuType={voucherMenuType}
          getBaseProductPrice={getBaseProductPriceFromMenu}
          onAddToBasket={onAddToBasket}
          onAddVoucher={onAddVoucher}
          footer={<MenuFooter allowsCheckout={allowsCheckout} />}
        />
      )}
      {allowsCheckout && <MenuCheckoutBar />}
    </Screen>
  )
}

/** A voucher menu that the quick cart has covered must not be waiting behind it. */
function useCloseUnderQuickCart(isVoucherMenu: boolean) {
  const navigation = useNavigation()
  const isFocused = useIsFocused()

  // The effect does not read isFocused; it is a dependency so that the check runs again when focus
  // changes, which is when the quick cart may have come in front. The full menu is left where it
  // is.
  useEffect(() => {
    const [currentRoute] = getRoute(navigationRef)
    if (isVoucherMenu && currentRoute === 'quickCart') navigation.dispatch(StackActions.pop())
  }, [isFocused, isVoucherMenu, navigation])
}
