/*
 * Narrows the offers in the store down to one category's banners and decides what a press on a
 * banner does. The press opens the popup or adds the offer's first item at once, and usePopupOffer
 * may also open an offer unasked. Adding and dismissing both end in markAnswered. The basket is
 * not touched here: linked items leave through the two callbacks.
 */
import type { MenuCategory, ProductChoice } from '#/ordering/menu/menuCategory'
import { getMenuItemByCode } from '#/ordering/menu/voucherCategory'
import { filterBannerOffers, findBannerLocation } from '#/ordering/offers/offerFilters'
import type { LinkedItem, OfferRecord } from '#/ordering/offers/offerRecord'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectOffers } from '#/state/selectors/offerSelectors'
import { extractItems, firstItemIds } from '../extractItems'
import { OfferPopup } from '../popup/OfferPopup'
import { BannerCarousel } from './BannerCarousel'
import { usePopupOffer } from './usePopupOffer'

type Props = {
  /** The code of the category that the list shows. */
  locationCode: string
  categories: MenuCategory[]
  onAddVoucher: (voucherCode: string) => void
  onAddToBasket: (choice: ProductChoice) => void
  shouldShowAutoPopup: boolean
  testID?: string
}

/** A category's offers: its banners, and the popup that one of them may open. */
export function OfferManager({
  locationCode,
  categories,
  onAddVoucher,
  onAddToBasket,
  shouldShowAutoPopup,
  testID,
}: Props) {
  const dispatch = useAppDispatch()
  const banners = filterBannerOffers(useAppSelector(selectOffers), locationCode)
  const [popupOffer, setPopupOffer] = usePopupOffer(locationCode, shouldShowAutoPopup)

  const findProduct = (code: string) => getMenuItemByCode(categories, code)

  // Vouchers go out as a bare code, while a product must first be found in the given categories.
  // It is added once, with subItemCode as its size, or an empty size when there is none.
  function addItem({ itemType, itemCode, subItemCode }: LinkedItem) {
    if (itemType === 'Voucher') onAddVoucher(itemCode)
    const product = itemType === 'Product' && findProduct(itemCode)
    if (product) onAddToBasket({ product, quantity: 1, size: subItemCode ?? '', base: '', options: [] })
  }

  /** An offer that got an answer, whichever, does not open by itself again until the next launch. */
  function markAnswered(offer: OfferRecord) {
    // A change of the shown ids also gives usePopupOffer a new occasion to look for a popup, as
    // long as none has opened by itself.
    dispatch(rootActions.setOfferToShown(offer.offerId))
    setPopupOffer(undefined)
  }

  function addOfferToOrder(offer: OfferRecord, itemIds: string[]) {
    extractItems(offer, itemIds).forEach(addItem)
    markAnswered(offer)
  }

  function bannerOfferPressed(offer: OfferRecord) {
    // The setting comes from the location that matches this category, as one offer can have
    // several. Without showPopUp, an offer with items A and B adds A alone.
    if (findBannerLocation(offer, locationCode)?.showPopUp) setPopupOffer(offer)
    else addOfferToOrder(offer, firstItemIds(offer))
  }

  return (
    <>
      {banners.length > 0 && <BannerCarousel testID={testID} offers={banners} onPress={bannerOfferPressed} />}
      {popupOffer && <OfferPopup offer={popupOffer} onDismiss={markAnswered} onAddOffer={addOfferToOrder} />}
    </>
  )
}
