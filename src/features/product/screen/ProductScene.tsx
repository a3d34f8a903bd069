/*
 * Turns the route's params into a product screen and carries out its save. The opening choices are
 * merged from the product, the line and the preselected items; the container works on them and
 * hands back a finished line, which is ordered with the add-ons kept here before the screen
 * leaves. A portion takes another way out, through `updatePortion`.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { Screen } from '#/components/screen/Screen'
import type { BasketLine } from '#/ordering/basket/basketRecords'
import { lineDataToProductChanges } from '#/ordering/basket/lineDataToProductChanges'
import type { CustomisedProduct } from '#/ordering/product/customisedItem'
import { useReportProduct } from '#/reporting/reports/useReportProduct'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { ProductItemProvider } from '../draft/ProductItemContext'
import { updateItemForNoSauce } from '../draft/updateItemForNoSauce'
import { useAddToOrder } from '../order/useAddToOrder'
import { useNavigateToBasket } from '../useNavigateToBasket'
import { ProductContainer } from './ProductContainer'
import { useCloseScreenAndAbove } from './useCloseScreenAndAbove'
import { useRouteMenuStackParams } from './useRouteMenuStackParams'

const BASKET_DELAY_MS = 1000

/** The basket opens even if the customer has closed the screen in the meantime, but no other screen closes. */
function useLeaveAfterSave(isFromVoucherMenu: boolean) {
  const navigation = useNavigation()
  const closeScreenAndAbove = useCloseScreenAndAbove()
  const navigateToBasket = useNavigateToBasket()
  const hasQuickCart = useFeatureBool('QuickCartEnabled')

  return () => {
    // Without the focus check, a customer who has already moved on would be pulled back to the top
    // of the stack.
    if (isFromVoucherMenu && navigation.isFocused()) navigation.dispatch(StackActions.popToTop())
    // After a voucher menu the basket opens only as a quick cart; otherwise the return to the top
    // is all that happens.
    if (isFromVoucherMenu && !hasQuickCart) return

    // The timer is not cleared when the screen unmounts, and the opening of the basket relies on
    // that.
    setTimeout(() => {
      closeScreenAndAbove()
      navigateToBasket(true)
    }, BASKET_DELAY_MS)
  }
}

export function ProductScene({ product }: { product: CustomisedProduct }) {
  const {
    lineData,
    voucherSlot,
    filtered,
    voucherMenuType,
    preselectedCustomisableItems,
    isPortion,
    isCorvelPortion,
    updatePortion,
  } = useRouteMenuStackParams()
  const { colours } = useVantarosTheme()
  const { reportProductView } = useReportProduct()
  const addToOrder = useAddToOrder({ lineData, voucherSlot, filtered })
  // The comparison is with undefined, so even a type with a falsy value would count as a voucher
  // menu.
  const leave = useLeaveAfterSave(voucherMenuType !== undefined)

  // Kept apart from the draft, because add-ons are lines of their own and are ordered beside the
  // product.
  const [addOns, setAddOns] = useState<BasketLine[]>([])
  // The initialiser runs on the first render only, so a menu that loads later does not reset the
  // choices the screen opened with.
  const [changableItem] = useState(() =>
    lineDataToProductChanges(
      product,
      lineData && updateItemForNoSauce(lineData),
      preselectedCustomisableItems,
    ),
  )
  // A swap in a voucher opens one product with the line of another.
  const isEditing = lineData?.productCode === product.code

  function saveToCart(line: BasketLine) {
    addToOrder(line, addOns)
    leave()
  }

  return (
    <Screen
      screenName={['product', isPortion && 'portion', isEditing && 'edit', product.code]
        .filter(Boolean)
        .join('-')}
      screenClass="product-scene"
      onFocusEffect={() => reportProductView([product])}
      backgroundColor={colours.backgroundColor}
      statusBarStyle="dark-content"
      safeArea={false}
    >
      {(product.media?.largeImage ?? product.media?.applicationImage) && (
        <ProductItemProvider initialItem={changableItem}>
          <ProductContainer
            item={product}
            changableItem={changableItem}
            quantity={lineData?.quantity}
            isEditing={isEditing}
            isPortion={isPortion}
            isCorvelPortion={isCorvelPortion}
            addToOrder={saveToCart}
            onCustomize={updatePortion}
            handleSelectedItems={setAddOns}
          />
        </ProductItemProvider>
      )}
    </Screen>
  )
}
