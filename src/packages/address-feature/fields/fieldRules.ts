/*
 * Applies a field's configured validation rules to what was typed. Each rule is turned into a
 * validator, taken from the set the caller passes in, and the list runs in the configured order.
 * The same path serves the error message and the yes-or-no check, so the two cannot disagree.
 */
import type { AddressFieldProps } from './addressAttributeField'
import type { FieldValidationRule } from './addressFieldConfig'
import { validate, type Validator, type Validators } from './validators'

type RuledField = Pick<AddressFieldProps, 'fieldValidationRules' | 'wording'>

function parseAsNumber(ruleData: string | number): number {
  // Text that does not start with a number becomes 0, never NaN.
  return typeof ruleData === 'number' ? ruleData : Number.parseFloat(ruleData) || 0
}

/** A length rule without a length checks nothing. */
function getFieldValidationRule(
  { rule, ruleData }: FieldValidationRule,
  validators: Validators,
): Validator | undefined {
  switch (rule) {
    case 'maxLength':
    case 'equalLength':
      return ruleData ? validators[rule](parseAsNumber(ruleData)) : undefined
    case 'isRequired':
    case 'isChomei':
      return validators[rule]
    case 'numbersOnly':
      return validators.isNumeric
    case 'alphaNumeric':
      return validators.isAlphaNumeric
    case 'alphaNumericSpecial':
      return validators.isAlphaNumericSpecial
  }
}

/** The message of the first of the field's rules that the value breaks. */
export function getFieldError(
  value: string,
  { fieldValidationRules = [], wording }: RuledField,
  validators: Validators,
) {
  // The market's own words are removed first, so that "3樓" can pass a digits-only rule as "3". If
  // nothing remains, the value is checked as typed.
  const bareValue = wording && value.replace(wording, '')
  return validate(
    bareValue || value,
    fieldValidationRules.flatMap((rule) => getFieldValidationRule(rule, validators) ?? []),
  )
}

export function fieldIsValid(value: string, field: RuledField, validators: Validators): boolean {
  return getFieldError(value, field, validators) === undefined
}

export function getFieldValidationRulesToUse(
  selectedValue: string | undefined,
  rules: readonly FieldValidationRule[] | undefined,
  applyOnValues: readonly string[] | undefined,
): readonly FieldValidationRule[] | undefined {
  // Rules not tied to any option, or with no option selected yet, apply as they are. Otherwise
  // they hold only for the listed options, and the rest get an empty list.
  if (!rules || !selectedValue || !applyOnValues?.length) return rules
  return applyOnValues.includes(selectedValue) ? rules : []
}
