import { BottomPanel } from '#/components/screen/BottomPanel'
import { OrderBar } from '#/features/offers/OrderBar'
import { useHasOrderBar } from '#/features/offers/useHasOrderBar'

export function MenuCheckoutBar() {
  if (!useHasOrderBar()) return null

  return (
    <BottomPanel>
      <OrderBar scene="menu-scene" />
    </BottomPanel>
  )
}
