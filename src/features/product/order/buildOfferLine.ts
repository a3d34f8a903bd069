import type { BasketLine } from '#/ordering/basket/basketRecords'
import { newLine } from '#/ordering/basket/newLine'

type OfferedProduct = { name: string; itemCode: string; subItemCode?: string | null }

/** One of a product that an offer proposes, in the size that the offer names. */
export function buildOfferLine({ name, itemCode, subItemCode }: OfferedProduct): BasketLine {
  return newLine({
    quantity: 1,
    productCode: itemCode,
    media: { name },
    sizeCode: subItemCode || undefined,
  })
}
