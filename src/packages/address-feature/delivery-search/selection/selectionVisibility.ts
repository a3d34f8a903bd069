import type { Address, AddressViewMode, DeliveryAddressStatus } from '../../core/address'
import type { DeliverySearch } from '../deliverySearchTypes'
import type { SelectionFlags } from './selectionContext'

// Which piece of the search shows for a selection. Between them they must never leave the customer with none.

type Search = Pick<DeliverySearch, 'deliveryAddress' | 'currentError'>

const REFUSED: DeliveryAddressStatus[] = ['HasInvalidAttributes', 'UnableToDelivery']

const hasStatus = (address: Address | undefined, statuses: DeliveryAddressStatus[]) =>
  statuses.some((status) => status === address?.deliveryAddressStatus)

function isConfirmedRecentPick(address: Address | undefined): boolean {
  return (
    address?.type === 'recent' &&
    address.confirmationStatus === 'Confirmed' &&
    address.methodAddressSelected === 'RecentAddress'
  )
}

/** The card stays after a refusal, so that the customer can correct what they typed. */
export function showsPreConfirmCard(address: Address | undefined): boolean {
  return (
    hasStatus(address, ['PreConfirmAddress']) ||
    (hasStatus(address, REFUSED) && address?.methodAddressSelected === 'PreConfirmAddress')
  )
}

/** The box makes way for a card, and for nothing else. */
export function showsSearchBox(search: Search, viewMode: AddressViewMode, flags: SelectionFlags): boolean {
  return !showsPreConfirmCard(search.deliveryAddress) && !shouldDisplayConfirmAddress(search, viewMode, flags)
}

export function showsPreviewList(
  { deliveryAddress, currentError }: Search,
  input: string | undefined,
): boolean {
  return isConfirmedRecentPick(deliveryAddress) || (!deliveryAddress && !currentError && !input)
}

export function shouldDisplayConfirmAddress(
  { deliveryAddress: address, currentError }: Search,
  viewMode: AddressViewMode,
  flags: SelectionFlags,
): boolean {
  if (!address || currentError || address.confirmationStatus === 'Confirmed') return false
  if (address.methodAddressSelected === 'RecentAddress') {
    // In the package's own list, an address that never met the card has no confirmation status at all.
    return (
      flags.confirmsRecentAddresses &&
      (flags.keepsOwnAddressList || address.confirmationStatus === 'NotConfirmed')
    )
  }
  if (hasStatus(address, ['HasRequiredAttributes']))
    return viewMode === 'Map' || flags.asksForAdditionalFields
  return hasStatus(address, ['MissingRequiredAttributeManualAddressInputRequired'])
}

export function bringsUpLiveMap(address: Address | undefined): boolean {
  return (
    !!address &&
    address.confirmationStatus !== 'Confirmed' &&
    !hasStatus(address, ['CanDelivery', 'PreConfirmAddress'])
  )
}
