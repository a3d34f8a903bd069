/*
 * Holds the state of one address input: the customer's text, its error, its label and whether it
 * can be cleared. Typing keeps the raw text for display, while a tidied copy is judged and
 * reported to the form through field.onChange. Until there is an edit, the input shows the field's
 * initial value.
 */
import { useState } from 'react'
import { useTranslation } from '../contexts/AddressFeatureContext'
import type { AddressFieldProps } from './addressAttributeField'
import { addressFieldIsVisible } from './addressFields'
import { getFieldError } from './fieldRules'
import { tidyAttributeValue } from './tidyAttributeValue'
import { useValidation } from './useValidation'

/**
 * A field without a handling is hidden, and 'DisabledWhenHasValue' disables only if there is a
 * starting value.
 */
function getFieldStatus(field: AddressFieldProps): 'hide' | 'disabled' | 'show' {
  if (!field.fieldInputHandling || !addressFieldIsVisible(field)) return 'hide'
  return field.fieldInputHandling === 'DisabledWhenHasValue' && field.initialValue ? 'disabled' : 'show'
}

export function useAddressFieldComponent(field: AddressFieldProps) {
  const {
    addressAttributeName,
    initialValue = '',
    fieldValidationRules,
    fieldInputHandling,
    inputWidth,
  } = field
  const { t } = useTranslation('delivery-address')
  const validators = useValidation()

  // The typed text outlives a change of rules, but not a change of the value that it replaced.
  const [edit, setEdit] = useState<{ text: string; replaces: string }>()
  // Setting state while rendering makes React render again at once. The edit is then undefined, so
  // this cannot loop.
  if (edit && edit.replaces !== initialValue) setEdit(undefined)
  const value = edit?.text ?? initialValue

  // Both the error and the reported value come from the tidied text, so they cannot disagree. For
  // streetInformation, "1丁目2" becomes "1-2" before tidyHouseNumber sees it.
  function judge(text: string) {
    const typed = tidyAttributeValue(addressAttributeName, text)
    return { value: typed, errorMessage: getFieldError(typed, field, validators) }
  }

  function onChange(text: string) {
    const answer = judge(text)
    setEdit({ text, replaces: initialValue })
    field.onChange({ attributeName: addressAttributeName, ...answer, isValid: !answer.errorMessage })
  }

  const isRequired = fieldValidationRules?.some(({ rule }) => rule === 'isRequired')
  // Clearing goes through onChange(''), so it is judged and reported like typing.
  const canClear = value !== '' && inputWidth !== 'Third' && fieldInputHandling !== 'DisabledWhenHasValue'

  // The error appears only after an edit, so an untouched required field shows none, even if the
  // form counts it as invalid.
  return {
    value,
    errorMessage: edit && judge(edit.text).errorMessage,
    onChange,
    onClear: canClear ? () => onChange('') : undefined,
    inputWidth,
    fieldStatus: getFieldStatus(field),
    attributeLabel: t(`fieldLabel-${addressAttributeName}`) + (isRequired ? '*' : ''),
  }
}
