/*
 * Draws the tooltip while its hook says so, and reports each time it appears.
 */
import { useEffect, useEffectEvent } from 'react'
import { ToolTipNotification } from '#/components/notices/ToolTipNotification'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import { useDeliverySearchToolTip } from './useDeliverySearchToolTip'

const UNDER_THE_FIELD = { positionOffsetTop: 105, arrowPosition: 'center' } as const

/** Introduces the delivery search, until the customer has closed it once. */
export function DeliverySearchToolTip() {
  const { showToolTip, ...bubble } = useDeliverySearchToolTip()
  const { reportAddressSearchToolTipShown } = useReportAutoCompleteDelivery()

  // As an effect event, the report function is no dependency of the effect. A new function on a
  // later draw therefore causes no second report; only a change of showToolTip does.
  const report = useEffectEvent(reportAddressSearchToolTipShown)
  useEffect(() => {
    if (showToolTip) report()
  }, [showToolTip])

  if (!showToolTip) return null
  return <ToolTipNotification {...bubble} testID="delivery-search" toolTipStyle={UNDER_THE_FIELD} />
}
