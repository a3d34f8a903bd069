import { useTranslation } from 'react-i18next'
import { PageFailure } from '#/features/web-pages/PageFailure'

/** For the pages on which an order is placed and followed. The chain may word it as a failed order. */
export function PageLoadError({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation('checkout')
  return <PageFailure id="payment-webview" text={t('PlaceOrderFailed')} onRetry={onRetry} />
}
