import { StyleSheet, View } from 'react-native'
import { GenericCardTitle } from '#/components/cards/GenericCardTitle'
import { CloseCross } from '../CloseCross'

type Props = { testID: string; title?: string; onClose?: () => void }

export function ClosableTitle({ testID, title, onClose }: Props) {
  return (
    <View style={styles.row}>
      <GenericCardTitle title={title} styles={styles.title} />
      {onClose && <CloseCross testID={`${testID}.close-button`} onPress={onClose} />}
    </View>
  )
}

const styles = StyleSheet.create({ row: { alignItems: 'center', flexDirection: 'row' }, title: { flex: 1 } })
