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
