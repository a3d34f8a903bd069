import { useState } from 'react'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import type { Address, AddressViewMode } from '../../core/address'
import { hideComponentsSelectionActions } from '../deliverySearchConstants'
import { GenericDeliverySearchErrorCodes } from '../deliverySearchErrorCodes'
import type { DeliveryAddressChange, DeliverySearchNavigationAction } from '../deliverySearchTypes'
import { bringsUpLiveMap } from '../selection/selectionVisibility'
import { useSelectDeliveryAddress } from '../selection/useSelectDeliveryAddress'
import { useDeliverySearchError } from '../useDeliverySearchError'
import { useDeliveryAddressSearchNavigation } from './useDeliveryAddressSearchNavigation'
import { useDeliverySearchViewSwitcher } from './useDeliverySearchViewSwitcher'
import { useSearchOpening } from './useSearchOpening'
import { useStoreForSelection } from './useStoreForSelection'

/** Once up, the map stays for as long as its view does. */
function useShowsLiveMap(viewMode: AddressViewMode, selection: Address | undefined): boolean {
  const [wasShown, setWasShown] = useState(false)
  const isShown = viewMode === 'Map' && (wasShown || bringsUpLiveMap(selection))
  if (isShown !== wasShown) setWasShown(isShown)
  return isShown
}

/** From a pick in the list view until it turns out that the customer stays on the search. */
function useIsSettlingPick(selection: Address | undefined, isGoingOn: boolean) {
  const [pick, setPick] = useState<{ replacing: Address | undefined }>()
  if (pick && pick.replacing !== selection && !isGoingOn) setPick(undefined)
  return [pick !== undefined, () => setPick({ replacing: selection })] as const
}

/** Owns one delivery search, from the opening of its scene until the customer leaves it. */
export function useDeliveryAddressSearchAutoCompleteContainer() {
  const { deliverySearchViewMode: viewMode, toggleDeliverySearchViewModeChange: toggleViewMode } =
    useDeliverySearchViewSwitcher()
  const { currentError, setCurrentError } = useDeliverySearchError()
  const [addressInput, setAddressInput] = useState('')
  const [clearSearchInput, setClearSearchInput] = useState(false)
  const { deliveryAddressValidation: deliveryAddress, deliveryAddressChange: select } =
    useSelectDeliveryAddress({
      setError: setCurrentError,
      viewMode,
      addressInput,
      toggleViewMode,
    })
  const navigation = useDeliveryAddressSearchNavigation()
  const { reportCompleteCanDeliver } = useReportAutoCompleteDelivery()

  useSearchOpening()
  const { isGoingOn, stopWaiting } = useStoreForSelection(deliveryAddress, {
    onReady: (address, store) => {
      reportCompleteCanDeliver(addressInput)
      navigation.navigateTimedOrderPage(address, store)
    },
    onStoreFailed: () => {
      setCurrentError({ errorCode: GenericDeliverySearchErrorCodes.UnknownErrorContactSupport })
      select('UnSelectingAddress')
    },
  })
  const [hideComponents, startSettlingPick] = useIsSettlingPick(deliveryAddress, isGoingOn)
  const shouldShowMap = useShowsLiveMap(viewMode, deliveryAddress)

  const deliveryAddressChange: DeliveryAddressChange = (action, address) => {
    if (viewMode === 'List' && hideComponentsSelectionActions.includes(action)) startSettlingPick()
    stopWaiting()
    select(action, address)
  }

  function navigationAction(action: DeliverySearchNavigationAction) {
    if (action === 'NavigateFallbackDeliverySearch')
      navigation.navigateToFallbackDeliveryAddressSearch(addressInput)
    if (action === 'NavigatePickupSearch') navigation.navigateToPickupSearch()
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
    onClearInputComplete: () => setClearSearchInput(false),
    hideComponents,
  }
}
