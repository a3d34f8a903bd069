/*
 * Runs findLeftOutLines over pairs of sent and answered baskets and compares the product codes it
 * returns, in the order sent. A case expects codes where the answer holds less of a product, and
 * an empty list where lines were merged, split or moved into a slot.
 */
import { aLine, aVoucher } from '#test/orderingRecords'
import { findLeftOutLines } from './findLeftOutLines'

const COLA = aLine('COLA')
const CHIPS = aLine('CHIPS')
const halves = (...pizzas: string[]) => aLine('HALVES', { portions: pizzas.map((pizza) => aLine(pizza)) })

// Both half-and-halves carry the code HALVES, so 1 answered against 2 sent reports both lines,
// whichever one is missing.
test.each([
  ['one of two products', [COLA, CHIPS], [COLA], ['CHIPS']],
  [
    'one of two half-and-halves',
    [halves('HAM', 'EGG'), halves('HAM')],
    [halves('HAM')],
    ['HALVES', 'HALVES'],
  ],
  ["a voucher's product", [aVoucher(1, [[COLA], [CHIPS]])], [aVoucher(1, [[COLA], []])], ['CHIPS']],
  ['nothing of merged lines', [COLA, COLA], [aLine('COLA', { quantity: 2 })], []],
  [
    'nothing of a line that fills a slot',
    [aLine('COLA', { quantity: 2 })],
    [COLA, aVoucher(1, [[COLA]])],
    [],
  ],
])('an answer leaves out %s', (_, sent, answered, codes) =>
  expect(findLeftOutLines(sent, answered).map(({ productCode }) => productCode)).toEqual(codes),
)
