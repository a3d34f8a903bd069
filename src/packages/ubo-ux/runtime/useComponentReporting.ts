import { useEffect, useRef } from 'react'
import type { BlurEvent, FocusEvent } from 'react-native'
import { useReporting, type ReportedComponent } from './reporting'

type Field = {
  trackingId: string
  component: ReportedComponent
  value?: string
  onFocus?: (event: FocusEvent) => void
  onBlur?: (event: BlurEvent) => void
  onChangeText?: (text: string) => void
}

/**
 * Wraps a text field's handlers so that they report. A change is reported once per edit (from focus to
 * blur, or until the field is emptied), and never with the text: it may be an address or a code.
 */
export function useComponentReporting({
  trackingId,
  component,
  value,
  onFocus,
  onBlur,
  onChangeText,
}: Field) {
  const { trackEvent } = useReporting()
  const isEditing = useRef(false)
  const data = { trackingId, component }

  // A clear button empties the field without a change of text.
  useEffect(() => {
    if (value === '') isEditing.current = false
  }, [value])

  return {
    onFocus: (event: FocusEvent) => {
      trackEvent('ui_focus', data)
      onFocus?.(event)
    },
    onBlur: (event: BlurEvent) => {
      isEditing.current = false
      trackEvent('ui_blur', data)
      onBlur?.(event)
    },
    onChangeText: (text: string) => {
      if (!isEditing.current) trackEvent('ui_change_text', data)
      isEditing.current = text !== ''
      onChangeText?.(text)
    },
  }
}
