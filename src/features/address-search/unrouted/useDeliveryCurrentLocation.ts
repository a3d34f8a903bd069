/*
 * Follows the device's position while the feature is on and keeps the last one in state. The two
 * results can differ: when the position goes away, detectedLocation stays, while
 * locationDetectionPermitted turns false.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { useLocation } from '#/features/order-start/location/useLocation'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAdjustOnChange } from '../useAdjustOnChange'

/** The device's latest position, where the delivery search may use it. Once known, it is never withdrawn. */
export function useDeliveryCurrentLocation() {
  const isEnabled = useFeatureBool('AutoCompleteCurrentLocation')
  const { location } = useLocation()
  const { reportLocationServicesOn } = useReportAutoCompleteDelivery()
  const [detectedLocation, setDetectedLocation] = useState<GeoLocation>()
  const position = isEnabled ? location?.coords : undefined

  useAdjustOnChange(position, () => {
    if (position) setDetectedLocation({ latitude: position.latitude, longitude: position.longitude })
  })

  const report = useEffectEvent(reportLocationServicesOn)
  // Runs when the coordinates object is a new one, even with equal numbers, whereas the state
  // above is set only when the content differs.
  useEffect(() => {
    if (position) report()
  }, [position])

  return { detectedLocation, locationDetectionPermitted: position !== undefined }
}
