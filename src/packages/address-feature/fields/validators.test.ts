/*
 * Checks the validators against texts they must accept and reject, with an i18next instance that
 * holds no translations. A missing key then gives its default text or the key itself, so a broken
 * rule still returns a message.
 */
import { createInstance } from 'i18next'
import { createValidators, validate, type Validator } from './validators'

const translator = createInstance()
// Given resources, i18next initialises without waiting, so `t` is ready on the next line.
void translator.init({ lng: 'en', resources: {} })
const rules = createValidators(translator.t)

test.each<[string, Validator, string[], string[]]>([
  ['isRequired', rules.isRequired, ['a'], ['', '  ']],
  ['minLength', rules.minLength(3), ['', 'abc'], ['ab']],
  ['maxLength', rules.maxLength(2), ['', 'ab', '🍕'], ['abc', '🍕a']],
  ['equalLength', rules.equalLength(2), ['', 'ab'], ['a', 'abc']],
  ['isNumeric', rules.isNumeric, ['', '012'], ['1a', '１']],
  ['isAlphaNumeric', rules.isAlphaNumeric, ['', '1aB'], ['1-a']],
  ['isAlphaNumericSpecial', rules.isAlphaNumericSpecial, ['#05-12', 'a-'], ['#', '##1', '1 2']],
  ['isPostalCodeJP', rules.isPostalCodeJP, ['1000001', '100-0001'], ['100 0001', '100-001']],
  ['isPostalCodeJPPartialMatch', rules.isPostalCodeJPPartialMatch, ['1', '100-', '1000001'], ['10000011']],
  ['isChomei', rules.isChomei, ['', '1-2-3', '灯町-１'], ['1-2-3-4', '1-', '1 2', '1－2', 'a'.repeat(26)]],
])('%s', (_name, rule, accepted, rejected) => {
  // One comparison covers both lists: a rejected text that passes adds an entry, and an accepted
  // text that fails drops one.
  expect([...accepted, ...rejected].filter((text) => rule(text) === undefined)).toEqual(accepted)
})

test('a text gets the message of the first rule that it breaks', () => {
  // "abc" has 3 characters, so it breaks both maxLength(2) and isNumeric, and the earlier one in
  // the list wins.
  expect(validate('abc', [rules.isRequired, rules.maxLength(2), rules.isNumeric])).toBe(
    'Exceeded max length of 2',
  )
})
