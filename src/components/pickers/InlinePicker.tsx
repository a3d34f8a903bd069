/*
 * Adapts the shared picker props to the platform's native picker and draws one native item per
 * entry. Null selections and non-string values are converted at this border, so callers deal in
 * strings only.
 */
import { NativePicker, type NativePickerProps } from '#/platform/native-picker'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import type { PickerProps } from './pickerProps'

/**
 * Where both types have a prop of the same name, the definition in `PickerProps` counts.
 */
type Props = PickerProps & Omit<NativePickerProps, keyof PickerProps>

/** The system's own picker. */
export function InlinePicker({
  items,
  selectedValue,
  onValueChange,
  hasError = false,
  testID = 'picker',
  style,
  ...native
}: Props) {
  const styles = useStyles({ hasError })

  // The native picker is typed for strings and numbers, hence the `String` call. The items' keys
  // join value and label, so entries that share a value but differ in label stay distinct.
  return (
    <NativePicker<string | number>
      {...native}
      testID={testID}
      selectedValue={selectedValue ?? undefined}
      onValueChange={(value) => onValueChange?.(String(value))}
      style={[styles.picker, style]}
    >
      {items.map(({ label, value, disabled }) => (
        <NativePicker.Item
          key={`${value}:${label}`}
          testID={value}
          label={label}
          value={value}
          enabled={!disabled}
        />
      ))}
    </NativePicker>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes }, { hasError }: { hasError: boolean }) => ({
  picker: {
    ...textStyle(fontSizes.picker).text,
    backgroundColor: hasError ? colours.defaultErrorBackground : 'transparent',
    borderWidth: 0,
    color: colours.pickerInput,
    minHeight: 32,
    width: '100%',
  },
}))
