import type { AddressViewMode } from '../core/address'
import type { AddressAttributeName } from '../core/addressAttributeNames'
import type { AddressFlagKey } from '../host/addressFlagKey'

export type FieldInputHandling = 'Editable' | 'HideWhenHasValue' | 'DisabledWhenHasValue' | 'DontShow'

export type FieldWidth = 'Full' | 'TwoThirds' | 'Half' | 'Third'

export type FieldValidationRule = {
  rule:
    | 'isRequired'
    | 'maxLength'
    | 'numbersOnly'
    | 'alphaNumeric'
    | 'alphaNumericSpecial'
    | 'equalLength'
    | 'isChomei'
  /** A length. */
  ruleData?: string | number
}

/** One candidate field for an attribute; of several, at most one is shown. */
export type AddressFieldConfig = {
  attributeName: AddressAttributeName
  viewModes: readonly (AddressViewMode | 'All')[]
  flagDependency?: readonly AddressFlagKey[]
  fieldInputHandling: FieldInputHandling
  /** With "UseProviderValue" the field starts with the address's own value. */
  addressProviderHandlingRule: readonly 'UseProviderValue'[]
  fieldValidationRules?: readonly FieldValidationRule[]
  /** While another drop-down option than these is selected, the field has no rules. */
  validationRulesApplyOnControlSelectValue?: readonly string[]
  displayOrder: number
  width: FieldWidth
  widthOptionalFieldsHidden?: FieldWidth
}

/** A drop-down that decides which of a market's fields apply. Its values are also translation keys. */
export type FieldsControlDropDownConfig = {
  /** The placeholder. While it stands selected, no field shows. */
  defaultSelectOptionTranslationKey: string
  /** The first entry of which the address holds any attribute is chosen for the customer. */
  autoDetectSelectedOption?: readonly {
    selectedKey: string
    attributeCondition: readonly AddressAttributeName[]
  }[]
  dropDownOptions: readonly {
    optionTranslationKey: string
    onSelectShowAddressAttributes: readonly AddressAttributeName[]
  }[]
}

export type MarketAddressFieldsConfig = {
  fieldsControlDropDown?: FieldsControlDropDownConfig
  /** Row order breaks ties, both between candidates and between equal display orders. */
  InputFields: readonly AddressFieldConfig[]
}

export type AddressFieldsTable = Partial<Record<string, MarketAddressFieldsConfig>>

export const FREE_TEXT_FLAG = 'DeliveryAddressSearch-FallbackToFreeText'
