/*
 * Draws a card title with an optional close button beside it. Without `onClose` no button is
 * rendered, so a card that cannot be closed passes nothing.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CloseButton } from '#/components/buttons/CloseButton'
import { GenericCardTitle } from '#/components/cards/GenericCardTitle'

type Props = { testID: string; title?: string; onClose?: () => void }

export function ClosableTitle({ testID, title, onClose }: Props) {
  const { t } = useTranslation('delivery-address')

  return (
    <View style={styles.row}>
      <GenericCardTitle title={title} styles={styles.title} />
      {onClose && (
        <CloseButton
          testID={`${testID}.close-button`}
          label={t('Close', 'Close')}
          size={28}
          onPress={onClose}
        />
      )}
    </View>
  )
}

/**
 * The title's `flex: 1` takes up the free width and so pushes the button to the end of the row.
 */
const styles = StyleSheet.create({ row: { alignItems: 'center', flexDirection: 'row' }, title: { flex: 1 } })
