/*
 * Converts between the order's records and the lookup of alternative stores. One function shapes
 * the request from a store and a delivery address, another turns the answer into a list led by the
 * current store, and the last decides whether a list kept from before may still be shown.
 */
import type { StoreAlternativeStoresRequest, StoresAlternativeStoresQuery } from '#/graphql/generated/types'
import type { AlternativeStore } from '#/packages/address-feature/core/orderRecords'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'

/**
 * In these pairs the request's attribute name comes first, then the customerAddress field that its
 * value is read from.
 */
const ADDRESS_ATTRIBUTES = [
  ['streetName', 'streetName'],
  ['streetNumber', 'streetNo'],
  ['unitNumber', 'unitNo'],
  ['suburb', 'suburb'],
  ['postcode', 'postCode'],
  ['state', 'state'],
] as const

function toGeolocation(geo: { latitude?: number | null; longitude?: number | null } | null | undefined) {
  // A missing coordinate is sent as 0, and so is a missing geo as a whole.
  return { latitude: geo?.latitude || 0, longitude: geo?.longitude || 0 }
}

export function createStoresAlternativeStoresInput(
  store: StoreRecord,
  { geo, customerAddress }: StoredCustomerAddress,
  orderTime?: string | null,
): StoreAlternativeStoresRequest {
  return {
    store: { storeNo: store.storeNo, geolocation: toGeolocation(store.geo) },
    deliveryAddress: {
      geolocation: toGeolocation(geo),
      addressAttributes: ADDRESS_ATTRIBUTES.map(([name, field]) => ({
        name,
        value: customerAddress?.[field] ?? '',
      })),
    },
    orderTime,
  }
}

/** The current store first, then the others that could deliver. */
export function createStoreAlternativeStores(
  result: StoresAlternativeStoresQuery['storeAlternativeStores'],
  currentStore: StoreRecord | undefined,
): AlternativeStore[] {
  // The current store is taken out of the answer so that it is not listed twice: with store 7
  // current, an answer of 5, 7, 9 becomes 7, 5, 9. Without a current store nothing is filtered
  // out.
  const others = (result?.stores ?? []).filter(({ storeNo }) => storeNo !== currentStore?.storeNo)
  return currentStore ? [currentStore, ...others] : others
}

type KeptList = { alternativeStores: AlternativeStore[]; alternativeStoresAddress?: string }

/** The kept list, as long as it belongs to the address and names the current store. */
export function storesOnOffer(
  { alternativeStores: kept, alternativeStoresAddress }: KeptList,
  address: StoredCustomerAddress | null | undefined,
  currentStore: StoreRecord | undefined,
): AlternativeStore[] {
  if (!currentStore) return []
  // Both conditions are needed, as the store can change while the address stays the same. If
  // either fails, the current store is offered alone.
  const stillHolds =
    alternativeStoresAddress === address?.displayAddress &&
    kept.some(({ storeNo }) => storeNo === currentStore.storeNo)
  return stillHolds ? kept : [currentStore]
}
