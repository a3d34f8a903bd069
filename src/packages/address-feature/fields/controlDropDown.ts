/*
 * Runs the drop-down that decides which address fields are shown. An option is detected from the
 * address or chosen by the customer, the drop-down is built around it, and the fields are then
 * recomputed for that choice. Translation keys serve as the option values throughout, so a
 * selection does not depend on the language.
 */
import type { TFunction } from 'i18next'
import type { Address } from '../core/address'
import type { AddressAttributeField } from './addressAttributeField'
import type { FieldsControlDropDownConfig } from './addressFieldConfig'
import { getFieldValidationRulesToUse } from './fieldRules'

export type ControlDropDown = {
  dropDownItems: { label: string; value: string }[]
  onChange: (value: string) => void
  selectedValue: string
  placeholder: string
}

/** The option that the address itself gives away, which spares the customer the question. */
export function detectOption(config: FieldsControlDropDownConfig | undefined, { attributes }: Address) {
  // The first config entry with any of its attributes in the address wins, so entry order sets the
  // priority. Only names are compared, and an empty value still counts.
  return config?.autoDetectSelectedOption?.find(({ attributeCondition }) =>
    attributeCondition.some((wanted) => attributes.some(({ name }) => name === wanted)),
  )?.selectedKey
}

/** The placeholder heads the items for as long as nothing else is selected. */
export function getControlDropDown(
  { defaultSelectOptionTranslationKey: placeholderKey, dropDownOptions }: FieldsControlDropDownConfig,
  t: TFunction,
  onChange: ControlDropDown['onChange'],
  selectedValue = placeholderKey,
): ControlDropDown {
  const optionKeys = dropDownOptions.map((option) => option.optionTranslationKey)
  const keys = selectedValue === placeholderKey ? [placeholderKey, ...optionKeys] : optionKeys
  return {
    dropDownItems: keys.map((value) => ({ label: t(value), value })),
    onChange,
    selectedValue,
    placeholder: t(placeholderKey),
  }
}

export function withoutPlaceholderDropDownItems(dropDown: ControlDropDown): ControlDropDown {
  return {
    ...dropDown,
    dropDownItems: dropDown.dropDownItems.filter(({ label }) => label !== dropDown.placeholder),
  }
}

/**
 * Each field is worked out again from its initial handling and rules, not its current ones, so a
 * field hidden by one option comes back under the next. With the placeholder or an unknown value
 * selected, every field is hidden.
 */
export function updateFieldsBasedOnSelectedControl(
  selectedValue: string,
  fields: readonly AddressAttributeField[],
  { dropDownOptions }: FieldsControlDropDownConfig,
): AddressAttributeField[] {
  const option = dropDownOptions.find(({ optionTranslationKey }) => optionTranslationKey === selectedValue)
  return fields.map((field) => ({
    ...field,
    fieldInputHandling: option?.onSelectShowAddressAttributes.includes(field.addressAttributeName)
      ? field.initialFieldInputHandling
      : 'DontShow',
    fieldValidationRules: getFieldValidationRulesToUse(
      selectedValue,
      field.initialFieldValidationRules,
      field.validationRulesApplyOnControlSelectValue,
    ),
  }))
}
