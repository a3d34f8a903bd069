import type { BasketLine } from '#/ordering/basket/basketRecords'
import type { Failure } from '#/state/types'

/** What every kind of line is drawn from. */
export type LineProps = {
  lineData: BasketLine
  basketError?: Failure
  isVoucherLine?: boolean
  /** The line is part of a combo, which has one price for all of it. */
  isBundleVoucher?: boolean
  /** Closes the sheet that shows the basket. */
  modalClosed?: () => void
  testID?: string
}

/** The voucher slot that a line fills. */
export type VoucherSlotProps = {
  hasSwaps?: boolean
  voucherCode?: string
  voucherNo?: number
  voucherItemNo?: number
}
