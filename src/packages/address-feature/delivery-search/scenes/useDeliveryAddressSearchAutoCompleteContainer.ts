/*
 * Joins the parts of a delivery search into one state object for the scene. A chosen address
 * passes through the selection hook to the store lookup, which ends either in navigation to the
 * timed order page or in an error with the address unselected. The picking helpers are shared by
 * the selection and the lookup, so both count towards the same busy state. Closing the confirm
 * card or covering the page during a pick also leads back to no selection.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import useLatestCallback from 'use-latest-callback'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import type { Address, AddressViewMode } from '../../core/address'
import { GenericDeliverySearchErrorCodes } from '../deliverySearchErrorCodes'
import type { DeliverySearchNavigationAction } from '../deliverySearchTypes'
import { bringsUpLiveMap } from '../selection/selectionVisibility'
import { useSelectDeliveryAddress } from '../selection/useSelectDeliveryAddress'
import { useDeliverySearchError } from '../useDeliverySearchError'
import { usePick } from '../usePick'
import { useDeliveryAddressSearchNavigation } from './useDeliveryAddressSearchNavigation'
import { useDeliverySearchViewSwitcher } from './useDeliverySearchViewSwitcher'
import { useSearchOpening } from './useSearchOpening'
import { useStoreForSelection } from './useStoreForSelection'

/** Once up, the map stays for as long as its view does. */
function useShowsLiveMap(viewMode: AddressViewMode, selection: Address | undefined): boolean {
  const [wasShown, setWasShown] = useState(false)
  // A selection that brings up the map in 'Map' sets wasShown, so clearing that selection leaves
  // the map up. Switching to 'List' makes this false and forgets it, and a return to 'Map' then
  // needs such a selection again.
  const isShown = viewMode === 'Map' && (wasShown || bringsUpLiveMap(selection))
  // Setting state during render is fine here because the condition no longer holds on the repeated
  // render.
  if (isShown !== wasShown) setWasShown(isShown)
  return isShown
}

/** Owns one delivery search, from the opening of its scene until the customer leaves it. */
export function useDeliveryAddressSearchAutoCompleteContainer({ isCovered = false } = {}) {
  const { deliverySearchViewMode: viewMode, toggleDeliverySearchViewModeChange: toggleViewMode } =
    useDeliverySearchViewSwitcher()
  const { currentError, setCurrentError } = useDeliverySearchError()
  const [addressInput, setAddressInput] = useState('')
  const [clearSearchInput, setClearSearchInput] = useState(false)
  const { isBusy, startPick, awaitPick } = usePick()
  const navigation = useDeliveryAddressSearchNavigation()
  const { reportCompleteCanDeliver } = useReportAutoCompleteDelivery()

  useSearchOpening()
  // Has to come before the selection hook, which takes onSelected. The failure handler refers to
  // deliveryAddressChange, declared further down, so it must not be called while this hook is
  // still rendering.
  const onSelected = useStoreForSelection(awaitPick, {
    // The store is undefined when the lookup was skipped for an address that can be delivered to.
    onReady: (address, store) => {
      reportCompleteCanDeliver(addressInput)
      navigation.navigateTimedOrderPage(address, store)
    },
    onStoreFailed: () => {
      setCurrentError({ errorCode: GenericDeliverySearchErrorCodes.UnknownErrorContactSupport })
      deliveryAddressChange('UnSelectingAddress')
    },
  })
  const selection = useSelectDeliveryAddress({
    setError: setCurrentError,
    viewMode,
    addressInput,
    toggleViewMode,
    startPick,
    onSelected,
  })
  const deliveryAddress = selection.deliveryAddressValidation
  // An address that arrives after a switch of view is handled by the rules of the view that shows by then.
  const deliveryAddressChange = useLatestCallback(selection.deliveryAddressChange)
  const shouldShowMap = useShowsLiveMap(viewMode, deliveryAddress)

  // Reads isBusy as it is when the page gets covered. A covered page stays mounted, so a pick left
  // running could still navigate from behind the other page. When nothing is in progress the
  // selection is kept.
  const endPick = useEffectEvent(() => isBusy && deliveryAddressChange('UnSelectingAddress'))
  useEffect(() => {
    if (isCovered) endPick()
  }, [isCovered])

  function navigationAction(action: DeliverySearchNavigationAction) {
    if (action === 'NavigateFallbackDeliverySearch')
      navigation.navigateToFallbackDeliveryAddressSearch(addressInput)
    if (action === 'NavigatePickupSearch') navigation.navigateToPickupSearch()
    // Dropping the address alone would leave the typed text and the error behind, so the three are
    // reset together.
    if (action === 'CloseConfirmAction') {
      setCurrentError(undefined)
      setClearSearchInput(true)
      deliveryAddressChange('UnSelectingAddress')
    }
  }

  return {
    viewMode,
    toggleViewMode,
    currentError,
    setCurrentError,
    deliveryAddress,
    deliveryAddressChange,
    navigationAction,
    setAddressInput,
    shouldShowMap,
    clearSearchInput,
    // Must be called after each clearing. If the flag stayed true, the next close would set true
    // again, which is no change, and the search box would not be told.
    onClearInputComplete: () => setClearSearchInput(false),
    startPick,
    awaitPick,
    isBusy,
  }
}
