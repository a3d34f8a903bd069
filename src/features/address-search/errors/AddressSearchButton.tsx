/*
 * Draws one action button for a search error, with text and effect chosen by `type`. `useAction`
 * turns the type into a translation key and a press handler, which either opens a manual delivery
 * or pickup route, in some cases after a report, or runs the caller's retry. The component itself
 * adds only the layout and the secondary colours.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { navigate } from '#/services/routing/navigationRef'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

export type AddressSearchButtonType = 'ManualDelivery' | 'ManualPickup' | 'Retry' | 'WrongDeliveryAddress'

export type AddressSearchButtonDescription = {
  type: AddressSearchButtonType
  secondary?: boolean
  /** Only a "Retry" uses it. */
  onPress?: () => void
}

type Props = AddressSearchButtonDescription & {
  testID: string
  isLoading?: boolean
  /**
   * Set for the last button of a row, which needs no gap to its right.
   */
  hideMargin?: boolean
  searchValue?: string
}

export function AddressSearchButton(props: Props) {
  const { testID, isLoading, secondary, hideMargin } = props
  const { t } = useTranslation('delivery-address')
  const styles = useStyles()
  const { textKey, onPress } = useAction(props)
  // Stays below the hooks, since React needs the same hooks in the same order when `isLoading`
  // changes.
  if (isLoading) return null

  return (
    <View style={[styles.share, !hideMargin && styles.gap]}>
      <ActionButton
        testID={`${testID}.button`}
        text={t(textKey)}
        textFontWeight="semibold"
        containerStyle={secondary && styles.secondary}
        textStyle={secondary && styles.secondaryText}
        onPress={onPress}
      />
    </View>
  )
}

/**
 * The reporting hooks run for every type, even for those that report nothing, because hooks may
 * not be called conditionally.
 */
function useAction({ type, onPress, searchValue = '' }: Props): { textKey: string; onPress: () => void } {
  const { reportSelectedClassicDeliverySearch } = useReportAutoCompleteDelivery()
  const { reportAutoCompleteUsage } = useReportCheckout()
  const { reportInteraction } = useReportInteract()

  if (type === 'WrongDeliveryAddress')
    return {
      textKey: 'AddressSearchButtonWrongAddress',
      onPress: () => {
        reportSelectedClassicDeliverySearch(searchValue)
        reportAutoCompleteUsage('address not found')
        navigate('delivery_fallback')
      },
    }
  if (type === 'ManualPickup')
    return {
      textKey: 'AddressSearchButtonPickup',
      onPress: () => {
        // Not awaited, so the navigation does not wait for the report.
        void reportInteraction('Pickup')
        navigate('pickup_fallback')
      },
    }
  // A "Retry" without a handler falls through to the manual delivery button, so a press still
  // leads somewhere.
  if (type === 'Retry' && onPress) return { textKey: 'AddressSearchButtonRetry', onPress }
  return { textKey: 'AddressSearchButtonManual', onPress: () => navigate('delivery_fallback') }
}

const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  share: { flex: 1 },
  gap: { marginRight: spacing.medium },
  secondary: { backgroundColor: colours.deemphasisedBlue },
  secondaryText: { color: colours.actionAlternative },
}))
