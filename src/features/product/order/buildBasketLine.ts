import type { BasketLine, BasketPortion } from '#/ordering/basket/basketRecords'
import { newLine } from '#/ordering/basket/newLine'
import type { CustomisedProduct } from '#/ordering/product/customisedItem'
import type { PortionDraft } from '../draft/ProductItemContext'

/** A product of its default size goes without a size code. */
export function buildProductLine(quantity: number, item: CustomisedProduct): BasketLine {
  const { size, ...choices } = item.changes ?? {}
  return newLine({
    quantity,
    productCode: item.code,
    media: { name: item.media?.name ?? '' },
    sizeCode: size?.add || undefined,
    ...choices,
  })
}

function toPortion({ code, media, changes }: CustomisedProduct): BasketPortion {
  const { size, base, ...choices } = changes ?? {}
  return { productCode: code, media: { name: '', ...media }, ...choices }
}

/** A half-and-half line: size and crust belong to the whole pizza, everything else to its halves. */
export function buildBasketLine(
  quantity: number,
  portion: PortionDraft,
  left: CustomisedProduct,
  right: CustomisedProduct,
): BasketLine {
  const { size, base } = portion.changes ?? {}
  return newLine({
    quantity,
    productCode: portion.code,
    media: { name: portion.media?.name ?? '' },
    sizeCode: size?.add ?? portion.defaultSize,
    base,
    portions: [toPortion(left), toPortion(right)],
  })
}
