import { StyleSheet, View } from 'react-native'
import { Picker } from '#/components/pickers/Picker'
import type { PickerProps } from '#/components/pickers/pickerProps'
import { system } from '#/platform/system'
import { colours } from '#/theme/colours'

/** The drop-down on iOS brings its own field; Android's picker is bare. */
export function CardPicker(picker: PickerProps) {
  return (
    <View style={system.os === 'android' && styles.field}>
      <Picker {...picker} useIOSDropdownPicker />
    </View>
  )
}

const styles = StyleSheet.create({
  field: { backgroundColor: colours.backgroundColor, borderRadius: 8, minWidth: 28, paddingHorizontal: 4 },
})
