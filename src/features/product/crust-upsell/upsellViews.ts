/*
 * Gives the different views of the upsell the same yes label, image address and report of being
 * shown. Each is a hook, because it reads the language, market, flag or reporting context itself,
 * so a view needs to pass in no more than the offer.
 */
import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from 'react-i18next'
import { getOfferImagesBaseUrl } from '#/ordering/offers/getOfferImagesBaseUrl'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import { useReportProduct } from '#/reporting/reports/useReportProduct'
import { PremiumCrustUpsellVariationLDTypes } from '#/services/flags/premiumCrustUpsell'
import { useFeatureString } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import type { UpSellCrust } from './upsellRules'

// What the presentations of the upsell share.

export type UpsellViewProps = { upSellCrust: UpSellCrust; handleYes: () => void; handleNo: () => void }

const WITH_PRICE: string = PremiumCrustUpsellVariationLDTypes.variationPriceEnable

/**
 * The price replaces the word only under the price variation and only if there is one; with 3.5
 * the button can read '$3.50'. Otherwise the translated yes is used.
 */
export function useYesLabel({ price }: UpSellCrust): string {
  const { t } = useTranslation('menu')
  const { locale } = useLanguage()
  const showsPrice = useFeatureString('PremiumCrustUpsellVariation', '') === WITH_PRICE
  return showsPrice && price ? getFormattedPrice(price, locale) : t('Premium Crust Upsell - Yes')
}

/**
 * The stored image address is relative to the market's offer image base. No image gives undefined.
 */
export function useOfferImageUrl(image: { url: string } | null | undefined): string | undefined {
  const { COUNTRY, WEB_UBO_URL } = useCountryConfig()
  return image ? `${getOfferImagesBaseUrl(COUNTRY, WEB_UBO_URL)}${image.url}` : undefined
}

/**
 * Reports on mount and not on later renders, so the view should mount only when the offer really
 * appears.
 */
export function useReportUpsellShown() {
  const { reportPremiumUpSellShow } = useReportProduct()
  const report = useEffectEvent(reportPremiumUpSellShow)
  useEffect(() => report(), [])
}
