/*
 * Holds the state and the handlers of the delivery search for the list and the map. Typed text
 * leads to predictions; a chosen line or a moved pin goes through resolve to take, which validates
 * the address and either passes it to findStore at once or leaves it on offer.
 * handleConfirmAddressClick picks it up from there, applies the corrections and ends in findStore
 * too. The handlers share startAttempt, so that an answer to an earlier step can be told from the
 * latest one.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { AddressLine, DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import { convertDeliveryAddressRequestToIAddress } from '#/ordering/addresses/customerAddresses'
import type { AddressViewMode, GeoLocation } from '#/packages/address-feature/core/address'
import { useLatestTurn } from '#/packages/address-feature/core/useLatestTurn'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { ERROR_USER_ADDRESS_MANUAL_CORRECTION_FAILED } from '../../errors/errorCards'
import { incompleteAddressCode } from '../../errors/searchFaults'
import { useAutoComplete } from '../../google/useAutoComplete'
import { useGoogleAutoComplete } from '../../google/useGoogleAutoComplete'
import { nameAttributes } from '../../google/validateGoogleAddressComponent'
import { useDeliverySearchReports } from '../../search-card/useDeliverySearchReports'
import { useFreshSearch } from '../../search-card/useFreshSearch'
import { useAddressSearchDetails } from '../../stores/useAddressSearchDetails'
import { useAdjustOnChange } from '../../useAdjustOnChange'
import { useDeliverTo } from '../../useDeliverTo'
import { useErrorCode } from '../errors/useErrorCode'
import { invalidFieldsWith, VALID_ADDRESS, withoutEmptyComponents } from './addressRequirements'
import { useCorrectedAddress } from './useCorrectedAddress'
import { useShownAddress } from './useShownAddress'
import { useValidateAddress } from './useValidateAddress'

/** Takes a text or a tap to an address, has it completed and confirmed where needed, and finds its store. */
export function useDeliveryAddressSteps(searchMode: AddressViewMode) {
  const { t } = useTranslation('delivery-address')
  const { COUNTRY } = useCountryConfig()
  const allowsManualEntry = useFeatureBool('AutoCompleteDeliveryAddressUserManualAddressEntry')
  const client = useAutoComplete(useGoogleAutoComplete('Delivery'))
  const lookup = useAddressSearchDetails()
  const shown = useShownAddress()
  const startAttempt = useLatestTurn()
  const reporter = useDeliverySearchReports(client.input)
  const { validateAddress } = useValidateAddress()
  const { getCorrectedAddress } = useCorrectedAddress({ countryCode: COUNTRY })
  const { selectFoundAddress } = useDeliverTo()
  const [deliveryLocation, setDeliveryLocation] = useState<GeoLocation>()
  const [searchIsCompleted, setSearchIsCompleted] = useState(false)
  const [formError, setFormError] = useState<string>()
  const [isFoundOnMap, setIsFoundOnMap] = useState(false)
  useFreshSearch()

  const isList = searchMode === 'List'
  const errorCode = useErrorCode({
    type: 'Delivery',
    input: client.input,
    predictions: client.predictions,
    outcome: client.outcome,
    autoCompleteError: client.error,
    storeDetails: lookup.storeDetails,
    storeDetailsServerError: lookup.error,
    searchIsCompleted,
    formError,
    geoLocation: deliveryLocation,
  })
  // An error that comes up takes the address on offer away, and its typed corrections with it. An
  // error that goes away drops nothing.
  useAdjustOnChange(errorCode, () => errorCode && shown.drop())

  // Readies the state for a new text or pin position: it begins a new attempt and clears the store
  // lookup and the earlier errors. The address on offer stays until another replaces it or it is
  // dropped.
  function startOver() {
    startAttempt()
    lookup.reset()
    client.resetError()
    setFormError(undefined)
  }

  async function findStore(address: DeliveryAddressRequest) {
    const store = await lookup.fetchStoreDetails(address)
    // Without a store number nothing is selected or reported; the lookup's details and error reach
    // the customer through useErrorCode.
    if (!store?.storeNo) return
    reporter.reportCompleteCanDeliver(client.input)
    selectFoundAddress(address, store.storeNo)
  }

  function take(found: DeliveryAddressRequest) {
    // Empty components go first, so that the address validated, shown and sent to the store lookup
    // is one and the same.
    const address = withoutEmptyComponents(found)
    const validation = validateAddress(address)
    // With neither the map's card nor the form to fall back on, only a required field may hold an address up.
    const hasNoCard = isList && !allowsManualEntry
    const missing = invalidFieldsWith('isRequired', validation).map(({ attribute }) => attribute)

    client.resetPredictions()
    setSearchIsCompleted(true)
    setDeliveryLocation(address.geo)
    // In an NL list without manual entry, a missing streetNo ends here with an error that names
    // the field, while a missing unitNo alone lets the address through.
    if (hasNoCard && missing.length > 0)
      return setFormError(incompleteAddressCode(nameAttributes(missing, t)))

    // Without a card nobody could fill the remaining gaps, so the address is held as valid.
    shown.show(address, hasNoCard ? VALID_ADDRESS : validation)
    // On the map even a valid address waits for the customer's confirmation, which isConfirming
    // reads from this flag.
    setIsFoundOnMap(!isList)
    // In the list, a valid address needs no confirmation. With manual entry allowed, an invalid
    // one stays on offer until the form is confirmed.
    const goesStraightOn = hasNoCard || (isList && validation.isValid)
    if (goesStraightOn && client.validateDeliveryAddressRequest(address)) void findStore(address)
  }

  // The common path of a chosen line and a moved pin. It opens a new attempt and hands its check
  // to getAddress; when no address comes back, take does not run and the caller gets the empty
  // result.
  async function resolve(line: AddressLine, validate: boolean) {
    const address = await client.getAddress(line, validate, startAttempt())
    if (address) take(address)
    return address
  }

  function handleSearchChange(text: string, enabled: boolean) {
    startOver()
    // Set back because take marks the search as completed, and the new text has not led to an
    // address yet.
    setSearchIsCompleted(false)
    client.setInput(text)
    client.getPredictions(text, enabled)
  }

  async function handleLocationMarkerChange({ latitude, longitude }: GeoLocation) {
    const geo = { latitude, longitude }
    startOver()
    // Set before the lookup, so the delivery location follows the pin without waiting for an
    // address; take later replaces it with the position of the address found.
    setDeliveryLocation(geo)
    // The line has nothing but coordinates to go by, and unlike a line chosen in the list it is
    // resolved with validate off.
    const address = await resolve({ geo, name: '', uid: 0 }, false)
    // The move is reported even if no address was found, then without one.
    reporter.reportPinMove(geo, address && convertDeliveryAddressRequestToIAddress(address, COUNTRY))
  }

  async function handleConfirmAddressClick() {
    // Read once, before the wait, so that the corrections, the address and its validation belong
    // together even if the state changes meanwhile.
    const { address, corrections, validation } = shown
    if (!address) return
    // Opened before Google is asked, so that a new text, another tap or a clear during the wait
    // makes this confirmation stale.
    const isLatest = startAttempt()
    // Null: Google gave no answer, which says nothing about the correction. The customer can press again.
    const candidate =
      allowsManualEntry && corrections
        ? await getCorrectedAddress(corrections, address, validation).catch(() => null)
        : address
    // A stale answer stops here without an error, as the customer has already moved on.
    if (candidate === null || !isLatest()) return
    // An undefined candidate means the corrections contradict the address or led to none, which is
    // shown as a form error.
    if (!candidate) return setFormError(ERROR_USER_ADDRESS_MANUAL_CORRECTION_FAILED)
    if (!client.validateDeliveryAddressRequest(candidate)) return

    reporter.reportConfirmAddressMaps(convertDeliveryAddressRequestToIAddress(candidate, COUNTRY))
    await findStore(candidate)
  }

  // Empties the input and takes the address off the screen. The new attempt comes first, so that
  // an answer still on its way no longer counts as the latest.
  function handleClearAddress() {
    startAttempt()
    // Only a lookup still under way is reset; a finished one keeps its details.
    if (lookup.isLoading) lookup.reset()
    shown.drop()
    setSearchIsCompleted(false)
    setFormError(undefined)
    client.reset()
  }

  // The list confirms only through the form, so only for an invalid address with manual entry
  // allowed. The map confirms each address found on it, but one found valid in the list does not
  // ask again after a switch to the map.
  const isConfirming = isList
    ? allowsManualEntry && !shown.validation.isValid
    : shown.address !== undefined && (isFoundOnMap || !shown.validation.isValid)

  return {
    input: client.input,
    predictions: client.predictions,
    isLoading: client.isLoading || lookup.isLoading,
    errorCode,
    deliveryLocation,
    shown,
    showsSearchCard: !isConfirming,
    handleSearchChange,
    // The list has lines validated as they are resolved, the map does not.
    handleSelectAddress: (line: AddressLine) => void resolve(line, isList),
    handleLocationMarkerChange: (location: GeoLocation) => void handleLocationMarkerChange(location),
    handleConfirmAddressClick: () => void handleConfirmAddressClick(),
    handleClearAddress,
    handleAddressCorrection: shown.correct,
  }
}
