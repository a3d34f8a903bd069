/*
 * Places the upsell on the product screen in its two forms. Both components take the same upsell
 * object, return nothing unless their own form is due, and otherwise hand over to the shared
 * presenter with the form fixed and that form's visibility setter. Dismissing one form therefore
 * leaves the other's visibility alone.
 */
import { PremiumCrustUpsellVariationTypes } from '#/services/flags/premiumCrustUpsell'
import { ProductMenuUpsell } from './ProductMenuUpsell'
import type { IngredientType } from './upsellRules'
import type { ProductUpsell } from './useProductUpsell'

/** The banner's place beside the card for one kind of ingredient. */
export function UpsellBanner({ upsell, offerType }: { upsell: ProductUpsell; offerType: IngredientType }) {
  const { upSellCrust, showUpsellBannerResult, draft, setBannerVisible, setUpSellConfirmationType } = upsell
  // The banner is tied to a kind, so of several places on the screen only the one for the offered
  // ingredient fills.
  if (!showUpsellBannerResult || upSellCrust?.offerType !== offerType) return null

  return (
    <ProductMenuUpsell
      premiumCrustUpsellVariation={PremiumCrustUpsellVariationTypes.variationBanner}
      upSellCrust={upSellCrust}
      draft={draft}
      setVisible={setBannerVisible}
      setUpSellConfirmationType={setUpSellConfirmationType}
    />
  )
}

export function UpsellPopup({ upsell }: { upsell: ProductUpsell }) {
  const { upSellCrust, showUpsellPopupResult, draft, setPopupVisible, setUpSellConfirmationType } = upsell
  // The crust is checked as well, because a running confirmation can keep the result true without
  // an offer.
  if (!showUpsellPopupResult || !upSellCrust) return null

  return (
    <ProductMenuUpsell
      premiumCrustUpsellVariation={PremiumCrustUpsellVariationTypes.variationPopup}
      upSellCrust={upSellCrust}
      draft={draft}
      setVisible={setPopupVisible}
      setUpSellConfirmationType={setUpSellConfirmationType}
    />
  )
}
