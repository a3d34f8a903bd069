import { flattenBasketLines } from '#/ordering/basket/flattenBasket'
import type { OrderableItem } from '#/ordering/menu/menuRecords'
import { useAppStore } from '#/state/hooks'
import { getBasket } from '#/state/selectors/basketSelectors'
import type { LineProps, VoucherSlotProps } from './lineProps'

type Props = LineProps & VoucherSlotProps & { item: OrderableItem }

/** Gives the function that reads, at the press, what the line's editor opens with. */
export function useReadEditParams({ item, lineData, voucherNo, voucherItemNo }: Props) {
  const { getState } = useAppStore()
  return () => ({
    item,
    lineData,
    voucherSlot: { voucherNo, voucherItemNo },
    linesBefore: flattenBasketLines(getBasket(getState()).lines),
  })
}
