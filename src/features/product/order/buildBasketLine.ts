import type { BasketLine, BasketPortion } from '#/ordering/basket/basketRecords'
import type { CustomisedProduct } from '#/ordering/product/customisedItem'
import type { PortionDraft } from '../draft/ProductItemContext'

// The backend numbers and prices a line when it validates the basket.
function newLine(quantity: number, { code, media }: CustomisedProduct | PortionDraft): BasketLine {
  return {
    quantity,
    productCode: code,
    itemNo: 0,
    type: 'BasketLine',
    media: { name: media?.name ?? '' },
    totalPrice: null,
  }
}

function contentsOf({ changes: { sauce, toppings, options } = {} }: CustomisedProduct) {
  return { ...(sauce && { sauce }), ...(toppings && { toppings }), ...(options && { options }) }
}

/** A product of its default size goes without a size code. */
export function buildProductLine(quantity: number, item: CustomisedProduct): BasketLine {
  const { size, base } = item.changes ?? {}
  return {
    ...newLine(quantity, item),
    ...(size?.add && { sizeCode: size.add }),
    ...(base && { base }),
    ...contentsOf(item),
  }
}

function toPortion(half: CustomisedProduct): BasketPortion {
  return { productCode: half.code, media: { name: '', ...half.media }, ...contentsOf(half) }
}

/** A half-and-half line: size and crust belong to the whole pizza, everything else to its halves. */
export function buildBasketLine(
  quantity: number,
  portion: PortionDraft,
  left: CustomisedProduct,
  right: CustomisedProduct,
): BasketLine {
  const { size, base } = portion.changes ?? {}
  return {
    ...newLine(quantity, portion),
    sizeCode: size?.add ?? portion.defaultSize,
    portions: [toPortion(left), toPortion(right)],
    ...(base && { base }),
  }
}
