/*
 * Shows the items in a modal window of their own and animates the list open and shut. The height
 * is first measured, then limited by the placement, and an effect grows the list to the result.
 * Closing runs the other way: the list shrinks first, and only then does `onClosed` let the parent
 * remove it.
 */
import { useEffect, useState, type ReactNode } from 'react'
import { Animated, Easing, Modal, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { initialWindowMetrics } from '#/platform/safe-area'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { ClickAway } from './ClickAway'
import type { PickerProps } from './pickerProps'
import { maxListHeight, type Placement } from './placement'

type Props = Pick<PickerProps, 'items' | 'selectedValue' | 'onValueChange'> & {
  placement?: Placement
  onClosed: () => void
}

const DURATION_MS = 250

// The list has a window of its own, so the insets of the screen around the button say nothing about its edges.
const WINDOW_INSETS = initialWindowMetrics?.insets ?? { top: 0, bottom: 0 }

/**
 * Puts a separator before each entry except the first: [a, b, c] becomes [a, separator 1, b,
 * separator 2, c]. An empty list stays empty.
 */
const interleave = (list: ReactNode[], separator: (index: number) => ReactNode) =>
  list.flatMap((entry, index) => (index === 0 ? [entry] : [separator(index), entry]))

export function DropdownList({ items, selectedValue, onValueChange, placement, onClosed }: Props) {
  const styles = useStyles()
  const window = useWindowDimensions()
  // The lazy initialiser creates one animated value for the life of the component. The list starts
  // at height 1 and shrinks back to 1.
  const [height] = useState(() => new Animated.Value(1))
  const [naturalHeight, setNaturalHeight] = useState(0)
  const [isClosing, setIsClosing] = useState(false)

  // The height stays 0, and the list unopened, until both the placement and the measured height
  // are known. With room for 300, rows of 480 open to 300 and scroll, while rows of 120 open to
  // 120.
  const openHeight = placement
    ? Math.min(naturalHeight, maxListHeight(placement, window.height, WINDOW_INSETS))
    : 0
  // A changed placement or window size animates to the new height. The `isClosing` check keeps
  // such a change from reopening a list that is on its way out.
  useEffect(() => {
    if (openHeight > 0 && !isClosing) resize(height, openHeight, Easing.out(Easing.ease)).start()
  }, [height, openHeight, isClosing])

  // Repeated presses during the animation are ignored, so `onClosed` is not scheduled twice.
  function close() {
    if (isClosing) return
    setIsClosing(true)
    resize(height, 1, Easing.ease).start(onClosed)
  }

  // The value is reported at once, before the closing animation has run.
  function choose(value: string) {
    onValueChange?.(value)
    close()
  }

  const rows = items.map(({ label, value }) => (
    <Pressable
      key={`item:${value}:${label}`}
      role="radio"
      aria-checked={value === selectedValue}
      onPress={() => choose(value)}
    >
      <Text style={styles.dropdownItem}>{label}</Text>
    </Pressable>
  ))

  return (
    <Modal transparent onRequestClose={close}>
      <ClickAway onPress={close} />
      <Animated.View
        testID="dropdown_picker"
        style={[styles.dropdownContainer, placement, { maxHeight: height }]}
      >
        <Animated.ScrollView style={{ maxHeight: height }}>
          <View role="radiogroup" onLayout={({ nativeEvent }) => setNaturalHeight(nativeEvent.layout.height)}>
            {interleave(rows, (index) => (
              <View key={index} style={styles.separator} />
            ))}
          </View>
        </Animated.ScrollView>
      </Animated.View>
    </Modal>
  )
}

/**
 * `maxHeight` is a layout property, which the native animation driver does not support, so the
 * animation has to run in JavaScript.
 */
function resize(height: Animated.Value, toValue: number, easing: (progress: number) => number) {
  return Animated.timing(height, { toValue, easing, duration: DURATION_MS, useNativeDriver: false })
}

const useStyles = createUseThemedStyles((theme) => {
  const { colours, fontSizes, fontWeights, spacing } = theme
  return {
    dropdownContainer: {
      ...cardStyles(theme).shadowContainer,
      maxWidth: 300,
      position: 'absolute',
      zIndex: 2,
    },
    dropdownItem: {
      ...textStyle(fontSizes.textInput, fontWeights.medium).text,
      paddingHorizontal: spacing.extraLarge,
      paddingVertical: spacing.large,
    },
    separator: {
      borderTopColor: colours.sectionBorder,
      borderTopWidth: StyleSheet.hairlineWidth,
      width: '100%',
    },
  }
})
