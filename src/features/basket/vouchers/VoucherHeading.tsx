/*
 * Draws the top of a voucher in the basket: its title, its name, a button to remove it and, when
 * it applies, a notice that the voucher is not the best value. The voucher's data comes in as a
 * prop, and removal with its reporting is left to `useRemoveVoucher`. It borrows the styles of the
 * basket lines, so a change to those shows here too.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { StatusMessage } from '#/components/notices/StatusMessage'
import {
  SelectedStoreMessageStyle,
  StatusMessageDefaultStyle,
} from '#/components/notices/statusMessageStyles'
import { StandardText } from '#/components/text/StandardText'
import type { BasketCoupon } from '#/ordering/basket/basketRecords'
import { useFeatureBool } from '#/services/flags/useFeature'
import { colours } from '#/theme/colours'
import { useBasketLineStyles } from '../lines/useBasketLineStyles'
import { useFormatPrice } from '../useFormatPrice'
import { useRemoveVoucher } from './useRemoveVoucher'

/**
 * The default message style with just its container replaced. It depends on no prop, so one object
 * serves all headings.
 */
const WARNING = { ...StatusMessageDefaultStyle, messageContainer: SelectedStoreMessageStyle.messageContainer }

type Props = { voucher: BasketCoupon; isBundleVoucher: boolean }

export function VoucherHeading({ voucher, isBundleVoucher }: Props) {
  // The first namespace is the default: "voucher" is looked up in "basket", while
  // "menu:RemoveVoucher" names its namespace.
  const { t } = useTranslation(['basket', 'menu'])
  const styles = useBasketLineStyles()
  const formatPrice = useFormatPrice()
  const removeVoucher = useRemoveVoucher(voucher)
  // Read on each render, whatever the voucher's status, because a hook may not be called
  // conditionally.
  const showVoucherNotBestValueErrorMessage = useFeatureBool('ShowVoucherNotBestValueErrorMessage')
  const { discount, status, media } = voucher

  // The discount appears only for a bundle. The remove button carries the voucher's name as its
  // accessibility value, since its label is the same for each voucher, and `hitSlop` widens the
  // small text's touch area by 10 on each side. The notice needs both the status "NotBestValue"
  // and the feature flag; its second argument to `t` is the text used when no translation is
  // found.
  return (
    <View style={[styles.line, styles.stack]}>
      <View style={styles.spread}>
        <StandardText
          testID="voucher-description"
          text={t('voucher')}
          fontSize={17}
          weight="semibold"
          style={styles.text}
        />
        {isBundleVoucher && (
          <StandardText
            testID="total.discount"
            text={formatPrice(discount)}
            fontSize={15}
            weight="bold"
            style={styles.text}
          />
        )}
      </View>
      <StandardText
        testID={`voucher-name.${media.name}`}
        text={media.name}
        fontSize={14}
        style={styles.text}
      />
      <View style={styles.flexRow}>
        <StaticSvgIcon name="trashCan" width={17} height={17} fill={colours.defaultError} isUnstyled />
        <Touchable
          testID="voucher-removebutton"
          role="button"
          aria-label={t('remove-voucher-button-a11y')}
          accessibilityValue={{ text: media.name }}
          hitSlop={10}
          onPress={removeVoucher}
        >
          <StandardText
            testID="RemoveItemText"
            text={t('menu:RemoveVoucher')}
            fontSize={14}
            weight="bold"
            style={styles.danger}
          />
        </Touchable>
      </View>
      {status === 'NotBestValue' && showVoucherNotBestValueErrorMessage && (
        <StatusMessage
          icon="errorIcon"
          message={t(
            'NotBestValueErrorMessage',
            'These products are cheaper individually so your voucher is not currently applied.',
          )}
          style={WARNING}
        />
      )}
    </View>
  )
}
