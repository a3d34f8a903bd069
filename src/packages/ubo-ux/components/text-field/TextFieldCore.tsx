/*
 * Holds what the single-line and multi-line fields share: the frame, the pressable box, the input
 * and the reporting of its events. Focus is tracked here because the box changes its look with it.
 * Events from the input pass through the reporting hook, then reach the local handlers and the
 * caller's.
 */
import { type ComponentProps, type ReactNode, useState } from 'react'
import type { StyleProp, TextInputProps, ViewStyle } from 'react-native'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useComponentReporting } from '../../runtime/useComponentReporting'
import { FieldFrame, type FieldProps } from '../field/FieldFrame'
import { FieldInput } from '../field/FieldInput'
import { boxInState, useFieldStyles } from '../field/fieldStyles'

export type TextFieldCoreProps = FieldProps & {
  value?: string
  onChangeText?: (text: string) => void
  onFocus?: () => void
  onBlur?: () => void
  autoComplete?: TextInputProps['autoComplete']
  inputTestID?: string
}

type Props = TextFieldCoreProps & {
  component: 'TextField' | 'TextFieldArea'
  boxStyle: StyleProp<ViewStyle>
  inputProps: ComponentProps<typeof FieldInput>
  /** Drawn in the box, after the input. */
  children: ReactNode
}

/**
 * The order of props on the input matters: inputProps come first, so the reporting handlers and
 * the shared props win over them, while its style is merged last and can override the common one.
 * The wrapper is not accessible and has no tab stop, which leaves the input and the children
 * reachable one by one. The label names the input, or the placeholder when the label is empty.
 */
export function TextFieldCore({
  component,
  boxStyle,
  inputProps,
  value,
  onChangeText,
  onFocus,
  onBlur,
  autoComplete,
  inputTestID,
  children,
  ...field
}: Props) {
  // Read out of field rather than split from it, because FieldFrame and boxInState still take the
  // whole object.
  const { trackingId, label, placeholder, disabled, size = 'default' } = field
  const styles = useFieldStyles(size)
  const [focused, setFocused] = useState(false)
  const reportingHandlers = useComponentReporting({
    trackingId,
    component,
    value,
    onChangeText,
    // Focus and blur are wrapped so that the box's active look follows the input even when the
    // caller passes no handler.
    onFocus: () => {
      setFocused(true)
      onFocus?.()
    },
    onBlur: () => {
      setFocused(false)
      onBlur?.()
    },
  })

  return (
    <FieldFrame {...field}>
      <ReportingPressable
        trackingId={`${trackingId}.press-wrapper`}
        component={component}
        disabled={disabled}
        accessible={false}
        tabIndex={-1}
        style={(state) => [boxInState(styles, state, { ...field, active: focused }), boxStyle]}
      >
        <FieldInput
          {...inputProps}
          {...reportingHandlers}
          testID={inputTestID}
          aria-label={label || placeholder}
          value={value}
          placeholder={placeholder}
          autoComplete={autoComplete}
          disabled={disabled}
          style={[styles.input, inputProps.style]}
        />
        {children}
      </ReportingPressable>
    </FieldFrame>
  )
}
