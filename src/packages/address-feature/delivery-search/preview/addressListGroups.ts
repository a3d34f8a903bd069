/*
 * Builds the groups of lines that the preview list shows, and finds the address behind a line
 * again. A line's id is a key made of the address's texts and attribute values, so
 * buildAddressListGroup and findAddressByDisplayKey must use the same key function. The groups are
 * plain data; a missing one is undefined and drops out in buildDeliveryAddressListGroup.
 */
import compact from 'lodash/compact'
import type { ListGroupLine } from '../../components/ListGroupItem'
import type { Address } from '../../core/address'
import { type DeliverySearchIcon, DeliverySearchIcons } from '../deliverySearchIcons'

/** Beyond what the package draws, a line carries what a host needs to draw it in its own way. */
type AddressListLine = ListGroupLine & { index: number; icon: DeliverySearchIcon; suffix: 'caret' }

type AddressListGroup = { title: string; prefix: string; isLoading: boolean; items: AddressListLine[] }

type LineLook = Pick<AddressListLine, 'icon' | 'iconUboUx' | 'testID' | 'trackingId'>

export const CURRENT_LOCATION_LINE: LineLook = {
  icon: DeliverySearchIcons.MapArrowIconSolid,
  iconUboUx: { media: 'my-location', mediaColor: 'brand' },
  testID: 'nearby-address-list.options.option',
  trackingId: 'delivery-select-address_current',
}

export const STORED_ADDRESS_LINE: LineLook = {
  icon: DeliverySearchIcons.RecentIconLight,
  iconUboUx: { media: 'history' },
  testID: 'recent-address-list.options.option',
  trackingId: 'delivery-select-address_recent',
}

/**
 * Fills a group that is still loading and belongs to no address.
 */
const PLACEHOLDER_LINE: AddressListLine = {
  id: '',
  index: 0,
  title: '',
  subtitle: '',
  icon: DeliverySearchIcons.MapArrowIconSolid,
  suffix: 'caret',
  testID: 'skeleton.loading',
  trackingId: 'skeleton.loading',
}

/** Two flats can read the same. */
const getAddressDisplayKey = ({ displayAddress: { title, subtitle }, attributes }: Address) =>
  [title, subtitle, ...attributes.map(({ value }) => value)].join()

/**
 * Addresses that agree in title, subtitle and all attribute values share a key; the first of them
 * is returned.
 */
export function findAddressByDisplayKey(addresses: Address[], key: string): Address | undefined {
  return addresses.find((address) => getAddressDisplayKey(address) === key)
}

export function buildAddressListGroup(
  title: string,
  addresses: Address[],
  look: LineLook,
): AddressListGroup | undefined {
  // undefined rather than an empty group lets the caller fall back with ?? and keeps a bare
  // heading off the list.
  if (addresses.length === 0) return undefined

  const items = addresses.map((address, index): AddressListLine => ({
    ...look,
    id: getAddressDisplayKey(address),
    index,
    title: address.displayAddress.title,
    subtitle: address.displayAddress.subtitle ?? '',
    suffix: 'caret',
  }))
  return { title, prefix: 'address', isLoading: false, items }
}

export function buildLoadingGroup(title: string): AddressListGroup {
  return { title, prefix: '', isLoading: true, items: [PLACEHOLDER_LINE] }
}

/**
 * The current group comes before the recent one; with neither, items is empty.
 */
export function buildDeliveryAddressListGroup(current?: AddressListGroup, recent?: AddressListGroup) {
  return { items: compact([current, recent]) }
}
