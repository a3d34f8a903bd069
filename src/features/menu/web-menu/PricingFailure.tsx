import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { RetryDialog } from '../RetryDialog'

/** In place of the page, which would show no basket or an outdated one. */
export function PricingFailure() {
  const { t } = useTranslation('menu')
  const dispatch = useAppDispatch()

  return (
    <View style={styles.page}>
      <View role="alert">
        <StandardText
          testID="pricing-failure"
          text={t('PricingFailed', 'We couldn’t load your order.')}
          fontSize={17}
          style={styles.text}
        />
      </View>
      <View>
        <RetryDialog
          text={t('PricingRetry', 'Try again')}
          onRetry={() => dispatch(rootActions.validateBasket.request())}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  text: { marginHorizontal: 20, textAlign: 'center' },
})
