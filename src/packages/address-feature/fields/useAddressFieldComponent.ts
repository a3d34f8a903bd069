import { useState } from 'react'
import { useTranslation } from '../contexts/AddressFeatureContext'
import type { AddressFieldProps } from './addressAttributeField'
import { addressFieldIsVisible } from './addressFields'
import { getFieldError } from './fieldRules'
import { useValidation } from './useValidation'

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
  if (edit && edit.replaces !== initialValue) setEdit(undefined)
  const value = edit?.text ?? initialValue

  function onChange(text: string) {
    const errorMessage = getFieldError(text, field, validators)
    setEdit({ text, replaces: initialValue })
    field.onChange({ attributeName: addressAttributeName, value: text, isValid: !errorMessage, errorMessage })
  }

  const isRequired = fieldValidationRules?.some(({ rule }) => rule === 'isRequired')
  const canClear = value !== '' && inputWidth !== 'Third' && fieldInputHandling !== 'DisabledWhenHasValue'

  return {
    value,
    errorMessage: edit && getFieldError(value, field, validators),
    onChange,
    onClear: canClear ? () => onChange('') : undefined,
    inputWidth,
    fieldStatus: getFieldStatus(field),
    attributeLabel: t(`fieldLabel-${addressAttributeName}`) + (isRequired ? '*' : ''),
  }
}
