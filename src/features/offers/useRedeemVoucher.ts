import { useAddVoucher } from '#/features/basket/vouchers/useAddVoucher'
import { useNavigateToBasket } from '#/features/product/useNavigateToBasket'
import type { VoucherSource } from '#/state/types'

/** Adds a voucher and opens the basket at once, which is where the backend's verdict shows. */
export function useRedeemVoucher(source: VoucherSource) {
  const addVoucher = useAddVoucher(source)
  const navigateToBasket = useNavigateToBasket()

  return function redeemVoucher(voucherCode: string) {
    addVoucher(voucherCode)
    navigateToBasket()
  }
}
