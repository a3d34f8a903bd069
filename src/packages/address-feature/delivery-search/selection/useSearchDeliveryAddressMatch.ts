/*
 * Looks up an address with the provider by its display line and decides whether the answer is the
 * same address. A match comes back as an address ready for use, built differently for each source;
 * a failure comes back as a result without an address, after an event is logged if the provider
 * was asked. Callers therefore branch on validMatchingAddress.
 */
import type { Address } from '../../core/address'
import { getDisplayAddressByAttributes } from '../../core/displayAddress'
import { IsSameAddress } from '../../fields/addressMatching'
import type { MatchingSource } from '../../fields/addressRequirementMappingsByCountry'
import { useAddressSearchConfig } from '../../providers/useAddressSearchConfig'
import { useAddressSearchProvider } from '../../providers/useAddressSearchProvider'
import { DeliverySearchErrorEventCodes } from '../deliverySearchErrorCodes'
import { useDeliverySearchEventLogger } from '../useDeliverySearchEventLogger'
import { mergeRequiredProviderAttributes, removeOptionalProviderAttributes } from './providerAttributes'

export type DeliveryAddressMatchResult = {
  validMatchingAddress: Address | undefined
  /** The attributes in which the provider's answer is another address; empty when it gave none. */
  invalidAddressAttributes: string[]
}

/**
 * One object serves all empty results, and its array is shared by the spreads below, so callers
 * must not modify either.
 */
const NO_MATCH: DeliveryAddressMatchResult = { validMatchingAddress: undefined, invalidAddressAttributes: [] }

const matched = (address: Address) => ({ ...NO_MATCH, validMatchingAddress: address })

function addressLine({ attributes, countryCode, locale = 'en' }: Address): string {
  const { title, subtitle } = getDisplayAddressByAttributes(attributes, countryCode, locale)
  return `${title} ${subtitle}`
}

/** Asks the provider whether an address that it did not just produce exists. */
export function useSearchDeliveryAddressMatch() {
  const { isLoaded, getAddressByAddressLine } = useAddressSearchProvider(useAddressSearchConfig())
  const { logErrorEvent } = useDeliverySearchEventLogger()

  async function findMatchingDeliveryAddress(
    searched: Address,
    source: MatchingSource = 'AddressProvider',
    isPreConfirm = false,
  ): Promise<DeliveryAddressMatchResult> {
    // Before the provider has loaded, the caller gets the same result as for an address that was
    // not found, with nothing logged.
    if (!isLoaded) return NO_MATCH

    const { data: provided } = await getAddressByAddressLine(addressLine(searched), searched.geoLocation)
    if (!provided) {
      logErrorEvent(
        DeliverySearchErrorEventCodes.FailedToGetAddressByAddressLine,
        'Failed to get delivery address match by address line',
      )
      return NO_MATCH
    }
    // A migrated address skips the comparison with the provider's answer. It takes the provider's
    // position just when it has none, so an existing position stays.
    if (source === 'Migration') {
      // An address from the classic form has no position, and no store is found without one.
      return matched(mergeRequiredProviderAttributes(searched, provided, 'List', !searched.geoLocation))
    }

    const { IsMatch, invalidAttributeMatches } = IsSameAddress(searched, provided, source)
    if (!IsMatch) {
      logErrorEvent(
        DeliverySearchErrorEventCodes.FailedFindMatchingAddressFromSearchProvider,
        'Failed to find matching delivery address from search provider',
        { invalidAttributes: invalidAttributeMatches },
      )
      return { ...NO_MATCH, invalidAddressAttributes: invalidAttributeMatches }
    }

    // For the pre-confirm card the provider's address itself is returned, less the optional
    // attributes that may differ. Otherwise the searched address is kept, gaining the required
    // attributes it lacked and the provider's position.
    return matched(
      isPreConfirm && source === 'PreConfirmAddress'
        ? removeOptionalProviderAttributes(provided, 'List')
        : mergeRequiredProviderAttributes(searched, provided, 'List', true),
    )
  }

  return { isLoaded, findMatchingDeliveryAddress }
}
