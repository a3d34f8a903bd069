import isEqual from 'lodash/isEqual'
import { useEffect, useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useSourceDispatch } from '../contexts/AddressDispatchContext'
import { useAlternativeStores, useFeatures, useTranslation } from '../contexts/AddressFeatureContext'
import { useModalNavigation } from '../contexts/AddressNavigationContext'
import { useModalSheet } from '../contexts/ModalSheetContext'
import type { AlternativeStore } from '../core/orderRecords'

function useOffersAlternativeStores(): boolean {
  const [isFlaggedOn] = useFeatures().featureEnabled('ShowAlternativeDeliveryStores')
  const { serviceMethod, selectedDeliveryAddress, runningDeliveryAddress } = useCustomer()
  const { isProcessingChangeOrderDetails } = useModalNavigation()

  // The host knows only the stores around the running order's address.
  const areStoresKnown =
    !isProcessingChangeOrderDetails ||
    isEqual(selectedDeliveryAddress?.displayAddress, runningDeliveryAddress?.displayAddress)

  return isFlaggedOn && serviceMethod === 'Delivery' && areStoresKnown
}

/** The choice of the delivering store, which borrows the sheet's title and back button while it shows. */
export function useAlternativeStoresController() {
  const { t } = useTranslation('navigation')
  const { stores, errors, isLoading, fetchStores } = useAlternativeStores()
  const { selectedStore } = useCustomer()
  const { setStore } = useSourceDispatch()
  const { isOpen, setPageTitle, setOverrideOnBackAction } = useModalSheet()
  const alternativeStoresEnabled = useOffersAlternativeStores()
  const [showAlternativeStores, setShowAlternativeStores] = useState(false)

  const title = t('ModalTitle-ChangeStore')
  useEffect(() => {
    if (!isOpen || !showAlternativeStores) return
    setPageTitle(title)
    setOverrideOnBackAction(() => setShowAlternativeStores(false))
    return () => {
      setPageTitle(undefined)
      setOverrideOnBackAction(undefined)
    }
  }, [isOpen, showAlternativeStores, title, setPageTitle, setOverrideOnBackAction])

  /** Gives the store that the order has moved to. Without a number it stays with the one that offered the time. */
  function changeSelectedStore(storeNo: number | undefined): AlternativeStore | undefined {
    const store = stores.find((other) => other.storeNo === storeNo)
    if (!store || storeNo === selectedStore?.storeNo) return undefined
    // The list names no zone. The stores are neighbours, and the host reloads the record anyway.
    setStore({ timeZone: selectedStore?.timeZone ?? '', ...store })
    setShowAlternativeStores(false)
    return store
  }

  return {
    stores,
    isLoading,
    hasFailed: errors !== undefined,
    showAlternativeStores,
    alternativeStoresEnabled,
    fetchStores,
    changeSelectedStore,
    triggerAlternativeStoreSelection: () => setShowAlternativeStores(true),
  }
}
