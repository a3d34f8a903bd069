/*
 * Chooses which lists of stores the customer sees and sends a press in each of them through one
 * chooseStore. Rows found around the chosen place come first; with none, the nearby and recent
 * lists show instead. Both of those take the device's location, and the recent list also takes the
 * nearby store numbers.
 */
import { ScrollView } from 'react-native'
import { useFeatures } from '../contexts/AddressFeatureContext'
import { useCurrentLocationService } from '../contexts/AddressLocationServicesContext'
import type { GeoLocation } from '../core/address'
import type { SetPickupSearchError } from './pickupSearch'
import { PickupNearbyStoreList, PickupRecentStoreList, PickupSearchResultStoreList } from './pickupStoreLists'
import { useChoosePickupStore } from './useChoosePickupStore'
import { usePickupNearbyStores } from './usePickupNearbyStores'
import { usePickupRecentStores } from './usePickupRecentStores'
import { usePickupStoreRows } from './usePickupStoreRows'

type Props = {
  searchInput: string
  /**
   * Only passed on to useChoosePickupStore; the lists look the same either way.
   */
  isCovered?: boolean
  pickupGeolocation: GeoLocation | undefined
  setError: SetPickupSearchError
}

/** The stores around the chosen place; until there is one, those nearby and those chosen before. */
export function PickupStoreList({ searchInput, isCovered, pickupGeolocation, setError }: Props) {
  const [currentLocationEnabled] = useFeatures().featureEnabled('PickupStoreSearch-UseCurrentLocation')
  const { location } = useCurrentLocationService({ currentLocationEnabled })
  const { rows } = usePickupStoreRows({ point: pickupGeolocation, setError })
  const { nearbyStores, loading: isLoadingNearby } = usePickupNearbyStores({ location })
  // These numbers let the recent list leave out the stores that the nearby list already offers.
  const nearbyStoreNumbers = nearbyStores.map(({ storeNo }) => storeNo)
  const { recentStores } = usePickupRecentStores({ location, nearbyStoreNumbers })
  const { chooseStore, isLoading } = useChoosePickupStore({ searchInput, isCovered, setError })

  // Presses reach the rows while the keyboard is open, so the first one counts and isn't spent on
  // closing the keyboard. Dragging the list closes it.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag" nestedScrollEnabled>
      {rows.length > 0 ? (
        <PickupSearchResultStoreList stores={rows} onPress={chooseStore} />
      ) : (
        <>
          <PickupNearbyStoreList
            stores={nearbyStores}
            loading={isLoading || isLoadingNearby}
            onPress={chooseStore}
          />
          <PickupRecentStoreList stores={recentStores} loading={isLoading} onPress={chooseStore} />
        </>
      )}
    </ScrollView>
  )
}
