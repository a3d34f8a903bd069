/*
 * Checks where an edited line is found again once the basket has priced, renumbered or moved it,
 * and when a line with another crust may stand in for it.
 */
import { aLine, aVoucher } from '#test/orderingRecords'
import { findEditedLine } from './findEditedLine'

/**
 * Names the size that the edited line leaves out; the default sizes make the two equal.
 */
const priced = (itemNo: number) => aLine('BREAD', { itemNo, sizeCode: 'REGULAR', totalPrice: 5, base: null })
const voucher = aVoucher(2, [[priced(3)], [priced(4)]])

test.each([
  ['in its own slot', [priced(1), voucher], { voucherNo: 2, voucherItemNo: 2 }, 4],
  [
    'in its voucher, when its slot holds another',
    [priced(1), voucher],
    { voucherNo: 2, voucherItemNo: 3 },
    3,
  ],
  ['among the loose lines', [voucher, priced(5)], {}, 5],
  ['in the voucher that has taken it in', [voucher], {}, 3],
  ['by its number, beside an equal one', [priced(1), priced(5)], { line: priced(4) }, 5],
])('a line that was priced during its edit is found %s', (_case, entries, slot, itemNo) => {
  const edited = { line: aLine('BREAD'), ...slot }
  expect(findEditedLine(entries, edited, { BREAD: 'REGULAR' }).line).toEqual(priced(itemNo))
})

test.each([
  ['the last', 'a new line', null, 2],
  ['no', 'a line that had a price', 14, 0],
])('%s line with another crust is taken for %s', (_which, _edited, totalPrice, itemNo) => {
  const pizza = (number: number, crust: string) =>
    aLine('PIZZA', { itemNo: number, base: { add: crust, remove: null } })
  // A null price allows the match that ignores the crust, and the last such line wins. With a
  // price of 14 the edited line itself comes back, numbered 0.
  const edited = { line: aLine('PIZZA', { totalPrice }) }
  expect(findEditedLine([pizza(1, 'PAN'), pizza(2, 'CLASSIC')], edited, {}).line.itemNo).toBe(itemNo)
})
