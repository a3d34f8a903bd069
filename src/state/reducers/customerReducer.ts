import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import { isLeftBehind, renewAccountCopy } from '#/ordering/addresses/accountCopies'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import { isSameAddress } from '#/ordering/addresses/isSameAddress'
import { addOrderToLocalHistory } from '#/ordering/order/localOrderHistory'
import type { LocalOrderHistoryEntry } from '#/ordering/order/localOrderHistory'
import { type Address, AddressTypes } from '#/packages/address-feature/core/address'
import { mapAddressToStoredCustomerAddress } from '#/packages/address-feature/core/addressConverters'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { timeBasedUuid } from '#/platform/uuid/index'
import type { AccountLists } from '#/services/backend/fetchCustomer'
import { endsSession } from '../actions/endsSession'
import { rootActions } from '../rootActions'
import { byMostRecentlyUsed, withAccountEntries, withoutAccountEntries } from './rememberedEntries'

const MAX_RECENT_ADDRESSES = 5
const MAX_ACCOUNT_ADDRESSES = 5

type CustomerState = {
  customerId?: string
  /** The web views still hold the cookies of a session that has ended. */
  hasOldCookies?: boolean
  /** The account's lists as they were last taken over. */
  accountLists?: AccountLists
  addresses: StoredCustomerAddress[]
  /** The address package's own list, in its own format. */
  deliveryAddresses: Address[]
  /** Anonymous id of this installation. */
  launchDarklyID: string
  notSeenVouchers: number
  deliverySearchToolTipDisplayCount: number
  /** Empty without an answer to the crust upsell, "false" after a yes, else the time of the no. */
  doNotShowCrustUpsellTime: string
  /** Found by the search, waiting to be confirmed. */
  searchAddress?: DeliveryAddressRequest
  searchPickupStoreLocationId?: string
  advanceOrderLocalHistory: LocalOrderHistoryEntry[]
  accountUpdate: { working: boolean; done: boolean; error?: string; message: string | null }
  email?: string
}

function getInitialState(): CustomerState {
  return {
    addresses: [],
    deliveryAddresses: [],
    launchDarklyID: timeBasedUuid(),
    notSeenVouchers: 0,
    deliverySearchToolTipDisplayCount: 0,
    doNotShowCrustUpsellTime: '',
    advanceOrderLocalHistory: [],
    accountUpdate: { working: false, done: false, message: null },
  }
}

/** Puts a just-used address on top, in place of its last entry. One of the account's stays as the account has it. */
function addAddressActions(addresses: StoredCustomerAddress[], address: StoredCustomerAddress) {
  const known = addresses.find((entry) => isSameAddress(entry, address))
  const used = {
    ...(known?.saved ? known : address),
    storeNo: address.storeNo || known?.storeNo,
    lastUsed: Date.now(),
  }
  const ordered = [used, ...addresses.filter((entry) => entry !== known)].sort(byMostRecentlyUsed)

  return [
    ...ordered.filter(({ saved }) => saved),
    ...ordered.filter(({ saved }) => !saved).slice(0, MAX_RECENT_ADDRESSES),
  ]
}

const isOwn = ({ type, fromAccount }: Address) => type !== AddressTypes.Saved && !fromAccount

/** The package finds the account's addresses anew, but it could not find a flat that the customer has added to one. */
function renewListed(listed: Address, accountAddresses: StoredCustomerAddress[]) {
  if (isOwn(listed)) return listed
  const address = mapAddressToStoredCustomerAddress(listed)
  const isFoundAnew = accountAddresses.some((entry) => isSameAddress(entry, address))
  return isFoundAnew ? [] : (renewAccountCopy(listed, accountAddresses) ?? [])
}

export const customerReducer = createReducer(getInitialState, (builder) =>
  builder
    .addCase(rootActions.addCustomerAddress, (state, { address }) => {
      if (!isLeftBehind(address, state.customerId))
        state.addresses = addAddressActions(state.addresses, address)
    })
    .addCase(rootActions.addCustomerStoredAddresses, (state, { addresses }) => {
      state.addresses = withAccountEntries(state.addresses, addresses, isSameAddress, MAX_ACCOUNT_ADDRESSES)
      state.deliveryAddresses = state.deliveryAddresses.flatMap((listed) => renewListed(listed, addresses))
    })
    .addCase(rootActions.renewedAccountLists, (state, { payload }) => {
      state.accountLists = { ...state.accountLists, ...payload }
    })
    .addCase(rootActions.setDeliveryAddresses, (state, { addresses }) => {
      state.deliveryAddresses = addresses.filter((address) => !isLeftBehind(address, state.customerId))
    })
    .addCase(rootActions.addSearchAddress, (state, { address }) => {
      state.searchAddress = address
    })
    .addCase(rootActions.selectServiceMethod, (state) => {
      state.searchPickupStoreLocationId = undefined
    })
    .addCase(rootActions.savePickupStoreLocationId, (state, { locationId }) => {
      state.searchPickupStoreLocationId = locationId
    })
    .addCase(rootActions.increaseDeliverySearchToolTipDisplayCount, (state) => {
      state.deliverySearchToolTipDisplayCount += 1
    })
    .addCase(rootActions.updateNotSeenVouchersBadge, (state, { payload }) => {
      state.notSeenVouchers = payload
    })
    .addCase(rootActions.updateDoNotShowCrustUpsell, (state, { payload }) => {
      state.doNotShowCrustUpsellTime = payload
    })
    .addCase(rootActions.addToLocalKivOrderHistory, (state, { payload: orderId }) => {
      state.advanceOrderLocalHistory = addOrderToLocalHistory(state.advanceOrderLocalHistory, {
        orderId,
        createdOn: Date.now(),
      })
    })
    .addCase(rootActions.clearedCookies, (state) => {
      state.hasOldCookies = false
    })
    .addMatcher(isAnyOf(rootActions.login, rootActions.migrateLogin), (state, { customerId }) => {
      state.customerId = customerId
      state.hasOldCookies = false
    })
    .addMatcher(endsSession, (state) => {
      // At a guest's launch no session ends.
      if (state.customerId !== undefined) state.hasOldCookies = true
      state.customerId = undefined
      state.accountLists = undefined
      state.addresses = withoutAccountEntries(state.addresses)
      state.deliveryAddresses = state.deliveryAddresses.filter(isOwn)
    })
    .addMatcher(isAnyOf(rootActions.resetAutoCompleteScenario, rootActions.restartOrder), (state) => {
      state.searchAddress = undefined
      state.searchPickupStoreLocationId = undefined
    })
    .addMatcher(isAnyOf(rootActions.clearBasket, rootActions.placeOrderSuccess), (state) => {
      if (state.doNotShowCrustUpsellTime === 'false') state.doNotShowCrustUpsellTime = ''
    }),
)
