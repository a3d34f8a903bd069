import minBy from 'lodash/minBy'
import type { BasketCoupon, BasketCouponItem, BasketEntry, BasketLine } from './basketRecords'
import { flattenBasketLines, isBasketCoupon, isBasketLine } from './flattenBasket'
import { getProductItemSignature, isSame, type DefaultSizes } from './lineIdentity'

type Entries = readonly BasketEntry[] | null | undefined

function replaceSlotLines(
  entries: readonly BasketEntry[],
  slot: BasketCouponItem,
  lines: BasketLine[],
): BasketEntry[] {
  return entries.map((entry) =>
    isBasketCoupon(entry) && entry.items.includes(slot)
      ? { ...entry, items: entry.items.map((item) => (item === slot ? { ...slot, lines } : item)) }
      : entry,
  )
}

/** Lines and vouchers share one numbering. */
function getMaxItemNoFromLines(entries: Entries): number {
  const numbers = (entries ?? []).flatMap((entry) =>
    isBasketCoupon(entry)
      ? [entry.couponNo, ...flattenBasketLines([entry]).map((line) => line.itemNo)]
      : [entry.itemNo],
  )
  return Math.max(0, ...numbers)
}

function findSlot(entries: readonly BasketEntry[], voucherNo?: number | null, voucherItemNo?: number | null) {
  const voucher = entries.filter(isBasketCoupon).find(({ couponNo }) => couponNo === voucherNo)
  return voucher?.items.find(({ itemNo }) => itemNo === voucherItemNo)
}

function addPlainLine(entries: readonly BasketEntry[], line: BasketLine, defaultSizes?: DefaultSizes) {
  const equals = entries.filter(isBasketLine).filter((entry) => isSame(entry, line, defaultSizes))
  const cheapest = minBy(equals, ({ totalPrice }) => totalPrice || -1)
  if (!cheapest) return [...entries, line]
  const index = entries.indexOf(cheapest)
  return entries.map((entry, at) =>
    at === index ? { ...cheapest, quantity: cheapest.quantity + line.quantity } : entry,
  )
}

/** Puts the line into the voucher's slot that is named, if the basket has it; else into an equal line or at the end. */
export function addItemToBasket(
  entries: Entries,
  line: BasketLine,
  voucherNo?: number | null,
  voucherItemNo?: number | null,
  defaultSizes?: DefaultSizes,
): BasketEntry[] {
  if (!entries) return []
  const slot = findSlot(entries, voucherNo, voucherItemNo)
  if (!slot) return addPlainLine(entries, line, defaultSizes)
  const itemNo = getMaxItemNoFromLines(entries) + 1
  return replaceSlotLines(entries, slot, [...slot.lines, { ...line, itemNo }])
}

/** Removes every plain line of the signature, and the first such line in a voucher. */
export function removeItemFromBasket(entries: Entries, signature: string): BasketEntry[] {
  const matches = (line: BasketLine) => getProductItemSignature(line) === signature
  const kept = (entries ?? []).filter((entry) => !(isBasketLine(entry) && matches(entry)))
  const slot = kept
    .filter(isBasketCoupon)
    .flatMap(({ items }) => items)
    .find(({ lines }) => lines.some(matches))
  if (!slot) return kept
  const index = slot.lines.findIndex(matches)
  return replaceSlotLines(
    kept,
    slot,
    slot.lines.filter((_line, at) => at !== index),
  )
}

/** Takes the voucher out and leaves its products in its place, as plain lines. */
export function removeVoucherFromBasket(
  entries: Entries,
  { code, couponNo }: Pick<BasketCoupon, 'code' | 'couponNo'>,
): BasketEntry[] {
  if (!entries) return []
  const index = entries.findIndex(
    (entry) => isBasketCoupon(entry) && entry.code === code && entry.couponNo === couponNo,
  )
  return entries.flatMap((entry, at): BasketEntry[] => (at === index ? flattenBasketLines([entry]) : [entry]))
}
