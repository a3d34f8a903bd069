import { View } from 'react-native'
import { TextField } from '#/packages/ubo-ux'
import type { AddressFieldProps } from './addressAttributeField'
import type { FieldWidth } from './addressFieldConfig'
import { useAddressFieldComponent } from './useAddressFieldComponent'

const FIELD_WIDTHS = { Full: '100%', TwoThirds: '65%', Half: '49%', Third: '31%' } as const

const getFieldWidth = (width: FieldWidth | undefined) => width && FIELD_WIDTHS[width]

export function AddressField(props: AddressFieldProps) {
  const { value, attributeLabel, errorMessage, fieldStatus, inputWidth, onChange, onClear } =
    useAddressFieldComponent(props)

  return (
    <View style={{ width: getFieldWidth(inputWidth) }}>
      <TextField
        trackingId="address-edit"
        size="slim"
        value={value}
        placeholder={attributeLabel}
        hasError={errorMessage !== undefined}
        hint={errorMessage}
        disabled={fieldStatus === 'disabled'}
        onChangeText={onChange}
        onClear={onClear}
      />
    </View>
  )
}
