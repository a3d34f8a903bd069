import { AdyenCheckout, useAdyenCheckout, type Environment } from '@adyen/react-native'
import { useEffect, useEffectEvent } from 'react'
import { ErrorBoundary } from 'react-error-boundary'
import type { PaymentSheetProps } from './types'

function Opener({ type }: { type: string }) {
  const { start } = useAdyenCheckout()
  const open = useEffectEvent(() => start(type))
  useEffect(() => open(), [])
  return null
}

/**
 * The SDK refuses a missing client key or an unknown type by throwing, which would take the checkout down with it.
 * So its provider stands beside the page, behind a boundary, and only once there is something to pay.
 */
export function PaymentSheet({ type, configuration, ...props }: PaymentSheetProps) {
  // The SDK's native side judges the name, and knows of regions before its types do.
  const config = { ...configuration, environment: configuration.environment as Environment }

  return (
    <ErrorBoundary fallback={null}>
      <AdyenCheckout config={config} {...props}>
        <Opener type={type} />
      </AdyenCheckout>
    </ErrorBoundary>
  )
}
