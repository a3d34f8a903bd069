import type { BasketLine, VoucherSlot } from '#/ordering/basket/basketRecords'
import type { BaseProduct, ProductChoice } from '#/ordering/menu/menuCategory'
import type { VoucherMenuType } from '#/ordering/menu/VoucherMenuType'

/** What the menu screen hands down, through its tabs and lists, to every card. */
export type CardContext = {
  onAddToBasket: (choice: ProductChoice, extraSurcharge?: number) => void
  onAddVoucher: (voucherCode: string) => void
  /** True in a voucher menu. */
  filtered?: boolean
  /** The line that is being swapped. */
  lineData?: BasketLine
  voucherSlot?: VoucherSlot
  voucherMenuType?: VoucherMenuType
  getBaseProductPrice: (baseProduct: BaseProduct | undefined) => number | undefined
}
