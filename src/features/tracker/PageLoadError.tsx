import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import { Button } from '#/packages/ubo-ux'

export function PageLoadError({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation('checkout')
  const { t: tOffline } = useTranslation('no-internet', { useSuspense: false })

  return (
    <View role="alert" style={styles.container}>
      <StandardText
        testID="payment-webview-load-error"
        text={t('PlaceOrderFailed')}
        fontSize="17"
        weight="semibold"
        style={styles.text}
      />
      <Button
        trackingId="payment-webview-retry"
        type="primary"
        size="large"
        label={tOffline('NoInternetTryAgainButton', 'Try Again')}
        onPress={onRetry}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'center', padding: 32, gap: 24 },
  text: { textAlign: 'center' },
})
