/*
 * Offers the nearby address and the customer's known addresses, and starts a delivery order when a
 * known one is picked. Picking a recent line reports it, puts the address in the store, selects
 * delivery and moves on to the order time. The nearby line takes another path: it is handed to the
 * parent through `onSelectCurrentLocation`. Showing the list also clears the current store.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import type { StoredAddressLine } from '#/features/delivery-address/saved-addresses/mapCustomerAddressesToAddressLines'
import { selectDelivery } from '#/features/delivery-address/selectDelivery'
import { useDeliveryAddress } from '#/features/order-start/addresses/useDeliveryAddress'
import { convertAddressLineToIAddress } from '#/ordering/addresses/addressLines'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { KnownAddressesCard } from '../../search-card/KnownAddressesCard'
import { storedLines } from './storedLines'

type Props = {
  testID: string
  type: ServiceMethod
  location?: AddressLine<never>
  onSelectCurrentLocation: (line: AddressLine) => void
}

export function AddressSearchStoredList({ testID, type, location, onSelectCurrentLocation }: Props) {
  const { t } = useTranslation('delivery-address')
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const { COUNTRY } = useCountryConfig()
  const addresses = useDeliveryAddress()
  const { reportSelectedRecentLocation } = useReportAutoCompleteDelivery()
  const { reportDeliveryAddressSelected } = useReportCheckout()

  // Runs when the list mounts, so a store left from an earlier choice is dropped each time the
  // list comes up again, not just when the screen opens.
  useEffect(() => {
    dispatch(rootActions.resetCurrentStore())
  }, [dispatch])

  function selectRecent(line: StoredAddressLine) {
    reportSelectedRecentLocation(convertAddressLineToIAddress(line, COUNTRY))
    // The two flags come after the spread, so they win over whatever the stored address carries:
    // it is added as unsaved and visible.
    dispatch(rootActions.addCustomerAddress({ ...line.additionalData, saved: false, hidden: false }))
    dispatch(selectDelivery())
    reportDeliveryAddressSelected()
    // Replacing instead of pushing takes the search off the stack, so going back from the order
    // time does not return to it. The `key` is a route param built from the line, for example
    // TIMED_ORDER_42 for uid 42.
    navigation.dispatch(StackActions.replace('timedOrder', { key: `TIMED_ORDER_${line.uid}` }))
  }

  // The nearby line is shown for delivery alone. `storedLines` is told whether a location exists,
  // not which one.
  return (
    <KnownAddressesCard
      testID={testID}
      nearby={type === 'Delivery' ? location : undefined}
      recent={storedLines(addresses, location !== undefined, t)}
      onSelectNearby={onSelectCurrentLocation}
      onSelectRecent={selectRecent}
    />
  )
}
