import { useEffect } from 'react'
import { getBreadcrumbTitlesMyOrder } from '#/components/breadcrumb/checkoutTitles'
import { PaymentBreadcrumb } from '#/components/breadcrumb/PaymentBreadcrumb'
import { standardBottomPanelHeight } from '#/components/screen/BottomPanel'
import { Screen } from '#/components/screen/Screen'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket, selectBasketError } from '#/state/selectors/basketSelectors'
import { selectMissingMenuError } from '#/state/selectors/menuSelectors'
import { useThemeParams } from '#/theme/useThemeParams'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { BasketContainer } from './body/BasketContainer'
import { OrderDetailHeader } from './header/OrderDetailHeader'
import { CheckoutButton } from './order-buttons/CheckoutButton'
import { useCheckout } from './place-order/useCheckout'

export function BasketScene() {
  const { colours, spacing } = useVantarosTheme()
  const { fontScale } = useThemeParams()
  const dispatch = useAppDispatch()
  const { checkout, isAwaitingPrice } = useCheckout()
  const basket = useAppSelector(getBasket)
  const basketError = useAppSelector(selectBasketError)
  const menuError = useAppSelector(selectMissingMenuError)
  const hasBreadcrumb = useFeatureBool('ShowBreadcrumbBarOrdering')

  useEffect(() => trackFeatureEvent('checkout-details'), [])

  function tryAgain() {
    if (basketError) dispatch(rootActions.awaitPrice())
    if (menuError) dispatch(rootActions.fetchMenu.request())
  }

  return (
    <Screen
      screenName="basket"
      screenClass="basket-scene"
      backgroundColor={colours.backgroundColor}
      headerComponent={<OrderDetailHeader trackingId="basket-view-header" />}
    >
      {hasBreadcrumb && (
        <PaymentBreadcrumb
          testID="basket.breadcrumb"
          entities={getBreadcrumbTitlesMyOrder(basket.total, basket.lines.length)}
          flowDepth={0}
          textNamespace="checkout"
        />
      )}
      <BasketContainer
        testID="basket.container"
        bottomInset={standardBottomPanelHeight * Math.max(fontScale, 1) + spacing.extraExtraLarge}
      />
      <CheckoutButton
        basketData={basket}
        error={basketError ?? menuError}
        loading={isAwaitingPrice}
        onTryAgain={tryAgain}
        onCheckout={checkout}
      />
    </Screen>
  )
}
