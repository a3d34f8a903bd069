/*
 * Reads each raw setting in three ways, as text, number and switch, and compares all the answers
 * at once.
 */
import { convertToBoolean, convertToNumber, convertToString } from './configValues'

test.each([
  [' 25 ', ' 25 ', 25, undefined],
  ['25px', '25px', undefined, undefined],
  ['', undefined, 0, undefined],
  ['0', '0', 0, false],
  ['TRUE', 'TRUE', undefined, true],
  [' true', ' true', undefined, undefined],
  [0, undefined, 0, false],
  [2, '2', 2, undefined],
  [true, 'true', 1, true],
  [null, undefined, undefined, undefined],
])('%j reads as the text %j, the number %j and the switch %j', (value, ...readings) => {
  // The readings follow the row's order: text, number, switch.
  expect([convertToString(value), convertToNumber(value), convertToBoolean(value)]).toEqual(readings)
})
