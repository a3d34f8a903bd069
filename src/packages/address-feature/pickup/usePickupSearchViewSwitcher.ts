/*
 * Keeps whether the pickup search shows a map or a list, starting from a feature flag. When the
 * flag's value changes, the view goes back to it and the customer's toggle is dropped.
 */
import { useState } from 'react'
import { useFeatures } from '../contexts/AddressFeatureContext'
import type { AddressViewMode } from '../core/address'

export function usePickupSearchViewSwitcher() {
  const [startsOnMap] = useFeatures().featureEnabled('PickupStoreSearch-MapViewDefaultView')
  const [view, setView] = useState({ startsOnMap, isMap: startsOnMap })
  if (view.startsOnMap !== startsOnMap) setView({ startsOnMap, isMap: startsOnMap })

  const pickupSearchViewMode: AddressViewMode = view.isMap ? 'Map' : 'List'
  return {
    pickupSearchViewMode,
    togglePickupSearchViewModeChange: () => setView({ ...view, isMap: !view.isMap }),
  }
}
