import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import { VoucherCard } from '#/features/basket/body/VoucherCard'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectPendingCoupons } from '#/state/selectors/basketSelectors'
import { RetryDialog } from '../RetryDialog'

/** In place of the page, which would show no basket or an outdated one. */
export function PricingFailure() {
  const { t } = useTranslation('menu')
  const dispatch = useAppDispatch()
  const message = t('PricingFailed', 'We couldn’t load your order.')
  const hasPendingVoucher = useAppSelector(selectPendingCoupons).length > 0

  return (
    <View style={styles.page}>
      <View role="alert">
        <SpokenMessage texts={[message]} />
        <StandardText testID="pricing-failure" text={message} fontSize={17} style={styles.text} />
      </View>
      <View>
        <RetryDialog
          text={t('PricingRetry', 'Try again')}
          onRetry={() => dispatch(rootActions.awaitPrice())}
        />
      </View>
      {/* A linked voucher may be what fails, and there is no native basket to take it out of. */}
      {hasPendingVoucher && <VoucherCard />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  text: { marginHorizontal: 20, textAlign: 'center' },
})
