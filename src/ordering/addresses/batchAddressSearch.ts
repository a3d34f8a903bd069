import type {
  CustomerAddress,
  RawAddress,
  StoredCustomerAddress,
} from '#/packages/address-feature/core/storedCustomerAddress'
import type { ByMarket } from '#/platform/settings/marketCodes'
import type { EveryField } from '../EveryField'
import type { DeliverySearchResult } from './addressRecords'
import { mapAddressToCustomerAddress } from './customerAddresses'

// One query asks the backend which store serves each stored address today.

type BatchResult = Pick<DeliverySearchResult, 'storeNo' | 'rawAddress'>
type BatchVariables = Record<string, string | null>

/** How exactly the backend knows an address. The rest stays what the customer typed. */
const KNOWN_TO_BACKEND: ByMarket<'door' | 'street' | 'postcode'> = {
  AU: 'door',
  BE: 'door',
  DE: 'street',
  FR: 'door',
  JP: 'street',
  MY: 'door',
  NL: 'door',
  NZ: 'door',
  SG: 'postcode',
  TW: 'door',
}

export function mapStoredAddressToBatchAddressSearchVariable(
  address: (CustomerAddress & RawAddress) | null | undefined,
  market: string,
  position: number,
): BatchVariables {
  const { buildingName, floorNo, unitNo, streetNo, streetName, street, suburb, postCode } = address ?? {}
  const fields =
    KNOWN_TO_BACKEND[market] === 'postcode'
      ? { postCode }
      : ({
          buildingName,
          blockNo: undefined,
          floorNo,
          unitNo,
          streetNo,
          streetName: streetName || street,
          suburb,
          state: undefined,
          postCode,
        } satisfies EveryField<CustomerAddress>)
  return Object.fromEntries(
    Object.entries(fields).flatMap(([name, value]) =>
      value === undefined ? [] : [[`${name}${position}`, value]],
    ),
  )
}

export function generateBatchAddressSearchVariable(
  addresses: readonly StoredCustomerAddress[] | null | undefined,
  market: string,
): BatchVariables {
  if (!addresses?.length) return { streetName: '', postCode: '' }
  return Object.fromEntries(
    addresses.flatMap(({ customerAddress }, position) =>
      Object.entries(mapStoredAddressToBatchAddressSearchVariable(customerAddress, market, position)),
    ),
  )
}

/** The first result, provided that all agree on the store. */
function getStoreNoAndRawAddressFromResults<Result extends BatchResult>(
  results: readonly Result[] | null | undefined,
): Result | null {
  const first = results?.[0]
  return first && results.every(({ storeNo }) => storeNo === first.storeNo) ? first : null
}

/** The stored address as the backend knows it now. Without a `storeNo`, no single store serves it. */
export function mapSearchAddressAndStoreToCustomerAddress(
  stored: StoredCustomerAddress | null | undefined,
  results: readonly BatchResult[] | null | undefined,
  market: string,
): StoredCustomerAddress | null {
  if (!stored) return null
  const found = getStoreNoAndRawAddressFromResults(results)
  const typed = stored.customerAddress ?? {}
  const known = mapAddressToCustomerAddress(found?.rawAddress) ?? {}
  const isDoorKnown = KNOWN_TO_BACKEND[market] === 'door'
  const { buildingName, floorNo, unitNo, streetNo } = isDoorKnown ? known : typed
  const door = { buildingName, floorNo, unitNo, streetNo }
  return {
    customerAddress: {
      ...door,
      blockNo: typed.blockNo,
      streetName: known.streetName,
      suburb: known.suburb,
      state: known.state,
      postCode: known.postCode,
    } satisfies EveryField<CustomerAddress>,
    rawAddress: { ...found?.rawAddress, ...(isDoorKnown ? {} : door) },
    displayAddress: stored.displayAddress,
    storeNo: found?.storeNo,
    lastUsed: Date.now(),
    saved: stored.saved ?? false,
    fromAccount: stored.saved || stored.fromAccount,
    hidden: stored.hidden,
    deliveryInstructions: stored.deliveryInstructions,
    locale: stored.locale,
    geo: stored.geo,
  }
}
