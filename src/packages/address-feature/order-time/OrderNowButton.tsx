/*
 * Renders the button for an immediate order, or nothing when the store takes none now, in which
 * case OrderTimeStep opens the later times by default if there are any.
 */
import { Button } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'

type Props = { isAsapAvailable: boolean; disabled: boolean; onStartOrder: () => void }

export function OrderNowButton({ isAsapAvailable, disabled, onStartOrder }: Props) {
  const { t } = useTranslation('timed-order')
  if (!isAsapAvailable) return null

  return (
    <Button
      trackingId="order-start-now"
      testID="start-order-now-button"
      type="accent"
      size="medium"
      label={t('Now')}
      disabled={disabled}
      onPress={onStartOrder}
    />
  )
}
