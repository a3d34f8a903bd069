import type { BasketLine } from '#/ordering/basket/basketRecords'
import type { SwapSetProduct } from '#/ordering/menu/menuCategory'
import type { VoucherMenuType } from '#/ordering/menu/VoucherMenuType'

export type ProductMenuParams = {
  /** The position of the tab to open. */
  index?: number
  /** The products that may fill a voucher's slot. With it the screen is a voucher menu. */
  filterList?: SwapSetProduct[]
  /** The line that the chosen product replaces. */
  lineData?: BasketLine
  voucherMenuType?: VoucherMenuType
  /** The voucher's code, when the menu was opened by its arrival in the basket. */
  code?: string
  voucherNo?: number
  voucherItemNo?: number
}
