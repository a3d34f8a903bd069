import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { Spinner } from '#/components/notices/Spinner'
import { StandardText } from '#/components/text/StandardText'
import { useSavedVouchers } from '#/features/basket/saved-vouchers/useSavedVouchers'
import { useCustomerDetails } from '#/services/customer/useCustomerDetails'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'
import { OffersVoucher } from './OffersVoucher'
import { WalletLogin } from './WalletLogin'

const EMPTY_WALLET =
  'You don’t have any saved vouchers yet. Keep an eye out in your mailbox and then add them here.'

export function OffersWallet() {
  const { isLoggedIn } = useCustomerDetails()
  return isLoggedIn ? <SavedVouchers /> : <WalletLogin />
}

function SavedVouchers() {
  const { t } = useTranslation(['saved-vouchers', 'validation'])
  const { activeVouchers, error, loading, setCouponBoxItemsAsSeen } = useSavedVouchers()

  const markAsSeen = useEffectEvent(() => {
    if (activeVouchers.some(({ firstSeenDate }) => firstSeenDate === null)) setCouponBoxItemsAsSeen()
  })
  useEffect(() => {
    if (!loading) markAsSeen()
  }, [loading])

  function describeWallet() {
    if (error) return t('validation:UnknownError')
    if (activeVouchers.length === 0) return t('NoActiveVouchers', EMPTY_WALLET)
    return t('TapAVoucher', 'Tap a voucher to add it to your order')
  }

  return (
    <CollapsableTitledCard
      primaryTitle={t('ActiveVouchers', 'Active coupons')}
      style={styles.card}
      containerStyle={styles.body}
    >
      {loading ? (
        <Spinner testID="offers-scene.spinner" />
      ) : (
        <StandardText text={describeWallet()} style={error ? styles.error : styles.hint} />
      )}
      {activeVouchers.map((voucher) => (
        <OffersVoucher key={voucher.voucherCode} voucher={voucher} />
      ))}
    </CollapsableTitledCard>
  )
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 0, marginVertical: 0 },
  body: { gap: spacing.large, marginBottom: spacing.extraLarge, paddingHorizontal: spacing.extraLarge },
  hint: { color: colours.darkGrey },
  error: { color: colours.errorMessage },
})
