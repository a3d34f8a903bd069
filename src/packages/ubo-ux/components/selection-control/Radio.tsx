/*
 * Turns one boolean into the radio glyph and checked flag that `SelectionControl` draws, and asks
 * to be accessible even without a label.
 */
import { SelectionControl, type SelectionControlProps } from './SelectionControl'

type Props = SelectionControlProps & { checked?: boolean }

export function Radio({ checked = false, ...control }: Props) {
  return (
    <SelectionControl
      {...control}
      component="Radio"
      glyph={{ name: checked ? 'radio-button-checked' : 'radio-button-unchecked', filled: checked }}
      checked={checked}
      accessible
    />
  )
}
