/*
 * Collects what the upsell rules need from the store, the feature flag and the product context,
 * and keeps the state that lives as long as one product screen. The rules turn this into the offer
 * and two show flags. The result also carries the draft and the setters, through which the
 * presenter reports a dismissal or a confirmation, and that leads to a new decision on the next
 * render.
 */
import { useState } from 'react'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { getProductSize } from '#/ordering/product/sizes'
import { PremiumCrustUpsellConfirmationTypes } from '#/services/flags/premiumCrustUpsell'
import { useFeatureString } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'
import { selectOffers } from '#/state/selectors/offerSelectors'
import { getShowCrustUpsell, selectIsCrustUpsellMuted } from '#/state/selectors/upsellSelectors'
import { useProductItem } from '../draft/ProductItemContext'
import type { ProductDraft } from '../draft/useProductDraft'
import { getCrustUpSellData, getUpSellDisplayStatus } from './upsellRules'
import { useUpsellTimeOver } from './useUpsellTimeOver'

/**
 * The offer depends on the current size, so changing size can change or remove it. Without a size
 * there is none.
 */
function useProductUpsellOffer(offers: readonly OfferRecord[]) {
  const size = getProductSize(useProductItem().item)
  return size ? getCrustUpSellData(offers, size) : undefined
}

/** Time lifts a refusal, but never the mute of the current order. */
function useIsPopupAllowed(): boolean {
  const isUnrefused = useAppSelector(getShowCrustUpsell)
  const isMuted = useAppSelector(selectIsCrustUpsellMuted)
  const isRefusalOver = useUpsellTimeOver()
  // A refusal aged 28 days or more allows the popup again, unless the order was muted, for example
  // by a popup that timed out.
  return isUnrefused || (isRefusalOver && !isMuted)
}

/**
 * Derived from the hook, so the slot components follow any change to its result.
 */
export type ProductUpsell = ReturnType<typeof useProductUpsell>

/** The premium upsell of one product screen: what is on offer, and which of its two forms show. */
export function useProductUpsell(draft: ProductDraft, isPortion: boolean, isCorvel: boolean) {
  const variation = useFeatureString('PremiumCrustUpsellVariation', '')
  const upSellCrust = useProductUpsellOffer(useAppSelector(selectOffers))
  const isPopupAllowed = useIsPopupAllowed()
  // Both forms start visible on each mount. A dismissal that has to outlast the screen is kept in
  // the store instead, by way of the popup permission above.
  const [isBannerVisible, setBannerVisible] = useState(true)
  const [isPopupVisible, setPopupVisible] = useState(true)
  const [confirmation, setUpSellConfirmationType] = useState(PremiumCrustUpsellConfirmationTypes.none)

  // The item comes from the draft, so a crust picked by hand withdraws the offer at once.
  const status = getUpSellDisplayStatus({
    variation,
    upSellCrust,
    item: draft.item,
    isPortion,
    isCorvel,
    isPopupAllowed,
    isBannerVisible,
    isPopupVisible,
    confirmation,
  })

  return { ...status, upSellCrust, draft, setBannerVisible, setPopupVisible, setUpSellConfirmationType }
}
