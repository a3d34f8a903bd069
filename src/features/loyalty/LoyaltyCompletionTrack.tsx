import { useApolloClient } from '@apollo/client/react'
import { CompletionTrack } from '#/packages/ubo-feature-loyalty/completion-track/CompletionTrack'
import { createCompletionTrackViewModel } from '#/packages/ubo-feature-loyalty/completion-track/createCompletionTrackViewModel'
import { createGetFormattedPrice } from '#/packages/ubo-feature-loyalty/createGetFormattedPrice'
import { useLoyaltyBasketInfoStore } from '#/packages/ubo-feature-loyalty/data/useLoyaltyBasketInfoStore'
import { useCustomerDetails } from '#/services/customer/useCustomerDetails'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import { getBasket } from '#/state/selectors/basketSelectors'
import { useCurrentOrderDetails } from '#/state/useCurrentOrderDetails'
import { useLoyaltyTexts } from './useLoyaltyTexts'

export function LoyaltyCompletionTrack() {
  const t = useLoyaltyTexts()
  const { CURRENCY_CODE, CURRENCY_FORMAT_LOCALE } = useCountryConfig()
  const { locale } = useLanguage()
  const basket = useAppSelector(getBasket)
  const { basketHeaderData } = useCurrentOrderDetails()
  const { customer } = useCustomerDetails()
  const loyaltyBasketInfoStore = useLoyaltyBasketInfoStore({
    customerId: customer?.id,
    client: useApolloClient(),
    featureEnabled: useFeatureBool('LoyaltyV2Enabled', false),
  })
  if (!loyaltyBasketInfoStore) return null

  const viewModel = createCompletionTrackViewModel({
    t,
    getFormattedPrice: createGetFormattedPrice({
      locale: CURRENCY_FORMAT_LOCALE || locale,
      currencyCode: CURRENCY_CODE,
    }),
    loyaltyBasketInfoStore,
    basket: { ...basketHeaderData, ...basket },
  })
  return <CompletionTrack viewModel={viewModel} />
}
