/*
 * Offers a search field with its outcome below, and turns a picked suggestion into a delivery
 * address for the caller. The text and the requests belong to usePlaceSearch. A pick is resolved
 * to an address and, if shouldValidateAddress is true, its store is looked up before
 * onCompleteDelivery is called. When a step yields nothing, the pick ends there and the caller is
 * not told.
 */
import type { AddressLine, DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import type { StartTurn } from '#/packages/address-feature/core/useLatestTurn'
import { PlaceSearchOutcome } from '../search-card/PlaceSearchOutcome'
import { SearchCard, type SearchCardHeading } from '../search-card/SearchCard'
import { useDeliverySearchReports } from '../search-card/useDeliverySearchReports'
import { usePlaceSearch } from '../search-card/usePlaceSearch'
import type { StoreDetails } from '../stores/storeDetails'

type Props = SearchCardHeading & {
  type: ServiceMethod
  /** Shared with the caller's other ways to choose an address. */
  startPick: StartTurn
  /** When false, the caller checks the address and looks up its store. */
  shouldValidateAddress?: boolean
  onChangeInput?: (text: string) => void
  /**
   * store is undefined when shouldValidateAddress is false.
   */
  onCompleteDelivery?: (
    address: DeliveryAddressRequest,
    store: StoreDetails | undefined,
    line: AddressLine,
  ) => void
}

export function AddressSearch(props: Props) {
  const {
    type,
    startPick,
    shouldValidateAddress = true,
    onChangeInput,
    onCompleteDelivery,
    ...heading
  } = props
  const search = usePlaceSearch(type, startPick)
  const { reportSelectedAutoCompleteAddress, reportCompleteCanDeliver } = useDeliverySearchReports(
    search.input,
  )

  // Clearing after a pick goes through here as well, so the caller hears of an empty text just
  // before it gets the address.
  function onChangeText(text: string) {
    search.edit(text)
    onChangeInput?.(text)
  }

  function selectDeliveryAddress(address: DeliveryAddressRequest, line: AddressLine, store?: StoreDetails) {
    // Without a callback the pick stops here and the text stays in the field.
    if (!onCompleteDelivery) return
    reportCompleteCanDeliver(search.input)
    // The field is empty for whoever comes back.
    onChangeText('')
    // With no store the number becomes 0, which a test such as store?.storeNo treats like a
    // missing one.
    onCompleteDelivery({ ...address, storeNo: store?.storeNo ?? 0 }, store, line)
  }

  async function onSelectAddress(line: AddressLine) {
    reportSelectedAutoCompleteAddress(line)
    const address = await search.resolve(line, shouldValidateAddress)
    if (!address) return
    if (!shouldValidateAddress) return selectDeliveryAddress(address, line)

    const store = await search.lookup.fetchStoreDetails(address)
    // A store without a number, or with 0, does not complete the pick, and the typed text remains.
    if (store?.storeNo) selectDeliveryAddress(address, line, store)
  }

  return (
    <SearchCard {...heading} value={search.input} onChangeText={onChangeText}>
      <PlaceSearchOutcome
        testID={heading.testID}
        search={search}
        onSelectAddress={(line) => void onSelectAddress(line)}
      />
    </SearchCard>
  )
}
