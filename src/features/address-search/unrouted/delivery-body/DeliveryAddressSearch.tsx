/*
 * Joins the search field and its predictions with a list of known addresses that appears while the
 * field is empty. Text and predictions belong to the parent; this component adds the geocoded
 * current location and remembers whether something was picked. A detected position is turned into
 * an address line, which the stored list offers as nearby. Picking a prediction or the nearby line
 * ends in `onSelectAddress`.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { convertAddressLineToIAddress } from '#/ordering/addresses/addressLines'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { AddressSearchResults } from '../../search-card/AddressSearchResults'
import { SearchCard, type SearchCardHeading } from '../../search-card/SearchCard'
import { AddressSearchStoredList } from './AddressSearchStoredList'
import { useGeocoder } from './useGeocoder'

type Props = SearchCardHeading & {
  detectedLocation?: GeoLocation
  input: string
  predictions?: readonly AddressLine[]
  isLoading: boolean
  isError: boolean
  onSearchChange: (text: string, enabled: boolean) => void
  onSelectAddress: (line: AddressLine) => void
}

export function DeliveryAddressSearch(props: Props) {
  const {
    detectedLocation,
    input,
    predictions,
    isLoading,
    isError,
    onSearchChange,
    onSelectAddress,
    ...heading
  } = props
  // What is left after taking out the other props is the heading, which goes to the search card
  // whole; its `testID` is the base for the ids below.
  const { testID } = heading
  const { COUNTRY, GOOGLE_PLACES_DELIVERY_TYPES } = useCountryConfig()
  const { reportSelectedAutoCompleteAddress, reportSelectedCurrentLocation } = useReportAutoCompleteDelivery()
  const { addressLine, reverseGeocodeLocation } = useGeocoder()
  // Picking the current location can leave the field empty, and this flag then keeps the stored
  // list from staying up behind the choice.
  const [hasSelection, setHasSelection] = useState(false)

  // As an effect event it reads the current market setting without becoming a dependency, so
  // geocoding repeats when the position changes and not on each render. The setting is a
  // comma-separated string: "a,b" becomes two types.
  const locate = useEffectEvent((position: GeoLocation) =>
    reverseGeocodeLocation(position, GOOGLE_PLACES_DELIVERY_TYPES.split(',')),
  )
  useEffect(() => {
    // Without a position nothing is geocoded; the result is not awaited but arrives later through
    // `addressLine`.
    if (detectedLocation) void locate(detectedLocation)
  }, [detectedLocation])

  // Typing voids the earlier choice, so clearing the field again brings the stored list back.
  function edit(text: string) {
    setHasSelection(false)
    onSearchChange(text, true)
  }

  function select(line: AddressLine) {
    setHasSelection(true)
    reportSelectedAutoCompleteAddress(line)
    onSelectAddress(line)
  }

  // Reports the choice as a current location and then goes through `select`, so the general report
  // is sent as well and the flag is set in one place.
  function selectCurrentLocation(line: AddressLine) {
    reportSelectedCurrentLocation(convertAddressLineToIAddress(line, COUNTRY))
    select(line)
  }

  return (
    <View testID={`${testID}.delivery-address-search`} style={styles.shrinking}>
      <SearchCard {...heading} value={input} onChangeText={edit}>
        <AddressSearchResults
          testID={`${testID}.searchResults`}
          type="Delivery"
          searchValue={input}
          addresses={predictions}
          isLoading={isLoading}
          hasError={isError}
          onSelectAddress={select}
        />
      </SearchCard>
      {input === '' && !hasSelection && (
        <AddressSearchStoredList
          testID={`${testID}.storedList`}
          type="Delivery"
          location={addressLine}
          onSelectCurrentLocation={selectCurrentLocation}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ shrinking: { flexShrink: 1 } })
