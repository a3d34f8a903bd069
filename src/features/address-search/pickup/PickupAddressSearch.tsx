import { useEffect, useEffectEvent } from 'react'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { useLatestTurn } from '#/packages/address-feature/core/useLatestTurn'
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
  const startPick = useLatestTurn()
  const search = usePlaceSearch(type, startPick)
  const { pickupStoreDetails, fetchPickupStoreDetails } = search.lookup
  const onPickupSearchStoreSelectedAddress = useChoosePickupStore(startPick, onCompletePickup)

  const isDetected = search.input !== '' && search.input === detectedLocation?.displayAddress

  const fillIn = useEffectEvent(({ geo, displayAddress }: LocationAddressRequest) => {
    // The device may be found after the customer has begun to type.
    if (search.input) return
    void fetchPickupStoreDetails(geo)
    search.setInput(displayAddress)
  })
  useEffect(() => {
    if (detectedLocation?.displayAddress) fillIn(detectedLocation)
  }, [detectedLocation])

  function onBackToAutoCompleteSearch() {
    search.reset()
    resetLocation?.()
  }

  function onChangeText(text: string) {
    resetLocation?.()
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
