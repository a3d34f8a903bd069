// The library runs in a browser too, where it draws a select element.
export { Picker as NativePicker, type PickerProps as NativePickerProps } from '@react-native-picker/picker'
