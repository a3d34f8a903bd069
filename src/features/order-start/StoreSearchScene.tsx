import { useEffect, useEffectEvent, useState } from 'react'
import { useDebouncedCallback } from 'use-debounce'
import { Screen } from '#/components/screen/Screen'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { convertAddressLineToStore } from '#/ordering/addresses/storeLines'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { useLocation } from './location/useLocation'
import { openTimedOrder } from './order-time/openTimedOrder'
import { determineAddresses } from './store-search/determineAddresses'
import { StoreSearchPickupStoreContainer } from './store-search/StoreSearchPickupStoreContainer'
import { useBeginPickup } from './store-search/useBeginPickup'
import { useGeoSearch } from './store-search/useGeoSearch'
import { useSavedStores } from './store-search/useSavedStores'
import { useStoreSearch } from './store-search/useStoreSearch'

const SEARCH_DELAY_MS = 400

export function StoreSearchScene() {
  const selectPickup = useBeginPickup()
  const dispatch = useAppDispatch()
  const { reportStoreSelected } = useReportCheckout()
  const { location } = useLocation()
  const { query, results, loading, error, reset } = useStoreSearch()
  const { geoQuery, geoResults } = useGeoSearch()
  const savedStores = useSavedStores()
  const [searchText, setSearchText] = useState('')
  const search = useDebouncedCallback(query, SEARCH_DELAY_MS)

  const searchNearby = useEffectEvent(geoQuery)
  useEffect(() => {
    const { longitude, latitude } = location?.coords ?? {}
    if (longitude && latitude) searchNearby(longitude, latitude)
  }, [location])

  function onSearchTextChanged(text: string) {
    search(text)
    setSearchText(text)
    if (!text) reset()
  }

  function searchNow() {
    search.cancel()
    query(searchText)
  }

  function onLinePress(line: AddressLine) {
    // Since this screen opened, a link may have started another order above it.
    selectPickup()
    dispatch(rootActions.setStore(convertAddressLineToStore(line)))
    reportStoreSelected(line.uid)
    openTimedOrder(line.uid, { storeNo: line.uid, method: 'Pickup' })
  }

  return (
    <Screen screenName="store-search" screenClass="store-search-scene">
      <StoreSearchPickupStoreContainer
        addresses={determineAddresses({ searchText, results, savedStores, geoResults, location })}
        loading={loading}
        outcome={error ? 'failed' : results && 'answered'}
        searchText={searchText}
        onSearchTextChanged={onSearchTextChanged}
        onSubmit={searchNow}
        onLinePress={onLinePress}
      />
    </Screen>
  )
}
