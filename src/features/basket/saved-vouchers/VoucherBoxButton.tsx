import { ActionButton } from '#/components/buttons/ActionButton'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { StandardText } from '#/components/text/StandardText'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { CountBadge } from '../order-buttons/CountBadge'
import { useSavedVouchers } from './useSavedVouchers'
import { useVoucherTranslation } from './useVoucherTranslation'

type Props = { shouldDisplayNewVouchersBadge: boolean; onVoucherBoxButtonPress: () => void }

export function VoucherBoxButton({ shouldDisplayNewVouchersBadge, onVoucherBoxButtonPress }: Props) {
  const { VoucherBoxButtonTitle } = useVoucherTranslation()
  const { reportInteraction } = useReportInteract()
  const { colours, fontSizes } = useVantarosTheme()
  const styles = useStyles()

  function press() {
    void reportInteraction('voucher_box_button')
    onVoucherBoxButtonPress()
  }

  return (
    <ActionButton
      testID="voucher.box.button"
      text={VoucherBoxButtonTitle}
      onPress={press}
      containerStyle={styles.button}
    >
      <StaticSvgIcon name="offers" fill={colours.white} isUnstyled />
      <StandardText
        text={VoucherBoxButtonTitle}
        fontSize={fontSizes.button}
        weight="bold"
        style={styles.title}
      />
      {shouldDisplayNewVouchersBadge && <NewVouchersCountBadgeIndicator />}
    </ActionButton>
  )
}

function NewVouchersCountBadgeIndicator() {
  const styles = useStyles()
  const unseen = useSavedVouchers().activeVouchers.filter(({ firstSeenDate }) => firstSeenDate === null)

  return (
    unseen.length > 0 && (
      <CountBadge testID="voucher.box.view.badge" count={unseen.length} style={styles.badge} />
    )
  )
}

const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  button: {
    backgroundColor: colours.activeColor,
    flexDirection: 'row',
    gap: spacing.large,
    marginTop: spacing.medium,
    minHeight: 45,
  },
  title: { color: colours.actionText },
  badge: { position: 'absolute', right: 10 },
}))
