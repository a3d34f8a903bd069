/*
 * Pairs a pressable list row with content shown below it. The caller owns `expanded` and must
 * change it in `onPress`, since nothing is stored here; collapsing unmounts the content.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { ListItem } from '../list-item/ListItem'

type Props = {
  trackingId: string
  label: string
  expanded: boolean
  onPress: () => void
  children: ReactNode
}

/** A row that shows its content while `expanded`. */
export function Accordion({ expanded, children, ...row }: Props) {
  return (
    <View>
      <ListItem
        {...row}
        control="navigation"
        icon={expanded ? 'arrow-drop-up' : 'arrow-drop-down'}
        accessibilityState={{ expanded }}
        hasDivider
      />
      {expanded && children}
    </View>
  )
}
