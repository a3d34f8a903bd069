import { useTranslation } from 'react-i18next'
import { BottomPanel } from '#/components/screen/BottomPanel'
import type { Basket } from '#/ordering/basket/basketRecords'
import { countFromBasketLines } from '#/state/selectors/basketSelectors'
import type { Failure } from '#/state/types'
import { BaseOrderButton } from './BaseOrderButton'

type Props = {
  basketData: Basket
  error?: Failure
  loading: boolean
  onTryAgain: () => void
  onCheckout: () => void
}

/** The basket's order bar. After a failure it tries again instead of checking out. */
export function CheckoutButton({ basketData, error, loading, onTryAgain, onCheckout }: Props) {
  const { t } = useTranslation('basket')
  const { lines, total } = basketData
  const items = countFromBasketLines(lines)

  return (
    <BottomPanel>
      <BaseOrderButton
        // A button acts a moment after its press, by when this one may check out: that takes another button.
        key={error ? 'try-again' : 'checkout'}
        testID="checkout.button"
        text={t(error ? 'checkout-error' : 'checkout-button')}
        items={items}
        price={total ?? undefined}
        paymentAllowed={items > 0}
        loading={loading}
        onPress={error ? onTryAgain : onCheckout}
      />
    </BottomPanel>
  )
}
