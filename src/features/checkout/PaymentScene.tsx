import { AdyenHandler } from './AdyenHandler'
import { PaymentContainer } from './PaymentContainer'

export function PaymentScene() {
  return (
    <AdyenHandler>
      <PaymentContainer />
    </AdyenHandler>
  )
}
