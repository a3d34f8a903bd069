import { useAddVoucher } from '#/features/basket/vouchers/useAddVoucher'
import { buildOfferLine } from '#/features/product/order/buildOfferLine'
import { useBasketLines } from '#/features/product/order/useBasketLines'
import { useNavigateToBasket } from '#/features/product/useNavigateToBasket'
import type { OrderableItem } from '#/ordering/menu/menuRecords'
import type { LinkedItem, OfferRecord } from '#/ordering/offers/offerRecord'
import { useAppSelector } from '#/state/hooks'
import { extractItems } from './extractItems'

function toProductBasketLine({ code, media, defaultSize }: OrderableItem, sizeCode: string | null) {
  return buildOfferLine({ name: media?.name ?? '', itemCode: code, subItemCode: sizeCode ?? defaultSize })
}

/** Adds an offer's chosen items: products first, then vouchers. Only a voucher opens the basket. */
export function useAddOffer() {
  const { addLine } = useBasketLines()
  const menuItems = useAppSelector((state) => state.menuReducer.menuItems)
  const addVoucher = useAddVoucher('Offers')
  const navigateToBasket = useNavigateToBasket()

  function addProduct({ itemCode, subItemCode }: LinkedItem) {
    const item = menuItems?.[itemCode]
    if (item) addLine(toProductBasketLine(item, subItemCode))
  }

  function addToBasket(offer: OfferRecord, itemIds: string[]) {
    const linked = extractItems(offer, itemIds)
    const vouchers = linked.filter(({ itemType }) => itemType === 'Voucher')

    linked.filter(({ itemType }) => itemType === 'Product').forEach(addProduct)
    vouchers.forEach(({ itemCode }) => addVoucher(itemCode))
    if (vouchers.length > 0) navigateToBasket()
  }

  return { addToBasket }
}
