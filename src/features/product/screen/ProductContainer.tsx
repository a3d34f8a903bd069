/*
 * Holds the draft of one product and decides what a press on the bottom bar does with it. The
 * scroller changes the draft and the bar acts on it: a complete product becomes a basket line for
 * `addToOrder`, an incomplete one only raises an alert, and a portion hands its changes to
 * `onCustomize` without touching the basket. Both ways of saving set `isSaved`, which the scroller
 * and the bar share.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { BasketLine } from '#/ordering/basket/basketRecords'
import type { ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import type { CustomisedProduct, ProductChanges } from '#/ordering/product/customisedItem'
import { alerts } from '#/platform/alerts'
import { useProductDraft } from '../draft/useProductDraft'
import { BottomBar } from '../order/BottomBar'
import { buildProductLine } from '../order/buildBasketLine'
import { useReportAddToCart } from '../order/useReportAddToCart'
import { ProductScroller } from './ProductScroller'
import { useCloseScreenAndAbove } from './useCloseScreenAndAbove'

type Props = {
  /** The product as the menu lists it. */
  item: ProductMenuItemOld
  /** The product with the choices that the screen opens with. */
  changableItem: CustomisedProduct
  /**
   * Comes from the line being edited or swapped, and is undefined when there is none.
   */
  quantity?: number
  isEditing: boolean
  isPortion?: boolean
  isCorvelPortion?: boolean
  addToOrder: (line: BasketLine) => void
  onCustomize?: (changes: ProductChanges) => void
  handleSelectedItems: (lines: BasketLine[]) => void
}

export function ProductContainer({ changableItem, quantity, addToOrder, onCustomize, ...scroller }: Props) {
  const { isEditing, isPortion } = scroller
  const { t } = useTranslation('menu')
  const closeScreenAndAbove = useCloseScreenAndAbove()
  const reportAddToCart = useReportAddToCart()
  const draft = useProductDraft(changableItem)
  // Nothing sets this back to false, so a saved screen stays saved until it is unmounted.
  const [isSaved, setIsSaved] = useState(false)

  function refuseIncompleteProduct() {
    alerts.show(
      t('productOptionsIncompleteAlertTitle', 'Product incomplete'),
      t(
        'productOptionsIncompleteAlertBody',
        'You are required to make your selections before adding this product to the basket.',
      ),
      [{ text: t('OK') }],
    )
  }

  function saveProduct(chosenQuantity: number) {
    setIsSaved(true)
    addToOrder(buildProductLine(chosenQuantity, draft.item))
    // An edit replaces a line that the customer already had, so it is not reported as an addition.
    // A swap for another product is, because `isEditing` is false there.
    if (!isEditing) reportAddToCart(draft.item)
  }

  function savePortion() {
    if (!onCustomize) return
    setIsSaved(true)
    onCustomize(draft.item.changes ?? {})
    closeScreenAndAbove()
  }

  // A refusal leaves `isSaved` false, so the customer can make the missing choice and press again.
  const save = draft.isComplete ? saveProduct : refuseIncompleteProduct

  return (
    <>
      <ProductScroller {...scroller} testID="product-container" draft={draft} isSaved={isSaved} />
      <BottomBar
        testID="product-container-bottom-bar"
        name={draft.item.media?.name}
        onComplete={isPortion ? savePortion : save}
        initialQuantity={quantity}
        isPortionProduct={isPortion}
        isEditing={isEditing}
        isComplete={draft.isComplete}
        isSaved={isSaved}
      />
    </>
  )
}
