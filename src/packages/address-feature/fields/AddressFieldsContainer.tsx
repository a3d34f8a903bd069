import { StyleSheet, View } from 'react-native'
import { Select } from '#/packages/ubo-ux'
import { AddressFieldsRow } from './AddressFieldsRow'
import { type AddressFormProps, useAddressFieldsContainer } from './useAddressFieldsContainer'

export function AddressFieldsContainer(props: AddressFormProps) {
  const {
    formKey,
    addressFields,
    fieldsControlDropDown: control,
  } = useAddressFieldsContainer({
    ...props,
    excludePlaceholderDropDownItems: true,
  })

  return (
    <AddressFieldsRow key={formKey} fields={addressFields}>
      {control && (
        <View style={styles.dropDown}>
          <Select
            trackingId="delivery_address-select-dropdown"
            testID="AddressFieldsContainer.FieldsControlDropDown-select"
            size="slim"
            options={control.dropDownItems}
            placeholder={control.placeholder}
            selected={control.selectedValue}
            onSelect={control.onChange}
          />
        </View>
      )}
    </AddressFieldsRow>
  )
}

const styles = StyleSheet.create({ dropDown: { width: '100%' } })
