import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useWindowDimensions, View } from 'react-native'
import { CloseButton } from '#/components/buttons/CloseButton'
import { ScreenSheet } from '#/components/screen/ScreenSheet'
import { useSafeAreaInsets } from '#/platform/safe-area'
import { system } from '#/platform/system'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { navigate } from '#/services/routing/navigationRef'
import { useAppSelector } from '#/state/hooks'
import { getBasketBrief } from '#/state/selectors/basketSelectors'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { BasketContainer } from './body/BasketContainer'
import { PlaceOrderButton } from './order-buttons/PlaceOrderButton'
import { useBasketValidation } from './place-order/useBasketValidation'
import { useStampOrderTime } from './place-order/useStampOrderTime'

/** The quick cart: the basket as a sheet over the menu. It goes straight to payment, without the upsell. */
export function MenuPopupModal() {
  const { t } = useTranslation(['menu', 'basket'])
  const navigation = useNavigation()
  const styles = useStyles({
    windowHeight: useWindowDimensions().height,
    bottomInset: useSafeAreaInsets().bottom,
  })
  const { itemsCount, total } = useAppSelector(getBasketBrief)
  const { reportQuickCartClosed } = useReportCheckout()
  const stampOrderTime = useStampOrderTime()
  const { isBasketValid, isAwaitingPrice } = useBasketValidation()

  function closeSheet() {
    // A swap set can answer after the sheet has gone, and must not close whatever is on top by then.
    if (navigation.isFocused()) navigation.goBack()
  }

  function dismiss() {
    trackFeatureEvent('closequickcart')
    void reportQuickCartClosed()
    closeSheet()
  }

  function placeOrder() {
    stampOrderTime()
    if (!isBasketValid()) return
    closeSheet()
    navigate('payment')
  }

  return (
    // The back key does nothing here, but still belongs to a page that is opened above the sheet.
    <ScreenSheet
      screenName="quick-cart"
      backHandler={() => navigation.isFocused()}
      onBackgroundPress={dismiss}
      containerStyles={styles.sheet}
    >
      <View testID="popup-modal" style={styles.content}>
        <CloseButton
          testID="popup-modal.close-button"
          label={t('basket:Close', 'Close')}
          onPress={dismiss}
          style={styles.close}
        />
        <View testID="popup-modal-content" style={styles.body}>
          <BasketContainer testID="basket.container" modalClosed={closeSheet} restartOrderHide />
        </View>
        <PlaceOrderButton
          testID="testID"
          text={t('Place Order - Improved Omnibar')}
          items={itemsCount}
          price={total}
          loading={isAwaitingPrice}
          onPressCart={dismiss}
          onPressPlaceOrder={placeOrder}
          style={styles.bar}
        />
      </View>
    </ScreenSheet>
  )
}

type Room = { windowHeight: number; bottomInset: number }

const useStyles = createUseThemedStyles(({ colours, spacing }, { windowHeight, bottomInset }: Room) => {
  const isIos = system.os === 'ios'
  return {
    sheet: {
      alignItems: 'stretch',
      backgroundColor: colours.backgroundColor,
      padding: 0,
      paddingBottom: bottomInset,
    },
    content: { flexShrink: 1, height: windowHeight - (isIos ? 175 : 160) },
    close: { alignSelf: 'flex-end', marginRight: spacing.large, marginTop: spacing.small },
    body: { flex: 1, maxHeight: isIos ? 550 : windowHeight },
    bar: { marginTop: 'auto', paddingVertical: spacing.large },
  }
})
