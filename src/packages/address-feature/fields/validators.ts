import type { TFunction } from 'i18next'
import { convertToASCIICharacter } from '../core/addressText'

/** Gives the message to show, or nothing for an acceptable text. */
export type Validator = ((text?: string | null) => string | undefined) & {
  /** The field may refuse a keystroke that breaks this rule. */
  restrictInput?: boolean
}

export type Validators = ReturnType<typeof createValidators>

export const PATTERNS = {
  numeric: /^[0-9]+$/,
  alphaNumeric: /^[0-9a-zA-Z]+$/,
  alphaNumericSpecial: /^#?[A-Za-z0-9-]+$/,
  postalCodeJP: /^\d{3}-?\d{4}$/,
  postalCodeJPPartial: /^\d{1,3}-?\d{0,4}$/,
  chomei: /^[\p{L}\p{N}]{1,25}(?:-[\p{L}\p{N}]{1,25}){0,2}$/u,
}

// Emptiness is the business of `isRequired` alone, so that any rule can sit on an optional field.
const rule =
  (accepts: (text: string) => boolean, message: string): Validator =>
  (text) =>
    !text || accepts(text) ? undefined : message

export const matchRegex = (pattern: RegExp, message: string) =>
  rule((text) => text.search(pattern) >= 0, message)

export const restricting = (validator: Validator): Validator =>
  Object.assign(validator, { restrictInput: true })

/** The message of the first rule that the text breaks. */
export function validate(
  text: string | null | undefined,
  rules: readonly Validator[] = [],
): string | undefined {
  return rules.map((check) => check(text)).find((message) => message !== undefined)
}

/** `t` is of the "validation" namespace. */
export function createValidators(t: TFunction) {
  const isRequired: Validator = (text) => (text?.trim() ? undefined : t('RequiredField'))

  return {
    isRequired,
    minLength: (length: number) =>
      rule(
        (text) => text.length >= length,
        t('MinimumLengthError', 'Required min length of {{length}}', { length }),
      ),
    maxLength: (length: number) =>
      restricting(
        rule(
          (text) => text.length <= length,
          t('MaximumLengthError', 'Exceeded max length of {{length}}', { length }),
        ),
      ),
    equalLength: (length: number) =>
      rule(
        (text) => text.length === length,
        t('EqualLengthError', 'Length should be equal to {{length}}', { length }),
      ),
    isNumeric: restricting(matchRegex(PATTERNS.numeric, t('NumbersOnlyError'))),
    isAlphaNumeric: restricting(matchRegex(PATTERNS.alphaNumeric, t('AlphanumericOnlyError'))),
    isAlphaNumericSpecial: matchRegex(PATTERNS.alphaNumericSpecial, t('AlphaNumericSpecialError')),
    isPostalCodeJP: matchRegex(PATTERNS.postalCodeJP, t('InvalidPostalCodeError')),
    isPostalCodeJPPartialMatch: matchRegex(PATTERNS.postalCodeJPPartial, t('InvalidPostalCodeError')),
    isChomei: restricting(
      rule(
        (text) => !convertToASCIICharacter(text) || PATTERNS.chomei.test(text),
        t('NotChomeiError', 'Address (e.g. 0-0-0)'),
      ),
    ),
    matchRegex,
  }
}
