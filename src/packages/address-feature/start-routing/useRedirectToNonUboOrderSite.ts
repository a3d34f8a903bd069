/*
 * Decides whether an order belongs on another ordering site and builds the URL that takes it
 * there. The market's setting names the site and the store's features say whether it applies. The
 * URL carries the store and the service method, and the address and its position where they are
 * known.
 */
import { useModalNavigation } from '../contexts/AddressNavigationContext'
import type { Address } from '../core/address'
import { mapAddressToCustomerAddressRequest } from '../core/addressConverters'
import type { ServiceMethod } from '../core/orderRecords'
import type { StoreRecord } from '../core/storeRecord'
import { useCountryConfig } from '../host/useCountryConfig'

function addressJson(address: Address): string {
  // In Taiwan the suburb is the district and township, and the state the city and county, as the site expects.
  const fields = mapAddressToCustomerAddressRequest(address)
  // `JSON.stringify` drops undefined fields, so the empty strings keep all seven keys present.
  return JSON.stringify({
    floorNo: fields.floorNo ?? '',
    unitNo: fields.unitNo ?? '',
    streetNo: fields.streetNo ?? '',
    street: fields.streetName ?? '',
    suburb: fields.suburb ?? '',
    state: fields.state ?? '',
    postcode: fields.postCode ?? '',
  })
}

function orderQueryString(storeNo: number, serviceMethod: ServiceMethod, address?: Address): string {
  const position = address?.geoLocation
  // Undefined values are left out: store 7 with `Pickup` and no address gives
  // `storeNo=7&serviceMethod=Pickup`. Encoding keeps a `#` or `&` inside the address from ending
  // its parameter.
  return Object.entries({
    storeNo,
    serviceMethod,
    address: address && addressJson(address),
    geo: position && JSON.stringify({ lat: position.latitude, lng: position.longitude }),
  })
    .flatMap(([name, value]) => (value === undefined ? [] : `${name}=${encodeURIComponent(value)}`))
    .join('&')
}

/** Some stores take their web orders on another site. */
export function useRedirectToNonUboOrderSite() {
  const { isProcessingChangeOrderDetails } = useModalNavigation()
  const { getConfigValueAsString } = useCountryConfig()
  const setting = getConfigValueAsString('NON_UBO_ORDER_SITE_URL')
  const site = setting?.toLowerCase() === 'null' ? undefined : setting

  function shouldRedirect({ features = [] }: Pick<StoreRecord, 'features'>): boolean {
    // A change to a running order stays here, whatever the store's features say.
    if (isProcessingChangeOrderDetails || !site) return false
    return features.some(
      ({ featureName, isEnabled }) => featureName === 'RedirectToNonUboOrderSite' && isEnabled,
    )
  }

  function redirectTo(
    store: Pick<StoreRecord, 'storeNo'>,
    serviceMethod: ServiceMethod,
    address?: Address,
  ): string {
    // Without a site this is an empty string and not a URL, so ask `shouldRedirect` first.
    return site ? `${site}?${orderQueryString(store.storeNo, serviceMethod, address)}` : ''
  }

  return { shouldRedirect, redirectTo }
}
