import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import compact from 'lodash/compact'
import partition from 'lodash/partition'
import reject from 'lodash/reject'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import { addOrderToLocalHistory } from '#/ordering/order/localOrderHistory'
import type { LocalOrderHistoryEntry } from '#/ordering/order/localOrderHistory'
import { type Address, AddressTypes } from '#/packages/address-feature/core/address'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { timeBasedUuid } from '#/platform/uuid/index'
import { endsSession } from '../actions/endsSession'
import { rootActions } from '../rootActions'
import {
  byMostRecentlyUsed,
  isAccounts,
  renewAccountEntries,
  withAccountEntries,
  withoutAccountEntries,
} from './rememberedEntries'
import { renewAccountCopy } from './renewAccountCopy'

const MAX_RECENT_ADDRESSES = 5
const MAX_ACCOUNT_ADDRESSES = 5

type CustomerState = {
  customerId?: string
  /** The web views still hold the cookies of a session that has ended. */
  hasOldCookies?: boolean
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

/** Puts a just-used address on top of the recent ones, in place of those that read the same. */
function addAddressActions(addresses: StoredCustomerAddress[], address: StoredCustomerAddress) {
  const displayAddress = address.displayAddress?.toLowerCase()
  // The account can show two flats with one text.
  const isOtherOfAccount = ({ fromAccount }: StoredCustomerAddress) =>
    fromAccount && address.fromAccount && fromAccount !== address.fromAccount
  const [same, others] = partition(
    addresses,
    (entry) => entry.displayAddress?.toLowerCase() === displayAddress && !isOtherOfAccount(entry),
  )
  const used = { ...address, storeNo: address.storeNo || same[0]?.storeNo, lastUsed: Date.now() }
  // The device's own stays behind the account's, and shows again after the session.
  const ownTwins = address.fromAccount
    ? reject(same, isAccounts).map((own) => ({ ...own, hidden: true }))
    : []
  const ordered = [used, ...ownTwins, ...others].sort(byMostRecentlyUsed)

  return [
    ...ordered.filter(({ saved }) => saved),
    ...ordered.filter(({ saved }) => !saved).slice(0, MAX_RECENT_ADDRESSES),
  ]
}

/** The running order and the last order can both bring an address back after its session. */
function mayList({ customerId }: CustomerState, address: Address | StoredCustomerAddress) {
  return customerId !== undefined || !address.fromAccount
}

export const customerReducer = createReducer(getInitialState, (builder) =>
  builder
    .addCase(rootActions.addCustomerAddress, (state, { address }) => {
      if (mayList(state, address)) state.addresses = addAddressActions(state.addresses, address)
    })
    .addCase(rootActions.addCustomerStoredAddresses, (state, { addresses }) => {
      const fromAccount = addresses.slice(0, MAX_ACCOUNT_ADDRESSES)
      state.addresses = withAccountEntries(state.addresses, fromAccount, 'displayAddress')
    })
    .addCase(rootActions.renewAccountLists, (state, { payload: { addresses } }) => {
      if (!addresses) return
      const listed = addresses.slice(0, MAX_ACCOUNT_ADDRESSES)
      state.addresses = renewAccountEntries(state.addresses, listed, 'displayAddress')
      state.deliveryAddresses = compact(
        state.deliveryAddresses.map((address) => renewAccountCopy(address, addresses)),
      )
    })
    .addCase(rootActions.setDeliveryAddresses, (state, { addresses }) => {
      state.deliveryAddresses = addresses.filter((address) => mayList(state, address))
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
      state.addresses = withoutAccountEntries(state.addresses)
      state.deliveryAddresses = state.deliveryAddresses.filter(
        ({ type, fromAccount }) => type !== AddressTypes.Saved && !fromAccount,
      )
    })
    .addMatcher(isAnyOf(rootActions.resetAutoCompleteScenario, rootActions.restartOrder), (state) => {
      state.searchAddress = undefined
      state.searchPickupStoreLocationId = undefined
    })
    .addMatcher(isAnyOf(rootActions.clearBasket, rootActions.placeOrderSuccess), (state) => {
      if (state.doNotShowCrustUpsellTime === 'false') state.doNotShowCrustUpsellTime = ''
    }),
)
