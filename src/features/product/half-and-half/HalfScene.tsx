import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useLayoutEffect, useState } from 'react'
import { Screen } from '#/components/screen/Screen'
import type { BasketLine } from '#/ordering/basket/basketRecords'
import { isPortionMenuItem } from '#/ordering/menu/menuItemKinds'
import type { MenuItemsByCode, PortionMenuItemOld } from '#/ordering/menu/menuRecords'
import { useReportProduct } from '#/reporting/reports/useReportProduct'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { usePortionSides } from '../draft/PortionSidesContext'
import { useProductItem } from '../draft/ProductItemContext'
import { useAddToOrder } from '../order/useAddToOrder'
import type { HalfRouteParams } from '../routeParams'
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

  const code = params.itemCode || (params.item?.code ?? params.lineData?.productCode)
  const named = code ? (menuItems?.[code] ?? params.item) : firstOnMenu
  const isReady = menuItems !== undefined && isPortionMenuItem(named)

  useEffect(() => {
    if (!isReady) navigation.goBack()
  }, [isReady, navigation])

  if (!isReady) return null
  return (
    <HalfBuilder
      key={JSON.stringify([named.code, params.lineData])}
      product={named}
      menuItems={menuItems}
      params={params}
    />
  )
}

/** Puts the starting pizza into the holders, and gives the frame once it is there. */
function useOpenedPortion({ portion, left, right }: HalfPizza, isEditing: boolean) {
  const { portionItem, setPortionItem } = useProductItem()
  const { setLeftItem, setRightItem } = usePortionSides()

  useLayoutEffect(() => {
    // An edited line never inherits a half from an earlier pizza, even if its own has left the menu.
    if (right || isEditing) setRightItem(right)
    if (left || isEditing) setLeftItem(left)
    setPortionItem(portion)
    return () => setPortionItem(undefined)
  }, [portion, left, right, isEditing, setLeftItem, setRightItem, setPortionItem])

  return portionItem
}

type Props = { product: PortionMenuItemOld; menuItems: MenuItemsByCode; params: HalfRouteParams }

function HalfBuilder({ product, menuItems, params: { lineData, leftSide } }: Props) {
  const { colours } = useVantarosTheme()
  const { reportProductView } = useReportProduct()
  const hasSharedSauce = useFeatureBool('RestrictedHalfHalf', false)
  const addToOrder = useAddToOrder()
  const isEditing = lineData !== undefined
  useHalfHeader(product.media?.name ?? '')

  const [addOns, setAddOns] = useState<BasketLine[]>([])
  const [start] = useState((): HalfPizza =>
    lineData
      ? halfPizzaOfLine(product, lineData, menuItems, hasSharedSauce)
      : { portion: product, left: leftSide },
  )
  const portion = useOpenedPortion(start, isEditing)

  const saveToCart = (line: BasketLine) => addToOrder(line, lineData, addOns)

  return (
    <Screen
      screenName={`product${isEditing ? '-edit' : ''}-half-n-half`}
      screenClass="half-scene"
      onFocusEffect={() => reportProductView([product])}
      backgroundColor={colours.backgroundColor}
      statusBarStyle="dark-content"
      safeArea={false}
    >
      {portion?.media?.applicationImage && (
        <HalfScroller
          item={portion}
          quantity={lineData?.quantity}
          isEditing={isEditing}
          addToOrder={saveToCart}
          handleSelectedItems={setAddOns}
        />
      )}
    </Screen>
  )
}
