import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'

export function PageLoadError() {
  const { t } = useTranslation('checkout')

  return (
    <View role="alert" style={styles.container}>
      <StandardText
        testID="payment-webview-load-error"
        text={t('PlaceOrderFailed')}
        fontSize="17"
        weight="semibold"
        style={styles.text}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'center', padding: 32 },
  text: { textAlign: 'center' },
})
