import find from 'lodash/find'
import uniqBy from 'lodash/uniqBy'
import type { BatchAddressMatch } from '#/graphql/generateBatchAddressSearchQuery'
import type {
  CustomerAddress,
  StoredCustomerAddress,
} from '#/packages/address-feature/core/storedCustomerAddress'
import type { EveryField } from '../EveryField'
import { fromBackendAddress } from './customerAddresses'
import { isSameHouse } from './isSameAddress'

// One query asks the backend which store serves each stored address today. The addresses stay as the customer chose them.

type BatchVariables = Record<string, string | null>

function mapStoredAddressToBatchAddressSearchVariable(
  { buildingName, floorNo, unitNo, streetNo, streetName, suburb, ...address }: CustomerAddress,
  market: string,
  position: number,
): BatchVariables {
  // The backend wants a postcode with every address. If one had none, it would refuse to look up the others, too.
  const postCode = address.postCode ?? ''
  const fields =
    market === 'SG'
      ? { postCode }
      : ({
          buildingName,
          blockNo: undefined,
          floorNo,
          unitNo,
          streetNo,
          streetName,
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
    addresses.flatMap(({ customerAddress = {} }, position) =>
      Object.entries(mapStoredAddressToBatchAddressSearchVariable(customerAddress, market, position)),
    ),
  )
}

/**
 * The result that names the address's store. A search also finds neighbours, such as "Upper Queen Street" for "Queen
 * Street". If it finds nothing else, the address keeps its store when they name that, or takes the only one they name.
 */
function getStoreNoAndRawAddressFromResults(
  { customerAddress = {}, storeNo }: StoredCustomerAddress,
  results: readonly BatchAddressMatch[],
): BatchAddressMatch | undefined {
  const same = results.filter(({ rawAddress }) =>
    isSameHouse(fromBackendAddress(rawAddress ?? {}), customerAddress),
  )
  const candidates = same.length > 0 ? same : results
  return (
    find(candidates, { storeNo }) ?? (uniqBy(candidates, 'storeNo').length === 1 ? candidates[0] : undefined)
  )
}

/** The address as it was stored, with the store that serves it today. */
export const mapSearchAddressAndStoreToCustomerAddress = (
  stored: StoredCustomerAddress,
  results: readonly BatchAddressMatch[] = [],
): StoredCustomerAddress => ({
  ...stored,
  storeNo: getStoreNoAndRawAddressFromResults(stored, results)?.storeNo,
})
