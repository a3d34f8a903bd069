/*
 * Lays out a row of tabs along the bottom of the screen. The caller owns the selected key: a press
 * passes the tab's key to `onSelect`, and the highlight moves once `selected` changes.
 */
import { View } from 'react-native'
import { useSafeAreaInsets } from '#/platform/safe-area'
import { createUseStyles } from '../../runtime/createUseStyles'
import { type BottomBarItem, BottomBarTab } from './BottomBarTab'

type Props<Key extends string> = {
  /** Also the base of the bar's test ids. */
  trackingId: string
  items: readonly BottomBarItem<Key>[]
  /**
   * When this is missing or matches no item, no tab is marked as selected.
   */
  selected?: Key
  onSelect: (key: Key) => void
}

export function BottomBar<Key extends string>({ trackingId, items, selected, onSelect }: Props<Key>) {
  const styles = useStyles(useSafeAreaInsets().bottom)

  return (
    <View style={styles.safeArea}>
      <View testID={trackingId} role="tablist" style={styles.row}>
        {items.map((item) => (
          <BottomBarTab
            key={item.key}
            barId={trackingId}
            item={item}
            selected={item.key === selected}
            onPress={() => onSelect(item.key)}
          />
        ))}
      </View>
    </View>
  )
}

/**
 * The inset is padding on the coloured view, so the bar's background reaches the screen edge while
 * the tabs stay above the inset.
 */
const useStyles = createUseStyles(({ colors }, bottomInset: number) => ({
  safeArea: { paddingBottom: bottomInset, backgroundColor: colors.surface.primary },
  row: { flexDirection: 'row', width: '100%' },
}))
