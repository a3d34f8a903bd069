/*
 * Lays out tabs in a horizontal ScrollView and keeps the selected one in the middle as far as the
 * content can scroll. Each tab's layout goes into a map held in a ref, and the strip's own width
 * into state. An effect combines the two whenever the selection or the width changes. The
 * component holds no selection of its own: a press goes out through onSelect, and the strip moves
 * once the caller passes back a new selected key.
 */
import { useEffect, useRef, useState } from 'react'
import {
  type LayoutRectangle,
  type Role,
  ScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { Tab, type TabItem } from './Tab'

type Props<Key extends string> = {
  trackingId: string
  tabs: readonly TabItem<Key>[]
  selected?: Key
  onSelect: (key: Key) => void
  /** A landmark needs a name: the strip takes these two only together. */
  role?: Role
  accessibilityLabel?: string
  style?: StyleProp<ViewStyle>
}

/** A scrolling strip of tabs that brings the selected one to its middle. */
export function Tabs<Key extends string>({
  trackingId,
  tabs,
  selected,
  onSelect,
  role,
  accessibilityLabel,
  style,
}: Props<Key>) {
  const styles = useStyles()
  const strip = useRef<ScrollView>(null)
  // Kept in a ref so that a layout event from a tab causes no render.
  const tabLayouts = useRef(new Map<string, LayoutRectangle>())
  const [stripWidth, setStripWidth] = useState(0)

  const handleTabLayout = (key: Key, layout: LayoutRectangle) => tabLayouts.current.set(key, layout)

  useEffect(() => {
    // With no selection, or before the selected tab's layout has come in, there is nothing to
    // scroll to and the strip stays put.
    const tab = selected ? tabLayouts.current.get(selected) : undefined
    // Puts the tab's middle on the strip's middle: a tab at x 300, 80 wide, in a strip of 320
    // gives 300 - 160 + 40 = 180.
    if (tab) strip.current?.scrollTo({ x: tab.x - stripWidth / 2 + tab.width / 2, animated: true })
  }, [selected, stripWidth])

  return (
    <ScrollView
      {...(role && accessibilityLabel ? { role, 'aria-label': accessibilityLabel } : {})}
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setStripWidth(nativeEvent.layout.width)}
      style={[styles.strip, style]}
      contentContainerStyle={styles.content}
    >
      <View role="tablist" style={styles.row}>
        <View style={styles.filler} />
        {tabs.map((tab) => (
          <Tab
            key={tab.key}
            trackingId={`${trackingId}.select-tab`}
            tab={tab}
            selected={tab.key === selected}
            onPress={() => onSelect(tab.key)}
            onLayout={({ nativeEvent }) => handleTabLayout(tab.key, nativeEvent.layout)}
          />
        ))}
        <View style={styles.filler} />
      </View>
    </ScrollView>
  )
}

/**
 * Content and row both grow, so tabs narrower than the strip leave room that the two fillers
 * share; with wider tabs the fillers shrink to nothing and the strip scrolls.
 */
const useStyles = createUseStyles(({ borders, colors }) => ({
  strip: { flexGrow: 0, flexShrink: 0, width: '100%', backgroundColor: colors.surface.primary },
  content: { flexGrow: 1 },
  row: { flexGrow: 1, flexDirection: 'row' },
  // Carries the base line from the outer tabs to the edges.
  filler: {
    flexGrow: 1,
    borderBottomWidth: borders.width.thicker,
    borderBottomColor: colors.border.secondary,
  },
}))
