import { AdyenCheckout, useAdyenCheckout, type Environment } from '@adyen/react-native'
import attempt from 'lodash/attempt'
import { useEffect, useImperativeHandle, useRef, type Ref } from 'react'
import { ErrorBoundary } from 'react-error-boundary'
import type { PaymentSheetProps } from './types'

type Start = (type: string) => void

function Starter({ ref }: { ref: Ref<Start> }) {
  const { start } = useAdyenCheckout()
  useImperativeHandle(ref, () => start, [start])
  return null
}

/**
 * The SDK refuses a missing client key or an unknown type by throwing, which would take the checkout down with it.
 * So its provider stands beside the page, behind a boundary, and only once there is something to pay.
 * It then stays: a provider that unmounts closes whichever sheet is open, the next one's included.
 */
export function PaymentSheet({ opening, type, configuration, ...props }: PaymentSheetProps) {
  const start = useRef<Start>(null)
  // The SDK's native side judges the name, and knows of regions before its types do.
  const config = { ...configuration, environment: configuration.environment as Environment }

  // From above the provider, whose own effects must first have taken the new amount.
  useEffect(() => {
    attempt(() => start.current?.(type))
  }, [opening, type])

  return (
    <ErrorBoundary key={config.clientKey} fallback={null}>
      <AdyenCheckout config={config} {...props}>
        <Starter ref={start} />
      </AdyenCheckout>
    </ErrorBoundary>
  )
}
