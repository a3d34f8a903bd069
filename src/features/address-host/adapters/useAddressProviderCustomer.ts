/*
 * Builds the customer record the package reads, from selectors over the app's store, and adds the
 * functions that write back to it. Reads subscribe to the store, so a change renders the caller
 * again; writes look at the store when they are called. Addresses are converted at this border in
 * both directions, because the app and the package keep them in different shapes.
 */
import { withAccountNote } from '#/ordering/addresses/accountCopies'
import type { CustomerRecord } from '#/packages/address-feature/contexts/AddressCustomerContext'
import {
  mapAddressToStoredCustomerAddress,
  mapStoredCustomerAddressToAddress,
} from '#/packages/address-feature/core/addressConverters'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppDispatch, useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import type { RootState } from '#/state/rootReducer'
import { selectSelectedDeliveryAddress } from '#/state/selectors/basketSelectors'
import { selectBasketHeaderData, selectChosenOrderTime } from '#/state/selectors/orderSelectors'
import {
  selectCurrentStoreError,
  selectSavedStores,
  selectSelectedCurrentStore,
} from '#/state/selectors/storeSelectors'

/**
 * Without a selected address the result is undefined and nothing is converted. Otherwise the
 * conversion runs on every render and depends on the market and the language.
 */
function useSelectedDeliveryAddress(market: string) {
  const { language } = useLanguage()
  const stored = useAppSelector(selectSelectedDeliveryAddress)
  return stored && mapStoredCustomerAddressToAddress(stored, market, language)
}

/** A guest goes by the id of their installation. */
const selectPersonId = ({ customerReducer }: RootState) =>
  customerReducer.customerId ?? customerReducer.launchDarklyID

/**
 * These functions take the store itself rather than selected values, so one kept from an earlier
 * render still works on current state. `satisfies` checks them against the record without making
 * them optional.
 */
function useCustomerWrites() {
  const dispatch = useAppDispatch()
  const store = useAppStore()

  return {
    addDeliveryAddress: (address) => {
      const { addresses } = store.getState().customerReducer
      // The stored addresses are passed along so that an account's note can be matched to this
      // address. One for number 12 must not follow an order to number 14.
      const stored = withAccountNote(mapAddressToStoredCustomerAddress(address), addresses)
      // The two flags come after the spread, so they override whatever the converted address
      // carried.
      dispatch(rootActions.addCustomerAddress({ ...stored, saved: false, hidden: false }))
    },
    setStoredDeliveryAddresses: (update) => {
      const { deliveryAddresses } = store.getState().customerReducer
      // An updater function gets the list as it is now, so two updates in a row build on each
      // other and neither is lost.
      const addresses = typeof update === 'function' ? update(deliveryAddresses) : update
      dispatch(rootActions.setDeliveryAddresses(addresses))
    },
    setStoredPickupStores: (stores) => dispatch(rootActions.setSavedStores(stores)),
    setLastOrderDetails: (details) => dispatch(rootActions.saveNewLastOrder(details)),
  } satisfies Partial<CustomerRecord>
}

export function useAddressProviderCustomer(): CustomerRecord {
  const { COUNTRY } = useCountryConfig()
  // The header may be missing, in which case the service method and the store number are
  // undefined.
  const header = useAppSelector(selectBasketHeaderData)

  // Hooks are called inside this object, so every entry must stay unconditional and in a fixed
  // order. For `hasStoreFailed`, any stored error other than undefined counts.
  return {
    customerId: useAppSelector(selectPersonId),
    currentCountryCode: COUNTRY,
    storedAddresses: useAppSelector((state) => state.customerReducer.addresses),
    storedDeliveryAddresses: useAppSelector((state) => state.customerReducer.deliveryAddresses),
    storedPickupStores: useAppSelector(selectSavedStores),
    hasStoreFailed: useAppSelector(selectCurrentStoreError) !== undefined,
    pickupLocationId: useAppSelector((state) => state.customerReducer.searchPickupStoreLocationId),
    serviceMethod: header?.serviceMethod,
    selectedStoreNo: header?.storeNo,
    selectedStore: useAppSelector(selectSelectedCurrentStore),
    selectedDeliveryAddress: useSelectedDeliveryAddress(COUNTRY),
    selectedOrderTime: useAppSelector(selectChosenOrderTime),
    lastOrderDetails: useAppSelector((state) => state.lastOrderDetailsReducer),
    ...useCustomerWrites(),
  }
}
