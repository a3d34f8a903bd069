import type { OrderableItem } from '#/ordering/menu/menuRecords'
import { EventSourceType, useReportProduct } from '#/reporting/reports/useReportProduct'
import { useAppStore } from '#/state/hooks'
import { getBasket, getCoupons } from '#/state/selectors/basketSelectors'

/** Reads the basket only at the report, so that basket changes do not redraw the screen. */
export function useReportAddToCart() {
  const store = useAppStore()
  const { reportProductAddToCart } = useReportProduct()

  return (item: OrderableItem) => {
    const state = store.getState()
    void reportProductAddToCart(
      [item],
      EventSourceType.ProductCard,
      getBasket(state).id,
      getCoupons(state)[0]?.code,
    )
  }
}
