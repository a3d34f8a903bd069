/*
 * Holds which view the delivery search shows, starting from a feature flag and then following the
 * customer's toggles, each of which is reported.
 */
import { useState } from 'react'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import { useFeatures } from '../../contexts/AddressFeatureContext'
import type { AddressViewMode } from '../../core/address'

export function useDeliverySearchViewSwitcher() {
  const { reportSelectedListView, reportSelectedMapsView } = useReportAutoCompleteDelivery()
  const { featureEnabled } = useFeatures()
  const [opensOnMap] = featureEnabled('DeliveryAddressSearch-MapViewDefaultView')
  const defaultMode: AddressViewMode = opensOnMap ? 'Map' : 'List'

  // The mode is stored with the default it was based on, so a later change of the flag can be
  // noticed.
  const [view, setView] = useState({ defaultMode, mode: defaultMode })
  // If the flag turns on after the search opened in 'List', the view moves to 'Map'. This also
  // replaces a mode the customer had toggled to. Storing the new default ends the repeat.
  if (view.defaultMode !== defaultMode) setView({ defaultMode, mode: defaultMode })

  function toggleDeliverySearchViewModeChange() {
    const leavesMap = view.mode === 'Map'
    setView({ defaultMode, mode: leavesMap ? 'List' : 'Map' })
    if (leavesMap) reportSelectedListView()
    else reportSelectedMapsView()
  }

  return { deliverySearchViewMode: view.mode, toggleDeliverySearchViewModeChange }
}
