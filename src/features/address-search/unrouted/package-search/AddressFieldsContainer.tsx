/*
 * Lays out the address form: a row of fields and, where the hook supplies one, a picker below them
 * as the row's child. The state and handlers come from useAddressFieldsContainer.
 */
import { StyleSheet, View } from 'react-native'
import { Picker } from '#/components/pickers/Picker'
import { AddressFieldsRow } from '#/packages/address-feature/fields/AddressFieldsRow'
import {
  useAddressFieldsContainer,
  type AddressFormProps,
} from '#/packages/address-feature/fields/useAddressFieldsContainer'

export function AddressFieldsContainer(props: AddressFormProps) {
  const { formKey, addressFields, fieldsControlDropDown: dropDown } = useAddressFieldsContainer(props)

  // A new formKey makes React mount the row afresh, so that nothing held inside the old fields
  // carries over to the next form.
  return (
    <AddressFieldsRow key={formKey} fields={addressFields}>
      {dropDown && (
        <View style={styles.dropDown}>
          <Picker
            accessibilityLabel={dropDown.placeholder}
            items={dropDown.dropDownItems}
            selectedValue={dropDown.selectedValue}
            onValueChange={dropDown.onChange}
            useIOSDropdownPicker
          />
        </View>
      )}
    </AddressFieldsRow>
  )
}

const styles = StyleSheet.create({ dropDown: { minHeight: 40, width: '100%' } })
