import { joinChikuAndChome, splitSpelledOutStreet } from '#/packages/address-feature/core/japaneseStreet'
import type {
  CustomerAddress,
  RawAddress,
  StoredCustomerAddress,
} from '#/packages/address-feature/core/storedCustomerAddress'
import type { ByMarket } from '#/platform/settings/marketCodes'
import type { EveryField } from '../EveryField'
import type { DeliverySearchResult } from './addressRecords'
import { mapAddressToCustomerAddress } from './customerAddresses'
import { isSameText, withTypedDoor } from './typedDoor'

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

/** The backend's search writes a Japanese chome out. */
function streetOf({ streetName }: CustomerAddress): string {
  const { chiku, chome } = splitSpelledOutStreet(streetName ?? '')
  return joinChikuAndChome(chiku, chome)
}

/** How well a result fits an address; 0 if it is another one. Some searches know no flats, or no houses. */
function likenessOf({ rawAddress }: BatchResult, stored: CustomerAddress, isDoorKnown: boolean): number {
  const known = mapAddressToCustomerAddress(rawAddress) ?? {}
  const isEqual = (part: keyof CustomerAddress) => isSameText(known[part], stored[part])
  const differs = (part: keyof CustomerAddress) => known[part] && !isEqual(part)
  const isOtherDoor = isDoorKnown && (differs('unitNo') || differs('streetNo'))
  const isOtherPlace = stored.suburb && stored.postCode && differs('suburb') && differs('postCode')
  if (isOtherDoor || isOtherPlace || !isSameText(streetOf(known), streetOf(stored))) return 0
  return 1 + (['unitNo', 'streetNo', 'suburb', 'postCode'] as const).filter(isEqual).length
}

/**
 * The store that serves the address, if a single one does, and the address itself, if it can be no other. A search also
 * finds the next flat, "Upper Queen Street" for "Queen Street", and the Queen Street of another suburb.
 */
function getStoreNoAndRawAddressFromResults(
  results: readonly BatchResult[],
  stored: CustomerAddress,
  isDoorKnown: boolean,
): Partial<BatchResult> {
  const likeness = results.map((result) => likenessOf(result, stored, isDoorKnown))
  const [match, ...others] = results.filter((_, index) => likeness[index] === Math.max(...likeness))
  const isKnown = others.length === 0 && (results.length === 1 || Math.max(...likeness) > 0)
  return {
    storeNo: others.every(({ storeNo }) => storeNo === match?.storeNo) ? match?.storeNo : undefined,
    rawAddress: isKnown ? match?.rawAddress : undefined,
  }
}

/** The backend's form of a stored address. */
function updateAddress(stored: CustomerAddress, known: RawAddress, isDoorKnown: boolean) {
  const { buildingName, floorNo, unitNo, streetNo } = stored
  const rawAddress = isDoorKnown
    ? withTypedDoor(known, stored)
    : { ...known, buildingName, floorNo, unitNo, streetNo }
  return {
    rawAddress,
    customerAddress: { ...mapAddressToCustomerAddress(rawAddress), blockNo: stored.blockNo },
  }
}

/** The stored address with the store that serves it today, and brought up to date if the search knows it. */
export function mapSearchAddressAndStoreToCustomerAddress(
  stored: StoredCustomerAddress | null | undefined,
  results: readonly BatchResult[] | null | undefined,
  market: string,
): StoredCustomerAddress | null {
  if (!stored) return null
  const { customerAddress = {}, rawAddress } = stored
  const isDoorKnown = KNOWN_TO_BACKEND[market] === 'door'
  const found = getStoreNoAndRawAddressFromResults(results ?? [], customerAddress, isDoorKnown)
  return {
    ...(found.rawAddress
      ? updateAddress(customerAddress, found.rawAddress, isDoorKnown)
      : { customerAddress, rawAddress }),
    displayAddress: stored.displayAddress,
    storeNo: found.storeNo,
    lastUsed: stored.lastUsed,
    saved: stored.saved ?? false,
    fromAccount: stored.fromAccount || stored.saved || undefined,
    hidden: stored.hidden,
    deliveryInstructions: stored.deliveryInstructions,
    locale: stored.locale,
    geo: stored.geo,
  }
}
