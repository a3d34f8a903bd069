import { useTranslation } from 'react-i18next'
import { alerts } from '#/platform/alerts'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { navigate } from '#/services/routing/navigationRef'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectIsBasketPriced } from '#/state/selectors/basketSelectors'
import { BasketValidationErrorType, findBasketFailure } from './findBasketFailure'

/** The gate that every road to payment passes. It tells the customer why it refuses. */
export function useBasketValidation() {
  const { t } = useTranslation('checkout')
  const { locale } = useLanguage()
  const store = useAppStore()
  const alcoholRulesApply = useFeatureBool('AlcoholRulesRestriction')

  return function isBasketValid(): boolean {
    const state = store.getState()

    // Checkout works on the backend's copy of the basket, which lacks the changes that await their price.
    if (!selectIsBasketPriced(state)) {
      store.dispatch(rootActions.validateBasket.request())
      return false
    }

    const failure = findBasketFailure(state, { alcoholRulesApply, t, locale })
    if (!failure) return true

    alerts.show('', failure.message, [{ text: t('OK') }])
    if (failure.type === BasketValidationErrorType.AlcoholRules) navigate('topLevelMenu')
    return false
  }
}
