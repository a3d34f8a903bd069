import { convertToASCIICharacter, convertToIgnoreAccents, toPascalCase } from './addressText'

test.each([
  [convertToASCIICharacter, '桜台２−３　ビルＡ', '桜台2-3 ビルA'],
  [convertToIgnoreAccents, 'Église Müller ビル', 'Eglise Muller ビル'],
  [toPascalCase, "12 NORTH-WEST (CBD) O'NEIL/LANE", "12 North-West (Cbd) O'neil/Lane"],
])('%p turns %s into %s', (convert, text, result) => expect(convert(text)).toBe(result))
