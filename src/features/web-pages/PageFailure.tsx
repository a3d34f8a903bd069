/*
 * Shows a message and a retry button where a web page should have been, and gives the same message
 * to the screen reader. It holds no state and loads nothing: `onRetry` has to begin the new load,
 * and the parent has to take this view away.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import { Button } from '#/packages/ubo-ux'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'

type Props = {
  /** Begins the test id and the tracking id. */
  id?: string
  /**
   * Only a missing text falls back to the general words; an empty string would be kept.
   */
  text?: string
  onRetry: () => void
}

/** In place of a web page that could not be loaded. */
export function PageFailure({ id = 'web-page', text, onRetry }: Props) {
  // Without suspense this renders even before the translations are there, with the English
  // defaults given below.
  const { t } = useTranslation(['validation', 'no-internet'], { useSuspense: false })
  const message = text ?? t('UnknownError', 'Something went wrong. Please try again.')

  return (
    <View role="alert" style={styles.container}>
      <SpokenMessage texts={[message]} />
      <StandardText
        testID={`${id}-load-error`}
        text={message}
        fontSize="17"
        weight="semibold"
        style={styles.text}
      />
      <Button
        trackingId={`${id}-retry`}
        type="primary"
        size="large"
        label={t('no-internet:NoInternetTryAgainButton', 'Try Again')}
        onPress={onRetry}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'center', padding: 32, gap: 24 },
  text: { textAlign: 'center' },
})
