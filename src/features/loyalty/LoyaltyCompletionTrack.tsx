import { useApolloClient } from '@apollo/client/react'
import { useState } from 'react'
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

/** A changed basket has no total until it is priced again. Until then, the last priced basket stands in, if there was one. */
function useLastPricedBasket() {
  const basket = useAppSelector(getBasket)
  const [lastPriced, setLastPriced] = useState(basket)
  if (basket.total !== null && basket !== lastPriced) setLastPriced(basket)
  return lastPriced.total === null ? undefined : lastPriced
}

export function LoyaltyCompletionTrack() {
  const t = useLoyaltyTexts()
  const { CURRENCY_CODE, CURRENCY_FORMAT_LOCALE } = useCountryConfig()
  const { locale } = useLanguage()
  const basket = useLastPricedBasket()
  const { basketHeaderData } = useCurrentOrderDetails()
  const { customer } = useCustomerDetails()
  const loyaltyBasketInfoStore = useLoyaltyBasketInfoStore({
    customerId: customer?.id,
    client: useApolloClient(),
    featureEnabled: useFeatureBool('LoyaltyV2Enabled'),
  })
  if (!loyaltyBasketInfoStore || !basket) return null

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
