import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'

/** Gives the function that opens the basket: as a sheet, inside the web menu, or as its tab. */
export function useNavigateToBasket() {
  const hasQuickCart = useFeatureBool('QuickCartEnabled')
  const hasWebMenu = useFeatureBool('NativeAppMenuWebView')
  const { reportQuickCartOpened } = useReportCheckout()

  function openQuickCart(isPressed: boolean) {
    if (isPressed) {
      trackFeatureEvent('openquickcart')
      reportQuickCartOpened()
    }
    requestAnimationFrame(() => navigate('quickCart'))
  }

  return function navigateToBasket(isPressed = false) {
    if (hasQuickCart) openQuickCart(isPressed)
    else if (hasWebMenu) navigate('storeMenu', { navigateToBasket: true })
    else navigate('myOrder')
  }
}
