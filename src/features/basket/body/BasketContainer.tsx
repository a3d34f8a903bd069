/*
 * Lays out the whole basket in one scroll view, from the voucher field at the top to the restart
 * button at the end. It reads the basket, its error and the menu items from the store and hands
 * them to the order card, while feature flags and the presence of lines decide which optional
 * parts appear. The callback that closes the surrounding sheet is passed down to the parts that
 * use it when leaving.
 */
import { useEffect } from 'react'
import { ScrollView, View } from 'react-native'
import { Spinner } from '#/components/notices/Spinner'
import { LoyaltyBasketRewards } from '#/features/loyalty/LoyaltyBasketRewards'
import { LoyaltyCompletionTrack } from '#/features/loyalty/LoyaltyCompletionTrack'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket, isAddingVoucherToBasket, selectBasketError } from '#/state/selectors/basketSelectors'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import { AddOnsCard } from '../add-ons/AddOnsCard'
import { useSwapSetProductsPrefetch } from '../swap-sets/useSwapSetProductsPrefetch'
import { AboutPricingButton } from './AboutPricingButton'
import { AddMoreItems } from './AddMoreItems'
import { OrderDetailsContainer } from './OrderDetailsContainer'
import { RestartOrderButton } from './RestartOrderButton'
import { useBasketContainerStyles } from './useBasketContainerStyles'
import { VoucherCard } from './VoucherCard'

type Props = {
  /** Closes the sheet that shows the basket; called before anything navigates away from it. */
  modalClosed?: () => void
  /**
   * Hides the restart button even when the basket has lines; left out, the button shows for any
   * basket that is not empty.
   */
  restartOrderHide?: boolean
  /** Room at the end for a bar that floats over the body. */
  bottomInset?: number
  testID: string
}

/** The scrolling body of the basket screen and of the quick cart. */
export function BasketContainer({ modalClosed, restartOrderHide, bottomInset, testID }: Props) {
  const styles = useBasketContainerStyles()
  const basketData = useAppSelector(getBasket)
  const basketError = useAppSelector(selectBasketError)
  const items = useMenuItems()
  const header = useAppSelector(selectBasketHeaderData)
  const isAddingCoupons = useAppSelector(isAddingVoucherToBasket)
  const hasAddOns = useFeatureBool('NativeAppBasketAddOns')
  const hasPricingNote = useFeatureBool('ShowAboutOurPricingMessage')
  // An empty basket gets neither the add-more footer nor the restart button; the order card then
  // shows its own button to the menu.
  const hasLines = basketData.lines.length > 0

  // The header may be absent, so both arguments can be undefined here. The call stays
  // unconditional because hooks must run in the same order on each render.
  useSwapSetProductsPrefetch(header?.storeNo, header?.serviceMethod)

  // With "handled", a tap on a button while the voucher keyboard is open reaches the button
  // instead of merely closing the keyboard. The spinner further down shares a plain View with the
  // order card, so its absolute fill covers that card and not the rest of the scroll view.
  return (
    <ScrollView
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      nestedScrollEnabled
      contentContainerStyle={[styles.content, { paddingBottom: bottomInset }]}
    >
      <VoucherCard modalClosed={modalClosed} />
      <LoyaltyBasketRewards />
      <View>
        <OrderDetailsContainer
          testID={testID}
          basketData={basketData}
          basketError={basketError}
          items={items}
          modalClosed={modalClosed}
          footerComponent={
            <>
              <LoyaltyCompletionTrack />
              {hasLines && <AddMoreItems modalClosed={modalClosed} />}
              {hasPricingNote && <AboutPricingButton testID="about-pricing-button" />}
            </>
          }
        />
        {isAddingCoupons && <Spinner testID="order-details-loading" size="large" style={styles.loading} />}
      </View>
      {hasAddOns && <AddOnsCard />}
      {hasLines && !restartOrderHide && <RestartOrderButton />}
    </ScrollView>
  )
}

/** The basket outlives a restart of the app but the menu does not, and no line can be edited without it. */
function useMenuItems() {
  const dispatch = useAppDispatch()
  const items = useAppSelector((state) => state.menuReducer.menuItems)
  const isMissing = items === undefined

  // Depends on whether the items are missing, not on the items themselves, so a later menu update
  // does not trigger a request. If a request ends with the items still undefined, the flag has not
  // changed and no second request goes out until the component mounts again.
  useEffect(() => {
    if (isMissing) dispatch(rootActions.fetchMenu.request())
  }, [dispatch, isMissing])

  return items
}
