/*
 * Lists the orders that the app state holds as history, each with its date and order ID, and puts
 * an ID on the clipboard when its row is pressed. A press runs copy, which also stores the ID in
 * copiedId. That one value decides whether the snackbar is shown and goes into its wording, and
 * closing the snackbar clears it again.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { FlatList } from 'react-native'
import { Screen } from '#/components/screen/Screen'
import { ListItem, SnackBar, useTheme } from '#/packages/ubo-ux'
import { clipboard } from '#/platform/clipboard'
import { useLanguage } from '#/services/language/LanguageContext'
import { getOrderDateTime } from '#/services/language/orderDateTime'
import { useAppSelector } from '#/state/hooks'
import { historyOrdersSelector } from '#/state/selectors/trackerSelectors'

export function OrderIdsScene() {
  const { t } = useTranslation('more', { useSuspense: false })
  const { colors } = useTheme()
  const { locale } = useLanguage()
  const orders = useAppSelector(historyOrdersSelector)
  // Undefined means that no snackbar is shown, so there is no separate flag to keep in step.
  // Pressing A and then B before closing moves the value from A to B under one snackbar.
  const [copiedId, setCopiedId] = useState<string>()

  function copy(orderId: string) {
    void clipboard.copy(orderId)
    setCopiedId(orderId)
  }

  // The More screen uses both keys for other words; a context lets the translation files tell them apart.
  const copyLabel = t('Order IDs', 'Copy', { context: 'action' })
  // Built on each render, even with no ID, but only drawn once copiedId is set. The default
  // wording leaves the ID out; a translation can include it through copiedText.
  const confirmation = t('copied to clipboard', 'Order ID Copied to clipboard', {
    context: 'orderId',
    copiedText: copiedId,
  })

  return (
    <Screen screenName="order-ids" screenClass="order-ids-scene" backgroundColor={colors.surface.primary}>
      <FlatList
        testID="order.ids.flatList"
        aria-label="orders ids"
        keyboardDismissMode="on-drag"
        data={orders}
        keyExtractor={({ orderId }) => orderId}
        renderItem={({ item: { orderId, pickUpOrDeliveryTime } }) => (
          <ListItem
            trackingId="order_ids-copy"
            label={pickUpOrDeliveryTime ? getOrderDateTime(pickUpOrDeliveryTime, locale) : ''}
            text={orderId}
            control="action"
            actionLabel={copyLabel}
            onPress={() => copy(orderId)}
          />
        )}
      />
      {!!copiedId && (
        <SnackBar
          trackingId="order_ids-notify-copy_success"
          placement="top"
          content={confirmation}
          onClose={() => setCopiedId(undefined)}
        />
      )}
    </Screen>
  )
}
