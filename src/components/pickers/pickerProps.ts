/**
 * Describes the input of a picker and works out the text on its button, which is "..." when no
 * item matches the selection or the matching label is empty.
 */
export type PickerItem = { label: string; value: string; disabled?: boolean }

export type PickerProps = {
  items: readonly PickerItem[]
  selectedValue?: string | null
  onValueChange?: (value: string) => void
  hasError?: boolean
  accessibilityLabel?: string
  testID?: string
}

/** What a picker's button shows. */
export const chosenLabel = ({ items, selectedValue }: PickerProps) =>
  items.find(({ value }) => value === selectedValue)?.label || '...'
