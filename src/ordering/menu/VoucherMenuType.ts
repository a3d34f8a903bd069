/** The mode in which a product or a voucher's menu is opened. */
export enum VoucherMenuType {
  none = 0,
  /** Replacing a product that already fills a voucher's slot. */
  swap = 1,
  /** Filling an empty slot. */
  add = 2,
}
