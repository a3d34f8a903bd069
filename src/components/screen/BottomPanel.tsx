/*
 * Lays its children over the bottom of the screen, clear of the safe area. Being absolute, the
 * panel takes no room in the layout, so the content must leave some.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from '#/platform/safe-area'

/** The room that a screen leaves under its content for the panel. */
export const standardBottomPanelHeight = 50

const MIN_BOTTOM_GAP = 10

type Props = {
  children?: ReactNode
  testID?: string
  bottom?: number
  backgroundColor?: string
  opacity?: number
}

export function BottomPanel({ children, testID, bottom = 0, backgroundColor, opacity }: Props) {
  // An inset of 34 gives a gap of 34, and no inset gives 10; `bottom` is added on top of that.
  const gap = Math.max(useSafeAreaInsets().bottom, MIN_BOTTOM_GAP)

  return (
    <View testID={testID} style={[styles.container, { bottom: gap + bottom, backgroundColor, opacity }]}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ container: { position: 'absolute', width: '100%', zIndex: 1 } })
