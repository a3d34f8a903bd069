/*
 * Draws one address field and ties its code to the shared text input. The customer sees the text
 * as it was typed, but the check is given the tidied form, so that field and address are judged
 * alike.
 */
import { View, type StyleProp, type TextStyle } from 'react-native'
import { ValidatingTextInput } from '#/components/inputs/ValidatingTextInput'
import type { AddressFieldCode, AddressInputConfig, FieldCheck } from './addressForm'
import { styles as formStyles } from './styles'
import { tidyField } from './tidyAddress'

type Props = Pick<
  AddressInputConfig,
  'code' | 'required' | 'keyboardType' | 'textContentType' | 'disabled'
> & {
  /** The prefix of the input's test id. */
  testID: string
  /** Already translated. */
  placeholder: string
  value?: string | null
  validationFunction?: FieldCheck
  /**
   * Takes the code first, so one handler can serve all the inputs of a form.
   */
  onChangeText: (code: AddressFieldCode) => (text: string) => void
  onSubmitEditing?: () => void
  onFocus?: () => void
  styles?: StyleProp<TextStyle>
}

export function DeliveryAddressInput(props: Props) {
  const { code, required, disabled, value, testID, validationFunction } = props
  // A locked field with nothing in it would be a dead box, so it is left out. In Singapore's table
  // this drops a missing street number, which is optional, but keeps an empty street name, which
  // is required.
  if (disabled && !value && !required) return null

  return (
    <View style={formStyles.cell}>
      <ValidatingTextInput
        testID={`${testID}.input.${code}`}
        placeholder={props.placeholder}
        value={value ?? ''}
        required={required}
        editable={!disabled}
        validate={validationFunction && ((text) => validationFunction(tidyField(code, text)))}
        keyboardType={props.keyboardType}
        textContentType={props.textContentType}
        autoCorrect={false}
        onChangeText={props.onChangeText(code)}
        onSubmitEditing={props.onSubmitEditing}
        onFocus={props.onFocus}
        style={props.styles}
      />
    </View>
  )
}
