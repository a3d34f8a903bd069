/*
 * Turns a field size and its status into styles. `useFieldStyles` builds the full set for one size
 * from the theme, and `boxInState` then picks the entries for the box that match its current
 * interaction and status. Text colours for label and hint are separate entries, which `FieldFrame`
 * combines itself.
 */
import { createUseStyles } from '../../runtime/createUseStyles'
import type { InteractionState } from '../../runtime/ReportingPressable'

/**
 * `text` and `lineHeight` are keys into the theme, not pixels: `slim` reads `text.label.md` and
 * `size[600]`. `as const` keeps the literal types those lookups need.
 */
export const FIELD_SIZES = {
  default: { height: 1200, padding: 400, text: 'lg', lineHeight: 650, icon: 600 },
  slim: { height: 900, padding: 300, text: 'md', lineHeight: 600, icon: 500 },
} as const

export type FieldSize = keyof typeof FIELD_SIZES

export type FieldStatus = { disabled?: boolean; hasError?: boolean; hasSuccess?: boolean }

/** The look that `Select`, `TextField` and `TextFieldArea` share. */
export const useFieldStyles = createUseStyles(({ borders, colors, size, text }, fieldSize: FieldSize) => {
  const metrics = FIELD_SIZES[fieldSize]
  const { book, demi } = text.label[metrics.text]

  // The border width stays the same in each state and only its colour changes, so focus or an
  // error doesn't shift the layout. In `input`, `width: 0` beside `flex: 1` lets the text shrink
  // below a browser's default input width.
  return {
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      borderWidth: borders.width.thick,
      borderRadius: borders.radius.sm,
      borderColor: colors.fill.secondary,
      backgroundColor: colors.fill.secondary,
    },
    hovered: { borderColor: colors.fill.secondaryHover, backgroundColor: colors.fill.secondaryHover },
    pressed: { borderColor: colors.fill.secondaryPressed, backgroundColor: colors.fill.secondaryPressed },
    active: { borderColor: colors.border.active },
    hasError: { borderColor: colors.border.negative },
    hasSuccess: { borderColor: colors.border.positive },
    disabled: { backgroundColor: colors.fill.disabled },
    input: {
      flex: 1,
      width: 0,
      fontFamily: book.fontFamily,
      fontSize: book.fontSize,
      letterSpacing: book.letterSpacing,
      lineHeight: size[metrics.lineHeight],
      color: colors.content.primary,
    },
    label: { ...demi, marginBottom: size[200], color: colors.content.primary },
    hint: { ...text.label.sm.book, marginTop: size[200], color: colors.content.secondary },
    hintError: { color: colors.content.negative },
    hintSuccess: { color: colors.content.positive },
    disabledText: { color: colors.content.disabled },
  }
})

/** The styles of a field's box, weakest first. */
export function boxInState(
  styles: ReturnType<typeof useFieldStyles>,
  { hovered, pressed }: InteractionState,
  { active, hasError, hasSuccess, disabled }: FieldStatus & { active: boolean },
) {
  // Later entries win property by property. A hovered, active field with an error keeps the hover
  // background but takes the negative border. Disabling it as well changes the background only,
  // because `disabled` sets no border colour.
  return [
    styles.container,
    hovered && styles.hovered,
    pressed && styles.pressed,
    active && styles.active,
    hasError && styles.hasError,
    hasSuccess && styles.hasSuccess,
    disabled && styles.disabled,
  ]
}
