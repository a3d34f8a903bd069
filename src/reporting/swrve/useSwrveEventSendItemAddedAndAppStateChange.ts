/*
 * Watches the app's status and, when it goes to the background with items in the basket, looks up
 * the current route. On an ordering route it sends Swrve the basket's total and count with the
 * market and language.
 */
import { shallowEqual } from 'react-redux'
import { useAppStateChange } from '#/platform/app-state/useAppStateChange'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { getCurrentRoute } from '#/services/routing/navigationRef'
import { useAppSelector } from '#/state/hooks'
import { getBasketBrief } from '#/state/selectors/basketSelectors'
import { swrveEvent } from '../senders/swrveEvent'

const ORDERING_ROUTES = ['topLevelMenu', 'productMenu', 'basket', 'payment']

/** Tells Swrve when a customer leaves the app in the middle of an order. */
export function useSwrveEventSendItemAddedAndAppStateChange(): void {
  // Compared field by field, so an equal brief in a new object causes no new render.
  const { itemsCount, total } = useAppSelector(getBasketBrief, shallowEqual)
  const { COUNTRY } = useCountryConfig()
  const { language } = useLanguage()

  async function reportLeftBasket() {
    // The lookup is asynchronous, but the basket values stay those of the render whose handler was
    // called.
    const route = await getCurrentRoute()
    if (!route || !ORDERING_ROUTES.includes(route.name)) return
    swrveEvent().sendSwrveGenericEvent('product_added_to_basket_and_app_background', {
      market: COUNTRY,
      language,
      basketTotalValue: total,
      basketItemCount: itemsCount,
    })
  }

  useAppStateChange((status) => {
    // An empty basket ends here, before any route lookup.
    if (status === 'background' && itemsCount > 0) void reportLeftBasket()
  })
}
