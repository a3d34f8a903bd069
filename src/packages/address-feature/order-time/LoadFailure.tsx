/*
 * Renders a failure notice with a retry button under it, and keeps the notice on screen even if
 * the button is still suspended.
 */
import { Suspense } from 'react'
import { Button, Notification } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'

type Props = { onRetry: () => void }

/** Says that a store or its times could not be loaded, and offers another try. */
export function LoadFailure({ onRetry }: Props) {
  const { t } = useTranslation('timed-order')
  return (
    <>
      <Notification trackingId="order_time-notify-error" type="negative" label={t('storeFetchError')} />
      <Suspense>
        <RetryButton onRetry={onRetry} />
      </Suspense>
    </>
  )
}

/**
 * Its label comes from another translation namespace than the notice. As a component of its own,
 * it holds back only itself if that namespace suspends.
 */
function RetryButton({ onRetry }: Props) {
  const { t } = useTranslation('store-search')
  return (
    <Button
      trackingId="order_time-retry"
      type="secondary"
      size="medium"
      label={t('StoreSearchButtonRetry', 'Try again')}
      onPress={onRetry}
    />
  )
}
