import { useEffect, useEffectEvent, useState } from 'react'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import type { LocationAddressRequest } from '../google/geocoderLines'
import { PlaceSearchOutcome } from '../search-card/PlaceSearchOutcome'
import { SearchCard, type SearchCardHeading } from '../search-card/SearchCard'
import { usePlaceSearch } from '../search-card/usePlaceSearch'
import { PickupStoreSearchResults } from './PickupStoreSearchResults'
import { useChoosePickupStore } from './useChoosePickupStore'

type Props = SearchCardHeading & {
  type: ServiceMethod
  detectedLocation?: LocationAddressRequest
  resetLocation?: () => void
  onCompletePickup?: (storeNo: number) => void
}

export function PickupAddressSearch(props: Props) {
  const { type, detectedLocation, resetLocation, onCompletePickup, ...heading } = props
  const search = usePlaceSearch(type)
  const { pickupStoreDetails, fetchPickupStoreDetails } = search.lookup
  const onPickupSearchStoreSelectedAddress = useChoosePickupStore(onCompletePickup)

  const [dismissedLocation, setDismissedLocation] = useState<LocationAddressRequest>()
  const isDetected = Boolean(detectedLocation?.displayAddress) && detectedLocation !== dismissedLocation

  const fillIn = useEffectEvent(({ geo, displayAddress }: LocationAddressRequest) => {
    void fetchPickupStoreDetails(geo)
    search.setInput(displayAddress)
  })
  useEffect(() => {
    if (detectedLocation?.displayAddress) fillIn(detectedLocation)
  }, [detectedLocation])

  function dismissLocation() {
    setDismissedLocation(detectedLocation)
    resetLocation?.()
  }

  function onBackToAutoCompleteSearch() {
    search.reset()
    dismissLocation()
  }

  function onChangeText(text: string) {
    dismissLocation()
    search.edit(text)
  }

  async function onSelectAddress(line: AddressLine) {
    const address = await search.resolve(line, false)
    if (address) await fetchPickupStoreDetails(address.geo)
  }

  return (
    <>
      <SearchCard
        {...heading}
        value={search.input}
        searchIcon={isDetected ? <StaticSvgIcon name="blueMapArrow" isUnstyled /> : undefined}
        onChangeText={onChangeText}
        onClear={onBackToAutoCompleteSearch}
      >
        {!pickupStoreDetails && (
          <PlaceSearchOutcome
            testID={heading.testID}
            search={search}
            onSelectAddress={(line) => void onSelectAddress(line)}
          />
        )}
      </SearchCard>
      {pickupStoreDetails && (
        <PickupStoreSearchResults
          testID={`${heading.testID}.pickupStoreSearchResults`}
          addresses={pickupStoreDetails}
          isLoading={search.isLoading}
          onSelectAddress={(line) => void onPickupSearchStoreSelectedAddress(line)}
          onRetry={onBackToAutoCompleteSearch}
        />
      )}
    </>
  )
}
