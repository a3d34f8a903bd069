import { useState } from 'react'
import type { BasketLine } from '#/ordering/basket/basketRecords'
import { getProductItemSignature } from '#/ordering/basket/lineIdentity'
import type { OrderableItem } from '#/ordering/menu/menuRecords'
import { screenReader } from '#/platform/screen-reader'
import { useReportProduct } from '#/reporting/reports/useReportProduct'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket, selectBasketError } from '#/state/selectors/basketSelectors'
import { findLineIndex, isLowestPricedBasketLine } from './lineLookups'
import { runRemoval, settleLastPresses, useLastPress } from './pressPacing'

type Options = { lineData: BasketLine; item?: OrderableItem; isVoucherLine?: boolean; voucherCode?: string }

/** Removing a line and changing its quantity, which work alike for every kind of line. */
export function useLineActions({ lineData, item, isVoucherLine, voucherCode }: Options) {
  const store = useAppStore()
  // Not the whole basket: a change to one line would redraw all the others.
  const isLowestPriced = useAppSelector((state) => isLowestPricedBasketLine(lineData, getBasket(state)))
  const isPriceComing = useAppSelector(
    (state) => getBasket(state).total === null && !selectBasketError(state),
  )
  const { reportProductRemoveFromCart } = useReportProduct()
  const hasQuantityChanger = useFeatureBool('BasketQuantityChanger')
  const { lastPress, cancelLastPress } = useLastPress()
  // The basket takes a quantity only once the taps stop.
  const [chosenQuantity, setChosenQuantity] = useState<number>()

  const readBasket = () => getBasket(store.getState())

  function remove() {
    cancelLastPress()
    setChosenQuantity(undefined)
    // A quantity that was just chosen for another line must still find that line in its place.
    settleLastPresses()
    void reportProductRemoveFromCart([item ?? lineData], readBasket().id, voucherCode)
    store.dispatch(
      rootActions.removeLineFromBasket({ itemSignatureToRemove: getProductItemSignature(lineData) }),
    )
  }

  function onQuantityChange(quantity: number) {
    const drawnIndex = readBasket().lines.indexOf(lineData)
    setChosenQuantity(quantity)
    lastPress(() => {
      setChosenQuantity(undefined)
      const lineIndex = findLineIndex(readBasket().lines, lineData, drawnIndex)
      if (lineIndex === undefined) return
      store.dispatch(rootActions.updateBasketLineQuantity({ lineIndex, quantity }))
      screenReader.say(`${lineData.media.name}, ${quantity}`)
    })
  }

  return {
    isBasketQuantityChangerEnabled: hasQuantityChanger && !isVoucherLine && isLowestPriced,
    quantity: chosenQuantity ?? lineData.quantity,
    // Edits and swaps find their line again by what it orders, and the backend's answer may still word that anew.
    awaitsPrice: isPriceComing || chosenQuantity !== undefined,
    removeThisLine: () => runRemoval(store, remove),
    onQuantityChange,
  }
}
