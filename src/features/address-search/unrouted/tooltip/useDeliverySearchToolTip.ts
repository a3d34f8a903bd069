/*
 * Decides whether the tooltip is due and supplies its texts and close handler. The feature must be
 * on and the count in the store below 1, so 0 shows the tooltip and 1 hides it.
 */
import { useTranslation } from 'react-i18next'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { deliverySearchToolTipDisplayCountSelector } from '#/state/selectors/customerSelectors'

export function useDeliverySearchToolTip() {
  const { t } = useTranslation('delivery-address')
  const dispatch = useAppDispatch()
  const isEnabled = useFeatureBool('AutoCompleteDeliverySearchToolTip')
  const timesClosed = useAppSelector(deliverySearchToolTipDisplayCountSelector)

  return {
    showToolTip: isEnabled && timesClosed < 1,
    // Closing only dispatches the increase; the tooltip goes once the selector returns the higher
    // count.
    onClose: () => void dispatch(rootActions.increaseDeliverySearchToolTipDisplayCount()),
    heading: t('DeliverySearchToolTipHeading'),
    message: t('DeliverySearchToolTipMessage'),
    buttonLabel: t('DeliverySearchToolTipButtonLabel'),
  }
}
