import isEqual from 'lodash/isEqual'
import type { BasketEntry, BasketLine, BasketPortion } from '#/ordering/basket/basketRecords'
import { flattenBasketLines } from '#/ordering/basket/flattenBasket'
import { getProductItemSignature } from '#/ordering/basket/lineIdentity'
import { NO_SAUCE, type IngredientChange } from '#/ordering/product/customisedItem'

function ingredientCodes(changes: readonly IngredientChange[] | null | undefined): string[] {
  return (changes ?? []).map(({ action, code, quantity }) => `${action} ${quantity} ${code}`).sort()
}

function contentCodes({ productCode, sauce, toppings, options }: BasketPortion) {
  const sauceCode = sauce?.add || (sauce?.remove ? NO_SAUCE : null)
  return [productCode, sauceCode, ingredientCodes(toppings), ingredientCodes(options)]
}

/**
 * The signature that removes an edited line. A validation that lands during the edit renumbers, prices and
 * fills in the stored line, which is then known only by what it orders.
 */
export function getEditedLineSignature(
  entries: readonly BasketEntry[],
  edited: BasketLine,
  defaultSize: string | null | undefined,
): string {
  const lines = flattenBasketLines(entries)
  const signature = getProductItemSignature(edited)
  if (lines.some((line) => getProductItemSignature(line) === signature)) return signature

  const codesOf = (line: BasketLine) => [
    line.sizeCode || defaultSize,
    line.base?.add || null,
    contentCodes(line),
    (line.portions ?? []).map(contentCodes),
  ]
  const successor = lines.find((line) => isEqual(codesOf(line), codesOf(edited)))
  return successor ? getProductItemSignature(successor) : signature
}
