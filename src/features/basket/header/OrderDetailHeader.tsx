/*
 * Shows the order's service, time and place in a top bar and lets the customer change them. Labels
 * are derived once from the store and shared by the bar and the sheet, so both tell the same
 * story. A feature flag decides what a press does: it opens the shared address sheet directly, or
 * else a local sheet that offers to continue or to change the order. Choosing to change is
 * reported before the customer is moved on.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useNavigateToAccount } from '#/features/auth/useNavigateToAccount'
import { useReportStartOnMenu } from '#/features/order-start/last-order/useReportStartOnMenu'
import { useModalSheet } from '#/packages/address-feature/contexts/ModalSheetContext'
import { ServiceSelector, Sheet, TopBarOrder } from '#/packages/ubo-ux'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { resetRoot } from '#/services/routing/navigationRef'
import { useAppSelector } from '#/state/hooks'
import { selectSelectedDeliveryAddress } from '#/state/selectors/basketSelectors'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import { selectCurrentStore } from '#/state/selectors/storeSelectors'
import { orderLabels } from './orderLabels'

type Props = {
  trackingId: string
  goBack?: () => void
  /**
   * Takes precedence over goBack when both are given. Neither has an effect unless canGoBack is
   * true.
   */
  goBackOverride?: () => void
  canGoBack?: boolean
  /** Runs before the account button leaves the screen. */
  onRightButtonPress?: () => void
}

/** The order pill: how, when and where the order is served, and the way to change that. */
export function OrderDetailHeader({
  trackingId,
  goBack,
  goBackOverride,
  canGoBack,
  onRightButtonPress,
}: Props) {
  const { t } = useTranslation('menu')
  const { locale } = useLanguage()
  const { isLoggedIn } = useCustomerAuth()
  const { onAccountButtonPress } = useNavigateToAccount()
  const { reportReturningCustomerOrderDetails, reportStartJourneyOnMenuOrderDetailsChanged } =
    useReportStartOnMenu()
  const addressSheet = useModalSheet()
  const hasAccounts = useFeatureBool('customers')
  const hasNewHome = useFeatureBool('LovableHome')
  // Can be undefined; orderLabels then falls back to an empty header, which yields a delivery
  // order for now.
  const header = useAppSelector(selectBasketHeaderData)
  const storeName = useAppSelector((state) => selectCurrentStore(state)?.media?.name)
  const displayAddress = useAppSelector((state) => selectSelectedDeliveryAddress(state)?.displayAddress)
  // Belongs to the local sheet only. The address sheet keeps its own state behind useModalSheet
  // and is opened by name.
  const [isSheetOpen, setSheetOpen] = useState(false)

  const labels = orderLabels({ header, storeName, displayAddress }, locale, t)
  const closeSheet = () => setSheetOpen(false)

  // With the new home flag on, the customer goes straight to changing the details and never sees
  // the summary with its two buttons.
  function openOrderDetails() {
    if (hasNewHome) addressSheet.open('ChangeOrderDetails')
    else setSheetOpen(true)
  }

  // Runs from the second button of the local sheet. Both reports are started without waiting for
  // them, so neither can delay the change, and the sheet is closed before the next screen or sheet
  // appears. Without the new home flag, the stack is replaced by home alone, so there is no way
  // back to the screen being left.
  function changeOrderDetails() {
    void reportReturningCustomerOrderDetails('Order details changed')
    void reportStartJourneyOnMenuOrderDetailsChanged()
    closeSheet()
    if (hasNewHome) addressSheet.open('ChangeOrderDetails')
    else resetRoot({ index: 0, routes: [{ name: 'home' }] })
  }

  // Passing undefined for onBack or onUser tells the bar there is no such action: the first when
  // going back is not possible, the second when customer accounts are switched off. The sheet is
  // mounted only while open, so it starts afresh each time.
  return (
    <View testID="order-detail-pill">
      <TopBarOrder
        {...labels}
        trackingId={trackingId}
        onPressService={openOrderDetails}
        onBack={canGoBack ? (goBackOverride ?? goBack) : undefined}
        onUser={hasAccounts ? () => onAccountButtonPress('login', onRightButtonPress) : undefined}
        isUserSignedIn={isLoggedIn}
      />
      {isSheetOpen && (
        <Sheet
          trackingId={`${trackingId}.modal`}
          title={t('Order Details')}
          footerType="stacked"
          onClose={closeSheet}
          primaryButtonProps={{ type: 'primary', label: t('Continue Order'), onPress: closeSheet }}
          secondaryButtonProps={{
            type: 'secondary',
            label: t('Change Order Details'),
            iconLeft: 'autorenew',
            onPress: changeOrderDetails,
          }}
        >
          <View style={styles.summary}>
            <ServiceSelector {...labels} trackingId={`${trackingId}.service`} addressLines={2} />
          </View>
        </Sheet>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ summary: { paddingHorizontal: 16, paddingVertical: 12 } })
