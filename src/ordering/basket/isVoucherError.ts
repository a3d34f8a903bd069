const VOUCHER_ERROR_CODES = new Set(
  [1010, 1011, 1012, 1013, 1014, 1015, 1016, 1017, 1018, 1019, 1024, 1025, 1077].map(String),
)

/** Whether a validation error says that a voucher was refused. */
export function isVoucherError({ code }: { code: string }): boolean {
  return VOUCHER_ERROR_CODES.has(code)
}
