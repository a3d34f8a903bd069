/*
 * Shows the delivery search as a list or over a map and passes on the address that is chosen. The
 * text search and the located address share one startPick, so that a later choice can outdate the
 * answer to an earlier one. In the list, AddressSearch finds the store itself and its result goes
 * straight to onComplete. On the map a pick is first held by located, which feeds the card there,
 * and only confirming that card leads to onComplete.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Screen } from '#/components/screen/Screen'
import { useDeliveryAddress } from '#/features/order-start/addresses/useDeliveryAddress'
import type { AddressLine, DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import { useLatestTurn } from '#/packages/address-feature/core/useLatestTurn'
import { useFeatureBool } from '#/services/flags/useFeature'
import { AddressSearch } from './delivery/AddressSearch'
import { DeliveryAddressList } from './delivery/DeliveryAddressList'
import { DeliveryAddressMap } from './delivery/DeliveryAddressMap'
import { useLocatedAddress } from './delivery/useLocatedAddress'
import { layout } from './layout'
import { MapListToggle } from './search-card/MapListToggle'
import type { StoreDetails } from './stores/storeDetails'
import { useDeliverTo } from './useDeliverTo'

/** Finds a delivery address by typing, by the device's position or by a tap on the map. */
export function AutoCompleteAddressScene() {
  const { t } = useTranslation('delivery-address')
  const hasMap = useFeatureBool('AutoCompleteListMapDeliveryAddress')
  const opensOnMap = useFeatureBool('AutoCompleteDeliveryDefaultMapView')
  // The flags set the starting view only; after the first render toggleMap alone changes it.
  const [isMap, setIsMap] = useState(hasMap && opensOnMap)
  const [hasText, setHasText] = useState(false)
  const startPick = useLatestTurn()
  const located = useLocatedAddress(startPick)
  const recentAddresses = useDeliveryAddress()
  const { selectFoundAddress, selectCustomerAddress } = useDeliverTo()

  function onComplete(address: DeliveryAddressRequest, store?: StoreDetails) {
    // Without a store number nothing is selected: a missing store and a number of 0 both end here.
    if (store?.storeNo) selectFoundAddress(address, store.storeNo)
  }

  function onAutoComplete(
    address: DeliveryAddressRequest,
    store: StoreDetails | undefined,
    line: AddressLine,
  ) {
    // On the map the search runs with shouldValidateAddress false, so store is undefined here and
    // the address cannot be completed yet.
    if (isMap) located.hold({ ...line, additionalData: address, geo: address.geo })
    else onComplete(address, store)
  }

  function onChangeInput(text: string) {
    setHasText(text !== '')
    // A pick empties the field and so comes through here too, but before onAutoComplete. In the
    // opposite order this would clear the address that was just held.
    located.clear()
    // On the map, what is typed and deleted must not move it.
    if (text === '' && !isMap) located.followDevice()
  }

  function toggleMap() {
    // Clears first, so that an address found in one view is not carried into the other, and then
    // starts again from the device.
    located.clear()
    setIsMap(!isMap)
    located.followDevice()
  }

  return (
    <Screen screenName="delivery-address-auto-complete" screenClass="delivery-address-results-scene">
      {isMap && (
        <DeliveryAddressMap
          geoAddress={located.geoAddress}
          storeDetails={located.storeDetails}
          storeServerError={located.storeServerError}
          fetchGeoAddress={located.fetchGeoAddress}
          retryStore={located.retryStore}
          onConfirm={onComplete}
        />
      )}
      <View testID="delivery-address-results" style={isMap ? layout.cardsOverMap : layout.cards}>
        <AddressSearch
          testID="address-search"
          type="Delivery"
          startPick={startPick}
          title={t('AddressSearchTitle')}
          titleButton={<MapListToggle isMap={isMap} onPress={toggleMap} />}
          placeholder={t('AddressSearchPlaceholder')}
          shouldValidateAddress={!isMap}
          onChangeInput={onChangeInput}
          onCompleteDelivery={onAutoComplete}
        />
        {!isMap && !hasText && (
          <DeliveryAddressList
            geoAddress={located.geoAddress}
            storeDetails={located.storeDetails}
            recentAddresses={recentAddresses}
            onSelectNearby={onComplete}
            onSelectRecent={selectCustomerAddress}
          />
        )}
      </View>
    </Screen>
  )
}
