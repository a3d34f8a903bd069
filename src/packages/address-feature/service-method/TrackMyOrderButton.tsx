/*
 * Offers a button that leads to the tracker of the last order. The outer component waits for an
 * order id, and the inner one fetches that order. Nothing is drawn until the texts are ready and
 * the order has a listed status.
 */
import { useEffect, useEffectEvent } from 'react'
import type { OrderStatus } from '#/graphql/generated/types'
import { Button } from '#/packages/ubo-ux'
import { useOrder, useTranslation } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import { useModalSheet } from '../contexts/ModalSheetContext'

const TRACKABLE_ORDER_STATUSES: OrderStatus[] = [
  'SentToStore',
  'Timed',
  'Making',
  'Cooking',
  'Ready',
  'Leaving',
  'Remaking',
  'Complete',
]

export function TrackMyOrderButton({ lastOrderId }: { lastOrderId: string | undefined }) {
  // The key remounts the button when the id changes, so its hook state starts anew.
  return lastOrderId ? <TrackButton key={lastOrderId} orderId={lastOrderId} /> : null
}

function TrackButton({ orderId }: { orderId: string }) {
  const { t, ready } = useTranslation('tracker', { useSuspense: false })
  const { fetchOrder, order } = useOrder()
  const { navigateToTracker } = useNavigation()
  const { close } = useModalSheet()

  const loadOrder = useEffectEvent(fetchOrder)
  // The event reads the latest `fetchOrder` without making it a dependency, so a new id alone
  // triggers another fetch.
  useEffect(() => loadOrder(orderId), [orderId])

  const status = order?.status?.status
  if (!ready || !status || !TRACKABLE_ORDER_STATUSES.includes(status)) return null

  function track() {
    navigateToTracker(orderId)
    close()
  }

  return (
    <Button
      trackingId="order-track"
      type="secondary"
      size="large"
      align="left"
      iconLeft="avg-pace"
      iconRight="chevron-right"
      label={t('TrackMyOrderButton', { defaultValue: 'Track My Order' })}
      onPress={track}
    />
  )
}
