import type { BasketLine } from '#/ordering/basket/basketRecords'
import type { SwapSetProduct } from '#/ordering/menu/menuCategory'
import { VoucherMenuType } from '#/ordering/menu/VoucherMenuType'
import { navigate } from '#/services/routing/navigationRef'
import { useAppSelector } from '#/state/hooks'
import { selectHeaderAtChosenTime } from '#/state/selectors/orderSelectors'
import { leaveBasket } from '../leaveBasket'
import { useSwapSetProducts } from './useSwapSetProducts'

type Options = {
  /** Empty for a reward. */
  voucherCode?: string
  voucherNo?: number
  /** The line to swap; without one the chosen product is added. */
  lineData?: BasketLine
  modalClosed?: () => void
}

/** Opens the menu of the products that may fill one of a voucher's slots. */
export function useOpenVoucherMenu({ voucherCode = '', voucherNo, lineData, modalClosed }: Options) {
  const { storeNo, serviceMethod = 'Pickup', time } = useAppSelector(selectHeaderAtChosenTime) ?? {}

  function navigateToVoucherMenu(filterList: SwapSetProduct[], voucherItemNo: number) {
    const mode = lineData
      ? { voucherMenuType: VoucherMenuType.swap, lineData }
      : { voucherMenuType: VoucherMenuType.add }
    leaveBasket(modalClosed, () => navigate('voucherMenu', { ...mode, filterList, voucherNo, voucherItemNo }))
  }
  const { fetchSwapSetProducts } = useSwapSetProducts(navigateToVoucherMenu)

  return function openVoucherMenu(itemNo: number | undefined) {
    if (storeNo && itemNo) fetchSwapSetProducts(storeNo, serviceMethod, voucherCode, itemNo, time)
  }
}
