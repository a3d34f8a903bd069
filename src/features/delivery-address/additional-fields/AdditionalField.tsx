/*
 * Edits one component of an address and reports its tidied value and validity to an owner. The
 * text starts from the value found in the address, or else from initialValue. A report follows the
 * mount and each change of the text or of reportKey, so the owner hears of untouched fields too.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { ValidatingTextInput } from '#/components/inputs/ValidatingTextInput'
import type { DeliveryAddressComponent } from '#/packages/address-feature/core/storedCustomerAddress'
import { validate, type Validator } from '#/packages/address-feature/fields/validators'
import { tidyField } from '../form/tidyAddress'
import type { AdditionalFieldsRecord } from './additionalFieldsRecord'

export type AdditionalFieldProps = {
  testID?: string
  /** The address component that the field edits and reports under. */
  fieldName: string
  placeholder: string
  validationRules?: Validator[]
  address?: DeliveryAddressComponent[]
  onChange: (report: AdditionalFieldsRecord) => void
  disableWhenHasValue?: boolean
  hideWhenHasValue?: boolean
  style?: StyleProp<TextStyle>
  initialValue?: string
  isRequired?: boolean
  /** The field reports again whenever this changes, for an owner who has started its record afresh. */
  reportKey?: string
}

export function AdditionalField(props: AdditionalFieldProps) {
  const {
    testID,
    fieldName,
    placeholder,
    validationRules,
    address,
    onChange,
    style,
    initialValue,
    reportKey,
  } = props
  // Seeds the text on the first render only, so an address that changes later does not overwrite
  // what was typed. It is still read on each render to decide whether the field is hidden or
  // locked.
  const prefill = address?.find(({ type }) => type === fieldName)?.value
  const [text, setText] = useState(prefill ?? initialValue)

  const tidy = (value?: string) => value && tidyField(fieldName, value)
  // The rules see the tidied text, so a trailing space as in '12 ' does not count against it. No
  // message from validate means that no rule was broken.
  const passes = (value?: string) => validate(tidy(value), validationRules) === undefined

  // As an effect event it uses the latest onChange without depending on it. As a dependency, an
  // onChange made anew on each render would cause a report, a render and another report without
  // end.
  const report = useEffectEvent(() => onChange({ [fieldName]: { value: tidy(text), isValid: passes(text) } }))
  useEffect(() => report(), [text, reportKey])

  // Stands below the hooks on purpose: a hidden field has still mounted its effect, so the found
  // value reaches the owner.
  if (prefill && props.hideWhenHasValue) return null

  return (
    <ValidatingTextInput
      testID={testID}
      placeholder={props.isRequired ? `${placeholder}*` : placeholder}
      value={text ?? ''}
      onChangeText={setText}
      editable={!(prefill && props.disableWhenHasValue)}
      validate={validationRules && passes}
      style={style}
    />
  )
}
