/*
 * Turns a priced basket into plain data with a fixed set of fields. The vouchers are worked out
 * from the lines first, and that list is then handed to flattenLine, where a line finds its
 * voucher slot by its own number. The small helpers copy named fields one by one, so a field added
 * to a basket record does not show up in the result until it is copied here too.
 */
import type { Basket, BasketLine, Surcharge } from '#/ordering/basket/basketRecords'
import { flattenBasketCoupons, flattenBasketLines } from '#/ordering/basket/flattenBasket'
import type { IngredientChange, SwapChange } from '#/ordering/product/customisedItem'

type VoucherSummary = ReturnType<typeof flattenBasketCoupons>[number]

function flattenSurcharges(surcharges: Surcharge[] | null | undefined) {
  // Null and undefined pass through as they are, and an empty list stays an empty list.
  return surcharges && surcharges.map(({ code, price }) => ({ code, price }))
}

function flattenIngredients(changes: IngredientChange[] | null | undefined) {
  return changes && changes.map(({ action, code, quantity }) => ({ action, code, quantity }))
}

function flattenSwap(change: SwapChange | null | undefined) {
  // An empty or null add becomes undefined, while remove is handed on unchanged.
  return change ? { add: change.add || undefined, remove: change.remove } : undefined
}

/**
 * A line belongs to the first voucher with a slot that lists its number. A line that fills no slot
 * gives undefined.
 */
function getVoucherNo(vouchers: VoucherSummary[], lineNo: number) {
  return vouchers.find(({ items }) => items.some(({ products }) => products.includes(lineNo)))?.couponNo
}

function getVoucherItemNo(vouchers: VoucherSummary[], lineNo: number) {
  const voucherNo = getVoucherNo(vouchers, lineNo)
  const voucher = vouchers.find(({ couponNo }) => couponNo === voucherNo)
  return voucher?.items.find(({ products }) => products.includes(lineNo))?.voucherItemNo
}

function flattenLine(line: BasketLine, vouchers: VoucherSummary[]) {
  return {
    lineNo: line.itemNo,
    price: line.totalPrice ?? 0,
    productCode: line.productCode,
    sizeCode: line.sizeCode || undefined,
    quantity: line.quantity,
    voucherNo: getVoucherNo(vouchers, line.itemNo),
    voucherItemNo: getVoucherItemNo(vouchers, line.itemNo),
    toppings: flattenIngredients(line.toppings),
    options: flattenIngredients(line.options),
    base: flattenSwap(line.base),
    sauce: flattenSwap(line.sauce),
    portions:
      line.portions &&
      line.portions.map((portion) => ({
        productCode: portion.productCode,
        sauce: flattenSwap(portion.sauce),
        toppings: flattenIngredients(portion.toppings),
        surcharges: flattenSurcharges(portion.surcharges),
      })),
  }
}

/**
 * A priced basket as one flat list of lines, each naming the voucher slot that it fills.
 * @public
 */
export function flattenBasketToInitialise(basket: Basket | null | undefined) {
  // A missing basket and one without lines give the same answer, so callers have a single empty
  // case.
  if (!basket?.lines.length) return undefined

  const vouchers = flattenBasketCoupons(basket.lines)
  return {
    total: basket.total,
    totalDiscount: basket.totalDiscount,
    surcharges: flattenSurcharges(basket.surcharges),
    minimumPrice: 0,
    coupons: vouchers.map(({ couponNo, code }) => ({ couponNo: couponNo ?? 0, code })),
    lines: flattenBasketLines(basket.lines).map((line) => flattenLine(line, vouchers)),
  }
}
