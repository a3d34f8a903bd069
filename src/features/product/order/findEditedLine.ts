import sortBy from 'lodash/sortBy'
import type { BasketEntry, BasketLine, VoucherSlot } from '#/ordering/basket/basketRecords'
import { isBasketCoupon } from '#/ordering/basket/flattenBasket'
import { getProductItemSignature, isAlike, isSame, type DefaultSizes } from '#/ordering/basket/lineIdentity'

/** A line with the voucher slot that holds it. A loose line has none. */
export type PlacedLine = VoucherSlot & { line: BasketLine }

export type EditedLine = PlacedLine & {
  /** The basket's lines as the edit began, this one among them. */
  linesBefore?: readonly BasketLine[]
}

function placedLinesOf(entry: BasketEntry): PlacedLine[] {
  if (!isBasketCoupon(entry)) return [{ line: entry }]
  return entry.items.flatMap(({ itemNo, lines }) =>
    lines.map((line) => ({ line, voucherNo: entry.couponNo, voucherItemNo: itemNo })),
  )
}

/**
 * An edited line as the basket holds it now, with how many of its pizzas belong to others. A validation that lands during
 * the edit renumbers and prices the stored lines, words them in its own way, merges those of one kind, and can move them
 * into or out of a voucher. So each line of before looks for the one that it has most in common with, and those that find
 * an equal choose first.
 */
export function findEditedLine(
  entries: readonly BasketEntry[],
  { linesBefore = [], ...edited }: EditedLine,
  defaultSizes: DefaultSizes,
): { place: PlacedLine; others: number } {
  const seats = entries.flatMap(placedLinesOf).map((place) => ({ place, taken: 0, others: 0 }))

  function findSeat({ line, voucherNo, voucherItemNo }: PlacedLine) {
    const signature = getProductItemSignature(line)
    const free = seats.filter(
      ({ place, taken }) => taken < place.line.quantity && isAlike(place.line, line, defaultSizes),
    )
    return sortBy(free, [
      ({ place }) => getProductItemSignature(place.line) !== signature,
      ({ place }) => !isSame(place.line, line, defaultSizes),
      ({ place }) => !isSame({ ...place.line, base: line.base, sauce: line.sauce }, line, defaultSizes),
      ({ place }) => place.line.sauce?.add !== line.sauce?.add,
      ({ place }) => place.line.base?.add !== line.base?.add,
      ({ place }) => place.voucherNo !== voucherNo,
      ({ place }) => place.voucherItemNo !== voucherItemNo,
    ]).at(0)
  }

  const signature = getProductItemSignature(edited.line)
  const position = linesBefore.findIndex((line) => getProductItemSignature(line) === signature)
  const others: PlacedLine[] = linesBefore.filter((_, index) => index !== position).map((line) => ({ line }))
  const hasNoEqual = ({ line }: PlacedLine) =>
    !seats.some(({ place }) => isSame(place.line, line, defaultSizes))

  let found: (typeof seats)[number] | undefined
  for (const seeker of sortBy<PlacedLine>([edited, ...others], hasNoEqual)) {
    const seat = findSeat(seeker)
    if (!seat) continue
    seat.taken += seeker.line.quantity
    if (seeker === edited) found = seat
    else seat.others += seeker.line.quantity
  }
  return found ?? { place: edited, others: 0 }
}
