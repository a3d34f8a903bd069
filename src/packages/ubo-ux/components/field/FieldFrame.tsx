/*
 * Stacks a label, the caller's box and a hint. `size` picks the text styles, and the status flags
 * colour the texts but leave `children` untouched. An empty label or hint draws no element.
 */
import type { ReactNode } from 'react'
import { type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { type FieldSize, type FieldStatus, useFieldStyles } from './fieldStyles'

export type FieldProps = FieldStatus & {
  trackingId: string
  label?: string
  hint?: string
  placeholder?: string
  size?: FieldSize
  style?: StyleProp<ViewStyle>
}

/** Puts a field's label above its box and the hint below. */
export function FieldFrame({
  label,
  hint,
  size = 'default',
  disabled,
  hasError,
  hasSuccess,
  style,
  children,
}: FieldProps & { children: ReactNode }) {
  const styles = useFieldStyles(size)
  // Stands last in both style arrays, so on a disabled field grey wins over the error or success
  // colour of the hint.
  const greyed = disabled && styles.disabledText

  return (
    <View style={style}>
      {!!label && <Text style={[styles.label, greyed]}>{label}</Text>}
      {children}
      {!!hint && (
        <Text style={[styles.hint, hasError && styles.hintError, hasSuccess && styles.hintSuccess, greyed]}>
          {hint}
        </Text>
      )}
    </View>
  )
}
