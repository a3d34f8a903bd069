/*
 * Sends a postcode to the backend and turns the reply into either a complete list of addresses or
 * one error code. An empty reply becomes NoAddressFound without a log entry. A missing postcode, a
 * query without data and an entry without a position go through failed, which logs the message and
 * gives ErrorFetchingDeliveryAddress.
 */
import { deliveryAddressSearch } from '#/graphql/generated/documents'
import type { DeliveryAddressSearch } from '#/graphql/generated/types'
import { useGraphCaller } from '../../contexts/AddressFeatureContext'
import type { GeoLocation } from '../../core/address'
import type { RawAddress } from '../../core/storedCustomerAddress'
import { DeliveryAddressErrorCodes } from '../deliverySearchErrorCodes'
import { useDeliverySearchEventLogger } from '../useDeliverySearchEventLogger'

type ChomeAddress = {
  storeNo: number
  displayAddress?: string
  rawAddress: RawAddress | null
  geolocation: GeoLocation
}

/**
 * The members typed as undefined let a caller read addresses or errorCode before checking success.
 */
type ChomeSearchResult =
  | { success: true; addresses: ChomeAddress[]; errorCode?: undefined }
  | { success: false; addresses?: undefined; errorCode: 'ErrorFetchingDeliveryAddress' | 'NoAddressFound' }

const { ErrorFetchingDeliveryAddress, NoAddressFound } = DeliveryAddressErrorCodes

/** Gives nothing when an entry lacks its position, which a chome cannot be ordered to without. */
function mapChomeSearchResult({ deliverySearch }: DeliveryAddressSearch): ChomeSearchResult | undefined {
  if (deliverySearch.length === 0) return { success: false, errorCode: NoAddressFound }

  // Entries without a position drop out here, and the length check below then refuses the whole
  // reply. With three entries of which one has no position, 2 differs from 3 and the result is
  // undefined, so a shortened list is not passed off as complete.
  const addresses = deliverySearch.flatMap(({ storeNo, media, rawAddress, geolocation }) => {
    if (!geolocation) return []
    const { latitude, longitude } = geolocation
    return {
      storeNo,
      displayAddress: media?.displayAddress,
      rawAddress,
      geolocation: { latitude, longitude },
    }
  })
  return addresses.length === deliverySearch.length ? { success: true, addresses } : undefined
}

/** Asks the backend for the chomes (district blocks) of a Japanese postcode. Never rejects. */
export function useDeliveryAddressSearchChome() {
  const { query } = useGraphCaller()
  const { logErrorEvent } = useDeliverySearchEventLogger()

  function failed(message: string): ChomeSearchResult {
    logErrorEvent(ErrorFetchingDeliveryAddress, message)
    return { success: false, errorCode: ErrorFetchingDeliveryAddress }
  }

  async function getAddressByPostCode(postCode: string | undefined): Promise<ChomeSearchResult> {
    // An empty string counts as missing too, and no request is sent.
    if (!postCode) return failed('Error calling graph to get chome by postcode, no postcode provided')

    const { data, error } = await query(deliveryAddressSearch, { variables: { postCode } })
    if (!data)
      return failed(`Error calling graph to get delivery address by postCode. Reason: ${error.reason}`)
    return mapChomeSearchResult(data) ?? failed('Error calling graph to get delivery address by postCode.')
  }

  return { getAddressByPostCode }
}
