/*
 * Decides which half-and-half product to show, works out the pizza to start from and sends the
 * finished line to the order. HalfScene reads the route and the menu, and mounts HalfBuilder only
 * once both yield a portion product. HalfBuilder computes the starting pizza once and puts its
 * halves into the providers from which the scroller reads and changes the draft. On saving, the
 * line comes back up to saveToCart, which adds it and then closes or changes screens.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Screen } from '#/components/screen/Screen'
import type { BasketLine } from '#/ordering/basket/basketRecords'
import { lineDataToProductChanges } from '#/ordering/basket/lineDataToProductChanges'
import { isPortionMenuItem } from '#/ordering/menu/menuItemKinds'
import type { MenuItemsByCode, PortionMenuItemOld } from '#/ordering/menu/menuRecords'
import { useReportProduct } from '#/reporting/reports/useReportProduct'
import { useFeatureBool } from '#/services/flags/useFeature'
import { goBack, navigate, navigationRef } from '#/services/routing/navigationRef'
import { useAppSelector } from '#/state/hooks'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { PortionSidesProvider } from '../draft/PortionSidesContext'
import { ProductItemProvider } from '../draft/ProductItemContext'
import { useAddToOrder } from '../order/useAddToOrder'
import type { HalfRouteParams } from '../routeParams'
import { useNavigateToBasket } from '../useNavigateToBasket'
import { halfPizzaOfLine, type HalfPizza } from './halfPizza'
import { HalfScroller } from './HalfScroller'
import { useHalfHeader } from './useHalfHeader'
import { usePortionItem } from './usePortionItem'

/** The half-and-half screen for the product that the route names, else the menu's first. It closes without one. */
export function HalfScene() {
  const navigation = useNavigation()
  const params = useRoute<RouteProp<Record<string, HalfRouteParams | undefined>>>().params ?? {}
  const menuItems = useAppSelector((state) => state.menuReducer.menuItems)
  const firstOnMenu = usePortionItem()

  // An empty itemCode counts as missing, so the code then comes from the item, and failing that
  // from the edited line.
  const code = params.itemCode || (params.item?.code ?? params.lineData?.productCode)
  // A code that the menu lacks falls back to the route's own item, never to the first on the menu.
  // With no such item the screen closes.
  const named = code ? (menuItems?.[code] ?? params.item) : firstOnMenu
  const isReady = menuItems !== undefined && isPortionMenuItem(named)

  // Going back is a side effect and has to wait until after the draw, so the scene draws nothing
  // in the meantime.
  useEffect(() => {
    if (!isReady) navigation.goBack()
  }, [isReady, navigation])

  if (!isReady) return null
  // HalfBuilder reads its starting pizza only when it mounts, so a changed product, line, left
  // half or preselection has to remount it. The key compares by content: a new object with equal
  // contents keeps the pizza being built.
  return (
    <HalfBuilder
      key={JSON.stringify([
        named.code,
        params.lineData,
        params.leftSide?.code,
        params.preselectedCustomisableItems,
      ])}
      product={named}
      menuItems={menuItems}
      params={params}
    />
  )
}

type Props = { product: PortionMenuItemOld; menuItems: MenuItemsByCode; params: HalfRouteParams }

function HalfBuilder({ product, menuItems, params }: Props) {
  const { lineData, leftSide, filtered, preselectedCustomisableItems } = params
  const navigation = useNavigation()
  const navigateToBasket = useNavigateToBasket()
  const { colours } = useVantarosTheme()
  const { reportProductView } = useReportProduct()
  const hasSharedSauce = useFeatureBool('RestrictedHalfHalf')
  const addToOrder = useAddToOrder(params)
  const isEditing = lineData !== undefined
  useHalfHeader(product.media?.name ?? '')

  // Kept here because the add-ons are picked inside the scroller but ordered together with the
  // pizza in saveToCart.
  const [addOns, setAddOns] = useState<BasketLine[]>([])
  // An edited line brings both halves with it. A new pizza has at most a left half, and its right
  // half starts empty.
  const [start] = useState((): HalfPizza =>
    lineData
      ? halfPizzaOfLine(product, lineData, menuItems, hasSharedSauce)
      : {
          portion: lineDataToProductChanges(product, null, preselectedCustomisableItems),
          left: leftSide,
        },
  )

  function saveToCart(line: BasketLine) {
    addToOrder(line, addOns)
    // The order is added first. Going back only while this screen has focus avoids closing some
    // other screen that has come to the front.
    if (navigation.isFocused()) {
      navigation.goBack()
      // Beneath lies the screen of the pizza that became a half. Left open, it would offer that pizza once more.
      if (leftSide && navigationRef.getCurrentRoute()?.name === 'product') goBack()
    }
    // The voucher menu lies over the basket, in the basket's own stack.
    if (filtered) navigate('basket')
    // Waits a frame so that the navigation above goes first. A plain new pizza skips this and just
    // returns to where it was started.
    if (filtered || isEditing) requestAnimationFrame(() => navigateToBasket())
  }

  return (
    <Screen
      screenName={`product${isEditing ? '-edit' : ''}-half-n-half`}
      screenClass="half-scene"
      onFocusEffect={() => reportProductView([product])}
      backgroundColor={colours.backgroundColor}
      statusBarStyle="dark-content"
      safeArea={false}
    >
      {product.media?.applicationImage && (
        <PortionSidesProvider initialLeft={start.left} initialRight={start.right}>
          <ProductItemProvider>
            <HalfScroller
              item={start.portion}
              quantity={lineData?.quantity}
              isEditing={isEditing}
              addToOrder={saveToCart}
              handleSelectedItems={setAddOns}
            />
          </ProductItemProvider>
        </PortionSidesProvider>
      )}
    </Screen>
  )
}
