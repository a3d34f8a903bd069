import type { BasketLine, VoucherSlot } from '#/ordering/basket/basketRecords'
import type { PreselectedCustomisableItems } from '#/ordering/basket/lineDataToProductChanges'
import type { OrderableItem, PortionMenuItemOld, ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import type { VoucherMenuType } from '#/ordering/menu/VoucherMenuType'
import type { ProductChanges } from '#/ordering/product/customisedItem'

export type Side = 'left' | 'right'

type ItemParams = {
  itemCode?: string
  /** Stands in when there is no code, or no menu to look it up in. */
  item?: OrderableItem & { changes?: ProductChanges }
  /** The line being edited or, in a voucher menu, swapped. */
  lineData?: BasketLine
  /** Where that line stands, if it is in a voucher. */
  voucherSlot?: VoucherSlot
  /** Opened from a voucher menu. */
  filtered?: boolean
  preselectedCustomisableItems?: PreselectedCustomisableItems
}

export type ProductRouteParams = ItemParams & {
  /** Given only by a voucher menu. */
  voucherMenuType?: VoucherMenuType
  /** The product is one half of a half-and-half pizza, and saving hands its changes to `updatePortion`. */
  isPortion?: boolean
  isCorvelPortion?: boolean
  updatePortion?: (changes: ProductChanges) => void
}

export type HalfRouteParams = ItemParams & { leftSide?: ProductMenuItemOld }

export type HalfPizzaListParams = {
  item?: PortionMenuItemOld
  side: Side
  onPizzaSelection?: (product: ProductMenuItemOld, side: Side) => void
}
