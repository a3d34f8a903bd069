/*
 * Holds the upsell's decisions as plain functions without React or store access. One part picks a
 * single offer and turns it into the data that the views need, matching the offer's item against
 * the swaps of the current size. The other part combines that data with the flag, the product and
 * the customer's answers to decide whether the popup and the banner show. The hook that gathers
 * the inputs calls the two in that order.
 */
import orderBy from 'lodash/orderBy'
import type { IngredientOld, ItemSize } from '#/ordering/menu/menuRecords'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import type { CustomisedItem } from '#/ordering/product/customisedItem'
import { findByCode } from '#/ordering/product/findByCode'
import {
  PremiumCrustUpsellConfirmationTypes as Confirmation,
  PremiumCrustUpsellVariationLDTypes,
} from '#/services/flags/premiumCrustUpsell'
import { isProductDetailsOffer } from '../isProductDetailsOffer'

const productUpsellAllowedLayout = 'ProductList'

/**
 * The member names bases, sauces and toppings must equal the swap group names, because a group
 * name is used directly to look up its member.
 */
export enum IngredientType {
  none,
  bases,
  sauces,
  toppings,
}

/** The premium ingredient on offer: mostly a crust, but also a sauce or a topping. */
export type UpSellCrust = {
  code: string
  name: string
  description: string | null
  price?: number
  popupImage: OfferRecord['media']['popUp']
  bannerImage: OfferRecord['media']['banner']
  showBanner: boolean
  showPopUp: boolean
  offerType: IngredientType
}

const SWAP_GROUPS = ['bases', 'sauces', 'toppings', 'options'] as const

/**
 * Searches the groups in their listed order and returns the first match, so a code present in two
 * groups counts as belonging to the earlier one. An unknown or undefined group is skipped, and no
 * match gives undefined.
 */
function findSwap(size: ItemSize, code: string | undefined) {
  return SWAP_GROUPS.flatMap((group) => {
    const ingredient = findByCode<IngredientOld>(size.swaps?.[group]?.ingredients, code)
    return ingredient ? [{ group, ingredient }] : []
  })[0]
}

/**
 * Options can be matched but have no kind of their own, so they give none, just as an unknown code
 * does.
 */
function getProductTypeByItemCode(code: string, size: ItemSize): IngredientType {
  const group = findSwap(size, code)?.group
  return group && group !== 'options' ? IngredientType[group] : IngredientType.none
}

/** The newest offer for an ingredient of this size, provided that it offers nothing else. */
export function getCrustUpSellData(offers: readonly OfferRecord[], size: ItemSize): UpSellCrust | undefined {
  // Looks at the first item only; an offer without items yields undefined and so drops out of the
  // search.
  const swapOf = ({ items }: OfferRecord) => findSwap(size, items[0]?.linkedItem?.itemCode)
  // Highest id first, compared as numbers: '10' comes before '9'. An id that does not start with a
  // number counts as 0 and sorts behind the positive ones.
  const offer = orderBy(offers, ({ offerId }) => Number.parseInt(offerId, 10) || 0, 'desc').find(
    (candidate) =>
      candidate.layout === productUpsellAllowedLayout &&
      isProductDetailsOffer(candidate.locations) &&
      swapOf(candidate),
  )
  // The single-item check comes after the search on purpose of the rule above: a winning offer
  // with two items gives no upsell, and the next offer is not tried.
  const ingredient = offer?.items.length === 1 ? swapOf(offer)?.ingredient : undefined
  if (!offer || !ingredient) return undefined

  const { media, locations } = offer
  // Texts and images come from the offer, but code and price from the size's own ingredient. A
  // price of 0 becomes undefined, and the show flags come from the first location.
  return {
    code: ingredient.code,
    name: media.name,
    description: media.description,
    price: ingredient.price || undefined,
    popupImage: media.popUp,
    bannerImage: media.banner,
    showBanner: locations[0]?.showBanner ?? false,
    showPopUp: locations[0]?.showPopUp ?? false,
    offerType: getProductTypeByItemCode(ingredient.code, size),
  }
}

/**
 * True once the customer has the offered ingredient among the changes, whether through the upsell
 * or by their own choice. This is what withdraws an offer that no longer adds anything.
 */
function isItemInProductChanges({ changes }: CustomisedItem, code: string): boolean {
  return (
    changes?.sauce?.add === code ||
    changes?.base?.add === code ||
    Boolean(findByCode(changes?.toppings, code))
  )
}

type Situation = {
  variation: string
  upSellCrust: UpSellCrust | undefined
  item: CustomisedItem
  isPortion: boolean
  isCorvel: boolean
  isPopupAllowed: boolean
  isBannerVisible: boolean
  isPopupVisible: boolean
  confirmation: Confirmation
}

/**
 * Any other variation leaves the upsell on, including the empty fallback used when the flag has no
 * value.
 */
const OFF: string = PremiumCrustUpsellVariationLDTypes.variationNone

/** An accepted upsell stays until its confirmation has ended. */
export function getUpSellDisplayStatus(situation: Situation) {
  const { variation, upSellCrust, item, isPortion, isCorvel, confirmation } = situation
  const { isPopupAllowed, isBannerVisible, isPopupVisible } = situation
  // The undefined check also narrows the type, which lets the result below read the crust's show
  // flags.
  const isEligible =
    variation !== OFF &&
    upSellCrust !== undefined &&
    !isItemInProductChanges(item, upSellCrust.code) &&
    !isPortion &&
    !isCorvel

  // The confirmation is joined with "or" because a yes puts the ingredient into the item and so
  // makes the offer ineligible. Each form has its own confirmation type, so a yes in the popup
  // does not bring up the banner.
  return {
    showUpsellPopupResult:
      (isEligible && isPopupVisible && isPopupAllowed && upSellCrust.showPopUp) ||
      confirmation === Confirmation.popupConfirmation,
    showUpsellBannerResult:
      (isEligible && isBannerVisible && upSellCrust.showBanner) ||
      confirmation === Confirmation.bannerConfirmation,
  }
}
