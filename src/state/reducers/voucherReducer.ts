import { createReducer } from '@reduxjs/toolkit'
import differenceWith from 'lodash/differenceWith'
import type { Basket } from '#/ordering/basket/basketRecords'
import { rootActions } from '../rootActions'
import type { SwapSet } from '../types'

function isSameSlot(a: SwapSet, b: SwapSet) {
  return a.voucherCode === b.voucherCode && a.itemNo === b.itemNo
}

function getSwapSetProductsNotCached(known: SwapSet[], basket: Basket): SwapSet[] {
  const slots = basket.lines.flatMap((line) =>
    line.type === 'BasketCoupon' ? line.items.map(({ itemNo }) => ({ voucherCode: line.code, itemNo })) : [],
  )
  return differenceWith(slots, known, isSameSlot)
}

export const voucherReducer = createReducer<{ swapSets: SwapSet[] }>({ swapSets: [] }, (builder) =>
  builder
    .addCase(rootActions.validateBasket.success, ({ swapSets }, { payload }) => {
      swapSets.push(...getSwapSetProductsNotCached(swapSets, payload.validateBasket.basket))
    })
    .addCase(rootActions.swapSetProductsCached, ({ swapSets }, { payload }) => {
      for (const fetched of payload) {
        const entry = swapSets.find((slot) => !slot.cached && isSameSlot(slot, fetched))
        if (entry) entry.cached = true
      }
    }),
)
