import type { Address } from '#/packages/address-feature/core/address'
import { joinPresent } from '#/packages/address-feature/core/addressText'
import type { CustomerAddress, RawAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import type { AddressLine, DeliverySearchResult } from './addressRecords'

type Results = readonly DeliverySearchResult[] | null | undefined

/** A search that knows houses only leaves the typed flat to us. The order and each later screen then name it, too. */
function withTypedUnit(result: DeliverySearchResult, typedUnitNo: string | null | undefined) {
  const { rawAddress } = result
  if (!typedUnitNo || !rawAddress || rawAddress.unitNo?.trim()) return result
  const completed = { ...rawAddress, unitNo: typedUnitNo }
  const { name, address } = describeAddress(completed)
  return { ...result, rawAddress: completed, media: { displayAddress: joinPresent(', ', name, address) } }
}

function describeAddress({ buildingName, unitNo, streetNo, street, suburb, state, postCode }: RawAddress) {
  const unit = unitNo?.trim() ? `${unitNo}/` : ''
  return {
    name: joinPresent(', ', buildingName, `${unit}${joinPresent(' ', streetNo, street)}`),
    address: joinPresent(' ', suburb, state, postCode),
  }
}

/** No order can go to a match without a store or without its parts, so it gets no line. */
export function mapSearchAddressToAddressLine(
  results: Results,
  typedUnitNo?: string | null,
): AddressLine<DeliverySearchResult>[] {
  return (results ?? []).flatMap((found) => {
    const result = withTypedUnit(found, typedUnitNo)
    if (!result.storeNo || !result.rawAddress) return []
    return {
      ...describeAddress(result.rawAddress),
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
