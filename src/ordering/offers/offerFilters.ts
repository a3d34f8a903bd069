import { getToggle } from '#/services/toggles/getToggle'
import type { OfferLocation, OfferRecord } from './offerRecord'

type Offers = readonly OfferRecord[] | null | undefined

const POPUP_LAYOUTS = ['SingleItem', 'MultiItemGrid', 'MultiItemGridExclusive']
const MENU_LOCATION_TYPES = ['Menu', 'MobileMenu']
const ADDABLE_ITEM_TYPES = ['Product', 'Voucher']

const hasPopupLayout = (offer: OfferRecord) => POPUP_LAYOUTS.includes(offer.layout)

function isOfferInLocation({ locationCode, locationType }: OfferLocation, code: string): boolean {
  return locationCode.toLowerCase() === code.toLowerCase() && MENU_LOCATION_TYPES.includes(locationType)
}

/** A banner that opens a popup needs a layout that a popup can draw. */
function shouldShowBannerInLocation(offer: OfferRecord, { showBanner, showPopUp }: OfferLocation) {
  return showBanner && (!showPopUp || hasPopupLayout(offer))
}

/** The location that makes the offer a banner in this menu category. */
export function findBannerLocation(offer: OfferRecord, code: string): OfferLocation | undefined {
  return offer.locations.find(
    (location) => isOfferInLocation(location, code) && shouldShowBannerInLocation(offer, location),
  )
}

/** The offers that a menu category shows as banners. */
export function filterBannerOffers(offers: Offers, locationCode: string): OfferRecord[] {
  return (offers ?? []).filter(
    (offer) =>
      offer.items.length > 0 &&
      !offer.isPretotypeOffer &&
      offer.items.every(({ linkedItem }) => linkedItem && ADDABLE_ITEM_TYPES.includes(linkedItem.itemType)) &&
      Boolean(offer.media.banner?.url) &&
      findBannerLocation(offer, locationCode),
  )
}

/** The offer that a menu category opens by itself. */
export function getFirstPopupOffer(
  offers: Offers,
  locationCode: string,
  shownOfferIds: readonly string[],
): OfferRecord | undefined {
  if (!getToggle('auto-popup')) return undefined
  return offers?.find((offer) => {
    const location = offer.locations.find((candidate) => isOfferInLocation(candidate, locationCode))
    return (
      !shownOfferIds.includes(offer.offerId) &&
      hasPopupLayout(offer) &&
      location?.autoPopUp &&
      location.showPopUp
    )
  })
}
