/*
 * Checks the text converters through one table: each row pairs a function and an input with the
 * exact string it must return, so that mixed Japanese, accented and Latin cases share a single
 * assertion.
 */
import {
  convertToASCIICharacter,
  convertToIgnoreAccents,
  tidyHouseNumber,
  tidyPostcode,
  toPascalCase,
} from './addressText'

test.each([
  [convertToASCIICharacter, '桜台２−３　ビルＡ', '桜台2-3 ビルA'],
  [convertToIgnoreAccents, 'Église Müller ビル', 'Eglise Muller ビル'],
  [tidyPostcode, '〒１００ー０００１ ', '100-0001'],
  [tidyPostcode, '1012 AB', '1012AB'],
  [tidyHouseNumber, '４－１２ ', '4-12'],
  [tidyHouseNumber, '４番 １２号', '4-12'],
  [tidyHouseNumber, '2丁目4番', '2丁目4'],
  [tidyHouseNumber, '4番地', '4'],
  [tidyHouseNumber, 'センター町1ー2', 'センター町1-2'],
  [tidyHouseNumber, '4-12 305', '4-12 305'],
  [toPascalCase, "12 NORTH-WEST (CBD) O'NEIL/LANE", "12 North-West (Cbd) O'neil/Lane"],
])('%p turns %s into %s', (convert, text, result) => expect(convert(text)).toBe(result))
