import { getOfferImagesBaseUrl } from '#/ordering/offers/getOfferImagesBaseUrl'
import { useCountryConfig } from '#/services/market/ConfigContext'

export function useOfferImagesBaseUrl(): string {
  const { COUNTRY, WEB_UBO_URL } = useCountryConfig()
  return getOfferImagesBaseUrl(COUNTRY, WEB_UBO_URL)
}
