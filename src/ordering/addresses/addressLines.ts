import isEqual from 'lodash/isEqual'
import type { Address } from '#/packages/address-feature/core/address'
import { joinPresent } from '#/packages/address-feature/core/addressText'
import type { CustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import type { AddressLine, DeliverySearchResult } from './addressRecords'
import { fromBackendAddress } from './customerAddresses'
import { mapCountryToDisplayAddress } from './displayAddress'
import { withTypedDoor } from './typedDoor'

type Results = readonly DeliverySearchResult[] | null | undefined

/** Adds the typed flat and number to a result that lacks them, so that the order and every screen name them. */
function completeResult(result: DeliverySearchResult, typed: CustomerAddress, market: string) {
  const rawAddress = result.rawAddress && withTypedDoor(result.rawAddress, typed)
  if (!rawAddress || isEqual(rawAddress, result.rawAddress)) return result
  const displayAddress = mapCountryToDisplayAddress(fromBackendAddress(rawAddress), market)
  return {
    ...result,
    rawAddress,
    media: { displayAddress: displayAddress ?? result.media?.displayAddress ?? '' },
  }
}

/** No order can go to a match without a store or without its parts, so it gets no line. */
export function mapSearchAddressToAddressLine(
  results: Results,
  typed: CustomerAddress = {},
  market = '',
): AddressLine<DeliverySearchResult>[] {
  return (results ?? []).flatMap((found) => {
    const result = completeResult(found, typed, market)
    if (!result.storeNo || !result.rawAddress) return []
    const { buildingName, unitNo, streetNo, street, suburb, state, postCode } = result.rawAddress
    const unit = unitNo?.trim() ? `${unitNo}/` : ''
    return {
      name: joinPresent(', ', buildingName, `${unit}${joinPresent(' ', streetNo, street)}`),
      address: joinPresent(' ', suburb, state, postCode),
      suffix: 'caret',
      uid: result.storeNo,
      additionalData: result,
    }
  })
}

export function mapChomeAddressesToAddressLine(
  results: Results,
): AddressLine<Pick<DeliverySearchResult, 'storeNo' | 'rawAddress'>>[] {
  return (results ?? []).map(({ media, storeNo, rawAddress }, index) => ({
    name: media?.displayAddress,
    uid: index,
    suffix: 'caret',
    additionalData: { storeNo, rawAddress },
  }))
}

/** A typed address as a search result. Its `rawAddress` keeps `streetName` where a real one has `street`. */
export function mapCustomerAddressToAddressLine(
  address: CustomerAddress | null | undefined,
  storeNo: number | null | undefined,
  format: ((address: CustomerAddress) => string) | null | undefined,
): AddressLine<DeliverySearchResult & { rawAddress: CustomerAddress }> | null {
  if (!address || !storeNo || !format) return null
  const displayAddress = format(address)
  return {
    name: displayAddress,
    uid: storeNo,
    additionalData: { media: { displayAddress }, rawAddress: { ...address }, storeNo },
  }
}

/** The line in the form that the address package's reports take. */
export function convertAddressLineToIAddress({ geo, locale, address }: AddressLine, market: string): Address {
  return {
    geoLocation:
      geo?.latitude && geo.longitude ? { longitude: geo.longitude, latitude: geo.latitude } : undefined,
    countryCode: market,
    locale,
    attributes: [],
    displayAddress: { title: address ?? '' },
  }
}
