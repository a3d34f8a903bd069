/*
 * Keeps which view of the delivery search is open, the list or the map, and reports each toggle to
 * analytics. The flag sets the view when it changes, and toggleViewChange sets it from then on.
 */
import { useState } from 'react'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import type { AddressViewMode } from '#/packages/address-feature/core/address'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAdjustOnChange } from '../../useAdjustOnChange'

export function useDeliverySearchViewSwitcher() {
  const opensOnMap = useFeatureBool('AutoCompleteDeliveryDefaultMapView')
  const { reportSelectedListView, reportSelectedMapsView } = useReportAutoCompleteDelivery()
  const [view, setView] = useState<AddressViewMode>('List')
  useAdjustOnChange(opensOnMap, () => setView(opensOnMap ? 'Map' : 'List'))

  function toggleViewChange() {
    // Runs before the switch, so the report names the view being opened: leaving "Map" reports the
    // list.
    if (view === 'Map') reportSelectedListView()
    else reportSelectedMapsView()
    setView(view === 'Map' ? 'List' : 'Map')
  }

  return { currentDeliverySearchView: view, toggleViewChange }
}
