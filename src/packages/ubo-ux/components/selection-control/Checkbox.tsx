/*
 * Turns a four-way selection state into a glyph and a checked flag, and leaves layout, colours and
 * presses to `SelectionControl`.
 */
import { SelectionControl, type SelectionControlProps } from './SelectionControl'

const GLYPHS = {
  unselected: { name: 'check-box-outline-blank', filled: false },
  selected: { name: 'check-box', filled: true },
  intermediate: { name: 'indeterminate-check-box', filled: true },
  preselected: { name: 'check', filled: false },
} as const

type Props = SelectionControlProps & { state?: keyof typeof GLYPHS; testId?: string }

/**
 * Any state but `unselected` counts as checked, so `intermediate` does too. Without a label the
 * control is not accessible.
 */
export function Checkbox({ state = 'unselected', testId, ...control }: Props) {
  return (
    <SelectionControl
      {...control}
      component="Checkbox"
      glyph={GLYPHS[state]}
      checked={state !== 'unselected'}
      accessible={!!control.label}
      testID={testId}
    />
  )
}
