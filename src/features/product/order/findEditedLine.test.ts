import { aLine, aVoucher } from '#test/orderingRecords'
import { findEditedLine } from './findEditedLine'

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

test('a new line is found although the backend has named its crust meanwhile', () => {
  const pizza = (itemNo: number, crust: string) =>
    aLine('PIZZA', { itemNo, base: { add: crust, remove: null } })
  const entries = [pizza(1, 'PAN'), pizza(2, 'CLASSIC')]
  expect(findEditedLine(entries, { line: aLine('PIZZA') }, {}).line).toBe(entries[1])
})
