import { StyleSheet, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { StandardText } from '#/components/text/StandardText'
import type { SavedVoucher } from '#/features/basket/saved-vouchers/savedVoucher'
import { useVoucherInfo } from '#/features/basket/saved-vouchers/useVoucherInfo'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'
import { useRedeemVoucher } from '../useRedeemVoucher'

type Props = { voucher: SavedVoucher }

export function OffersVoucher({ voucher }: Props) {
  const { voucherTitle, expiryText, disclaimer } = useVoucherInfo(voucher)
  const redeemVoucher = useRedeemVoucher('CouponBox')

  return (
    <Touchable
      testID={`offers-voucher.touchable.${voucherTitle}`}
      role="button"
      onPress={() => redeemVoucher(voucher.voucherCode)}
      style={styles.row}
    >
      <View style={styles.emblem}>
        <StaticSvgIcon name="offers" width={36} height={36} fill={colours.white} isUnstyled />
      </View>
      <View style={styles.texts}>
        <StandardText
          testID={`offers-voucher.title.${voucherTitle}`}
          text={voucherTitle}
          fontSize={17}
          weight="semibold"
        />
        <StandardText text={expiryText} fontSize={14} style={styles.detail} />
        <StandardText text={disclaimer} fontSize={12} style={styles.detail} />
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.large },
  emblem: {
    alignItems: 'center',
    backgroundColor: colours.actionAlternative,
    borderRadius: 8,
    height: 60,
    justifyContent: 'center',
    width: 60,
  },
  texts: { flex: 1 },
  detail: { color: colours.darkGrey },
})
