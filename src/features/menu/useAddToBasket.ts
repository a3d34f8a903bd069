import { useNavigation } from '@react-navigation/native'
import { Keyboard } from 'react-native'
import { useSizeChanges } from '#/features/product/draft/useSizeChanges'
import { useBasketLines } from '#/features/product/order/useBasketLines'
import { useNavigateToBasket } from '#/features/product/useNavigateToBasket'
import type { BasketLine } from '#/ordering/basket/basketRecords'
import { countProduct } from '#/ordering/basket/findLeftOutLines'
import { flattenBasketLines } from '#/ordering/basket/flattenBasket'
import { newLine } from '#/ordering/basket/newLine'
import type { ProductBrief, ProductChoice, SwapSetProduct } from '#/ordering/menu/menuCategory'
import { getSwapType } from '#/ordering/prices/voucherSurcharge'
import { screenReader } from '#/platform/screen-reader'
import { EventSourceType, useReportProduct } from '#/reporting/reports/useReportProduct'
import { useAppStore } from '#/state/hooks'
import { getBasket, getBasketBrief, getCoupons } from '#/state/selectors/basketSelectors'
import type { CardContext } from './cards/CardContext'
import { getOptionChanges } from './getOptionChanges'

/** Puts a card's choice into the basket, in place of `lineData` when that is given. */
export function useAddToBasket(
  lineData: BasketLine | undefined,
  filterList: SwapSetProduct[] | undefined,
  voucherItemNo: number | undefined,
  voucherNo: number | undefined,
  getMenuItem: (code: string) => ProductBrief | undefined,
  getBaseProductPriceFromMenu: CardContext['getBaseProductPrice'],
) {
  const navigation = useNavigation()
  const store = useAppStore()
  const { addLine, replaceLine } = useBasketLines()
  const navigateToBasket = useNavigateToBasket()
  const { getBasketLineBaseSwap } = useSizeChanges()
  const { reportProductAddToCart, reportProductRemoveFromCart } = useReportProduct()

  function toLine(choice: ProductChoice): BasketLine {
    const { product, quantity, size, base } = choice
    return newLine({
      quantity,
      productCode: product.code,
      media: { name: product.name },
      sizeCode: size,
      base: getBasketLineBaseSwap(product, base, size),
      options: getOptionChanges(choice),
    })
  }

  return function onAddToBasket(choice: ProductChoice, extraSurcharge?: number) {
    // The order bar, which shows that the dish has been added, makes way for the keyboard.
    Keyboard.dismiss()
    const add = toLine(choice)
    const slot = { voucherNo, voucherItemNo }
    // Read at the press: a subscription would give every card a new callback whenever the basket changes.
    const basketId = getBasketBrief(store.getState()).id
    const voucherCode = getCoupons(store.getState())[0]?.code

    if (lineData) {
      const swapType = getSwapType(extraSurcharge, lineData, getMenuItem, getBaseProductPriceFromMenu)
      void reportProductRemoveFromCart([lineData], basketId, voucherCode, swapType)
      void reportProductAddToCart([add], EventSourceType.ReplaceInCart, basketId, voucherCode, swapType)
      replaceLine({ line: lineData, ...slot }, add, slot)
    } else {
      void reportProductAddToCart([add], EventSourceType.MenuItem, basketId, voucherCode)
      addLine(add, slot)
    }
    const count = countProduct(add.productCode, flattenBasketLines(getBasket(store.getState()).lines))
    screenReader.say(`${add.media.name}, ${count}`)

    if (filterList) {
      navigation.goBack()
      navigateToBasket()
    }
  }
}
