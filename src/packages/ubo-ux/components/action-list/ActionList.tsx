/*
 * Renders a scrollable list of action entries and gives them their tracking and test ids. Entries
 * are plain data, and `ActionListItem` does the drawing and handles the presses.
 */
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { partId } from '../../runtime/partId'
import { ActionListItem, type ActionListItemProps } from './ActionListItem'

/**
 * `trackingId` is left out because the list sets it: entries of a list tracked as `menu` all
 * report as `menu.select-item`.
 */
export type ActionListEntry = Omit<ActionListItemProps, 'trackingId'> & { key: string | number }

type Props = {
  trackingId: string
  items: readonly ActionListEntry[]
  testID?: string
  style?: StyleProp<ViewStyle>
}

export function ActionList({ trackingId, items, testID, style }: Props) {
  const styles = useStyles()
  // `keyboardShouldPersistTaps` lets a tap reach an entry while the keyboard is open, instead of
  // merely closing it. `key` is split off from the entry because React needs it on the outer
  // wrapper. An entry's own test id wins; a missing or empty one falls back to its position, such
  // as `option-0`.
  return (
    <ScrollView
      role="list"
      testID={testID}
      style={[styles.list, style]}
      contentContainerStyle={styles.entries}
      keyboardShouldPersistTaps="handled"
    >
      {items.map(({ key, ...entry }, index) => (
        <View key={key} role="listitem">
          <ActionListItem
            {...entry}
            trackingId={`${trackingId}.select-item`}
            testID={entry.testID || partId(testID, `option-${index}`)}
          />
        </View>
      ))}
    </ScrollView>
  )
}

const useStyles = createUseStyles(({ borders, size }) => ({
  list: { borderRadius: borders.radius.lg },
  // Padding on the scroll view itself would cut off the last entry on phones.
  entries: { padding: size[200] },
}))
