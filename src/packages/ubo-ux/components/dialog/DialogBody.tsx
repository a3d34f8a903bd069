/*
 * Wraps a dialog's content in a clipped view or, with `hasScroll`, in a scroll view.
 */
import type { ReactNode } from 'react'
import {
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'

export type DialogBodyProps = {
  hasScroll?: boolean
  /**
   * Takes effect only together with `hasScroll`; the plain view ignores it.
   */
  onScroll?: ScrollViewProps['onScroll']
  children?: ReactNode
}

/**
 * Roughly one event per frame at 60 frames a second.
 */
const SCROLL_EVENT_INTERVAL_MS = 16

export function DialogBody({
  hasScroll,
  onScroll,
  style,
  children,
}: DialogBodyProps & { style: StyleProp<ViewStyle> }) {
  if (!hasScroll) return <View style={[styles.body, styles.clipped, style]}>{children}</View>

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      onScroll={onScroll}
      scrollEventThrottle={SCROLL_EVENT_INTERVAL_MS}
      style={[styles.body, style]}
      contentContainerStyle={styles.scrolled}
    >
      {children}
    </ScrollView>
  )
}

/**
 * `flexGrow` lets short content fill the scroll view's height, while longer content still scrolls.
 */
const styles = StyleSheet.create({
  // The body gives way when the dialog is too tall, and lies below a floating header.
  body: { flexShrink: 1, zIndex: -1 },
  scrolled: { flexGrow: 1 },
  clipped: { overflow: 'hidden' },
})
