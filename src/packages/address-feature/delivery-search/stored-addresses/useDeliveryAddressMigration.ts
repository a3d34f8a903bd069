import { useCustomer } from '../../contexts/AddressCustomerContext'
import { useFeatures } from '../../contexts/AddressFeatureContext'
import { type Address, type AddressType, AddressTypes } from '../../core/address'
import { mapStoredCustomerAddressToAddress } from '../../core/addressConverters'
import type { StoredCustomerAddress } from '../../core/storedCustomerAddress'
import { DeliverySearchErrorEventCodes } from '../deliverySearchErrorCodes'
import { useSearchDeliveryAddressMatch } from '../selection/useSearchDeliveryAddressMatch'
import { useDeliverySearchEventLogger } from '../useDeliverySearchEventLogger'
import { addOrUpdateAddressDeliveryModelOnly, isSamePlace } from './addressList'

const FAILURE_CODES = {
  recent: DeliverySearchErrorEventCodes.FailedToMigrateRecentCustomerAddressToDeliveryAddress,
  saved: DeliverySearchErrorEventCodes.FailedToMigrateSavedCustomerAddressToDeliveryAddress,
}

/** The host keeps a coarser copy of each address that is ordered to; its id gives it away. */
function isListed(address: Address, list: readonly Address[]): boolean {
  const copiedFrom = address.type === AddressTypes.Recent ? address.id : undefined
  return list.some((entry) => isSamePlace(address, entry) || (copiedFrom && entry.id === copiedFrom))
}

/** What the list already holds is newer than anything migrated, and may be confirmed. */
function mergeMigrated(migrated: Address[], list: Address[]): Address[] {
  return migrated
    .filter((address) => !isListed(address, list))
    .reduce((merged, address) => addOrUpdateAddressDeliveryModelOnly(address, merged), list)
}

/** Moves the host's stored addresses into the package's own list, once the provider has found them again. */
export function useDeliveryAddressMigration() {
  const { currentCountryCode, setStoredDeliveryAddresses } = useCustomer()
  const { isLoaded, findMatchingDeliveryAddress } = useSearchDeliveryAddressMatch()
  const { logErrorEvent } = useDeliverySearchEventLogger()
  const { featureEnabled } = useFeatures()
  const [keepsOwnList] = featureEnabled('DeliveryAddressSearch-StoreNewModelOfDeliveryAddresses')

  async function migrate(address: Address, type: AddressType): Promise<Address[]> {
    const { validMatchingAddress: match } = await findMatchingDeliveryAddress(address, 'Migration')
    if (match) return [{ ...match, type, confirmationStatus: 'NotConfirmed' }]

    logErrorEvent(FAILURE_CODES[type], `Failed to migrate ${type} customer address to delivery address`)
    return []
  }

  async function processAddressMigration(addresses: Address[], list: Address[], type: AddressType) {
    const pending = addresses.filter((address) => !isListed(address, list))
    if (!keepsOwnList || !isLoaded || pending.length === 0) return

    const migrated: Address[] = []
    for (const address of pending) migrated.push(...(await migrate(address, type)))
    // Meanwhile the customer may have stored an address, or another run its own.
    setStoredDeliveryAddresses((current) => mergeMigrated(migrated, current))
  }

  return {
    isLoaded,
    processAddressMigration,
    processSavedAddressMigration: (addresses: Address[], list: Address[]) =>
      processAddressMigration(addresses, list, AddressTypes.Saved),
    processRecentAddressMigration: (stored: StoredCustomerAddress[], list: Address[], language: string) =>
      processAddressMigration(
        stored.map((address) => mapStoredCustomerAddressToAddress(address, currentCountryCode, language)),
        list,
        AddressTypes.Recent,
      ),
  }
}
