import { aChange, aLine, aVoucher } from '#test/orderingRecords'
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
])('a line that was priced during its edit is found %s', (_case, entries, slot, itemNo) => {
  const edited = { line: aLine('BREAD'), ...slot }
  expect(findEditedLine(entries, edited, { BREAD: 'REGULAR' }).place.line).toEqual(priced(itemNo))
})

describe('a line that the answer words otherwise is found', () => {
  const crust = { add: 'CLASSIC', remove: null }
  const plain = aLine('PIZZA')
  const hot = aLine('PIZZA', { toppings: [aChange('Add', 'CHILLI')] })
  const hotter = aLine('PIZZA', { toppings: [{ ...aChange('Add', 'CHILLI'), quantity: 2 }] })
  const pesto = aLine('PIZZA', { sauce: { add: 'PESTO', remove: null } })
  const answered = (line: typeof plain, itemNo: number, quantity = 1) => ({
    ...line,
    itemNo,
    quantity,
    base: crust,
    totalPrice: 14 * quantity,
  })
  const [pricedPlain, pricedHot] = [answered(plain, 1), answered(hot, 1)]

  test.each([
    ['beside a priced one', plain, [pricedHot, plain], [pricedHot, answered(plain, 2)], 2],
    ['beside an equal one', plain, [pricedPlain, plain], [pricedPlain, answered(plain, 2)], 2],
    ['merged with an equal one', plain, [pricedPlain, plain], [answered(plain, 1, 2)], 1],
    ['by its place, if others are as new', hot, [plain, hot], [answered(plain, 1), answered(hot, 2)], 2],
    [
      'beside one in a voucher',
      plain,
      [pricedHot, plain],
      [answered(plain, 2), aVoucher(3, [[pricedHot]])],
      2,
    ],
    [
      'in a voucher that it was moved into, beside a larger one',
      plain,
      [plain, { ...plain, sizeCode: 'LARGE' }],
      [answered({ ...plain, sizeCode: 'LARGE' }, 1), aVoucher(3, [[answered(plain, 2)]])],
      2,
    ],
    [
      'in a voucher that it was moved into, beside one with another sauce',
      plain,
      [plain, pesto],
      [answered(pesto, 1), aVoucher(3, [[answered(plain, 2)]])],
      2,
    ],
    ['beside one with more of its topping', hot, [hotter, hot], [answered(hotter, 1), answered(hot, 2)], 2],
    ['nowhere, if only others are left', hot, [hot, pricedPlain], [pricedPlain], 0],
    [
      'nowhere, if only another new one is left',
      hot,
      [hot, plain],
      [{ ...plain, itemNo: 1, totalPrice: 14 }],
      0,
    ],
  ])('%s', (_case, line, linesBefore, entries, itemNo) => {
    expect(findEditedLine(entries, { line, linesBefore }, {}).place.line.itemNo).toBe(itemNo)
  })
})
