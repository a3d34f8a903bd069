/*
 * Shows a centred button that runs onRetry when pressed. Despite the name it is a plain view in
 * the page's layout, not a modal.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

/**
 * An empty text falls back to the translated default, just as a missing one does. Without onRetry
 * the button is still drawn but a press has no handler.
 */
type Props = { onRetry?: () => void; text?: string }

export function RetryDialog({ onRetry, text }: Props) {
  const { t } = useTranslation('menu')
  const styles = useStyles()

  return (
    <View style={styles.container}>
      <ActionButton
        testID="retry-button"
        text={text || t('Loading failed. Press here to retry')}
        onPress={onRetry}
        containerStyle={styles.button}
      />
    </View>
  )
}

const useStyles = createUseThemedStyles(({ colours }) => ({
  container: { flexGrow: 1, justifyContent: 'center', paddingVertical: 40 },
  button: { backgroundColor: colours.pickup, height: 60, marginHorizontal: 20 },
}))
