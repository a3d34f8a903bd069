import type { Store } from '@reduxjs/toolkit'
import { findEditedLine, type PlacedLine } from '#/features/product/order/findEditedLine'
import { flattenBasketLines } from '#/ordering/basket/flattenBasket'
import { screenReader } from '#/platform/screen-reader'
import type { RootState } from '#/state/rootReducer'
import { getBasket } from '#/state/selectors/basketSelectors'
import { getDefaultSizes } from '#/state/selectors/menuSelectors'
import { nextPricing } from '../place-order/nextPricing'

/** By product, the latest press without an answer. Those before it get the same one. */
const latestPresses = new Map<string, PlacedLine>()

/**
 * Called right after a press has changed a line: tells a screen reader how much of it the basket holds. That is known
 * only once it is priced, as the backend may lower a quantity or leave a product out.
 */
export async function answerPress(store: Store<RootState>, pressed: PlacedLine): Promise<void> {
  const { name } = pressed.line.media
  latestPresses.set(name, pressed)
  await nextPricing(store)
  if (latestPresses.get(name) !== pressed) return
  latestPresses.delete(name)

  const { lines } = getBasket(store.getState())
  const { line } = findEditedLine(lines, pressed, getDefaultSizes(store.getState()))
  if (flattenBasketLines(lines).includes(line)) screenReader.say(`${name}, ${line.quantity}`)
}
