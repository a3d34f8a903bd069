import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { alerts } from '#/platform/alerts'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { navigate } from '#/services/routing/navigationRef'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectBasketError, selectIsBasketPriced } from '#/state/selectors/basketSelectors'
import { settleLastPresses } from '../lines/pressPacing'
import { BasketValidationErrorType, findBasketFailure } from './findBasketFailure'

/**
 * The gate that every road to payment passes. It tells the customer why it refuses. While it only waits for the
 * price, `isAwaitingPrice` is for whatever was pressed to show.
 */
export function useBasketValidation() {
  const { t } = useTranslation('checkout')
  const { locale } = useLanguage()
  const store = useAppStore()
  const alcoholRulesApply = useFeatureBool('AlcoholRulesRestriction')

  const isPriceComing = useAppSelector((state) => !selectIsBasketPriced(state) && !selectBasketError(state))
  const [isAwaitingPrice, setIsAwaitingPrice] = useState(false)
  if (isAwaitingPrice && !isPriceComing) setIsAwaitingPrice(false)

  function isBasketValid(): boolean {
    settleLastPresses()
    const state = store.getState()

    // Checkout works on the backend's copy of the basket, which lacks the changes that await their price.
    if (!selectIsBasketPriced(state)) {
      store.dispatch(rootActions.awaitPrice())
      setIsAwaitingPrice(true)
      return false
    }

    const failure = findBasketFailure(state, { alcoholRulesApply, t, locale })
    if (!failure) return true

    alerts.show('', failure.message, [{ text: t('OK') }])
    if (failure.type === BasketValidationErrorType.AlcoholRules) navigate('topLevelMenu')
    return false
  }

  return { isBasketValid, isAwaitingPrice }
}
