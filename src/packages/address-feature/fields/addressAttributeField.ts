import type { AddressAttributeName } from '../core/addressAttributeNames'
import type {
  AddressFieldConfig,
  FieldInputHandling,
  FieldValidationRule,
  FieldWidth,
} from './addressFieldConfig'

/** What a field reports after an edit. */
export type AddressFieldValue = {
  attributeName: AddressAttributeName
  value: string
  isValid: boolean
  errorMessage?: string
}

/** What a form reports. */
export type AddressFieldsUpdate = { allValid: boolean; addressFields: AddressFieldValue[] }

/** All that is needed to draw one field. */
export type AddressFieldProps = {
  addressAttributeName: AddressAttributeName
  initialValue?: string
  fieldValidationRules?: readonly FieldValidationRule[]
  /** Words around the value that the rules do not judge, such as the "樓" of a stored "3樓". */
  wording?: RegExp
  fieldInputHandling?: FieldInputHandling
  inputWidth?: FieldWidth
  onChange: (edit: AddressFieldValue) => void
}

export type AddressAttributeField = AddressFieldProps &
  Pick<AddressFieldConfig, 'addressProviderHandlingRule' | 'validationRulesApplyOnControlSelectValue'> & {
    initialValue: string
    /** The handling and the rules before any drop-down choice; each choice starts again from them. */
    initialFieldInputHandling: FieldInputHandling
    initialFieldValidationRules?: readonly FieldValidationRule[]
  }
