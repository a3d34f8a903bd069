import type { BasketLine } from '#/ordering/basket/basketRecords'

type OfferedProduct = { name: string; itemCode: string; subItemCode?: string | null }

/** One of a product that an offer proposes, in the size that the offer names. */
export function buildOfferLine({ name, itemCode, subItemCode }: OfferedProduct): BasketLine {
  return {
    quantity: 1,
    productCode: itemCode,
    itemNo: 0,
    type: 'BasketLine',
    media: { name },
    totalPrice: null,
    ...(subItemCode && { sizeCode: subItemCode }),
  }
}
