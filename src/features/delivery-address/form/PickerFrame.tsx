import type { ReactNode } from 'react'
import { View } from 'react-native'
import { styles } from './styles'

/** Gives a picker the box of the text fields around it. */
export function PickerFrame({ testID, children }: { testID?: string; children: ReactNode }) {
  return (
    <View testID={testID} style={styles.picker}>
      {children}
    </View>
  )
}
