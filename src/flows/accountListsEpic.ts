import isEmpty from 'lodash/isEmpty'
import isEqual from 'lodash/isEqual'
import omit from 'lodash/omit'
import pickBy from 'lodash/pickBy'
import xorWith from 'lodash/xorWith'
import { concat, defaultIfEmpty, defer, EMPTY, filter, map, of, switchMap, takeUntil } from 'rxjs'
import {
  type BatchAddressSearchQuery,
  generateBatchAddressSearchQuery,
} from '#/graphql/generateBatchAddressSearchQuery'
import { nameAccountAddress } from '#/ordering/addresses/accountCopies'
import {
  generateBatchAddressSearchVariable,
  mapSearchAddressAndStoreToCustomerAddress,
} from '#/ordering/addresses/batchAddressSearch'
import { fromBackendAddress } from '#/ordering/addresses/customerAddresses'
import type { EveryField } from '#/ordering/EveryField'
import type { RawAddress, StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { createConfig } from '#/services/backend/createConfig'
import type { AccountLists } from '#/services/backend/fetchCustomer'
import type { Customer } from '#/services/customer/CustomerAuthContext'
import { getCountryCode } from '#/services/market/currentMarket'
import { endsSession } from '#/state/actions/endsSession'
import { rootActions } from '#/state/rootActions'
import type { AppEpic, EpicDependencies } from './AppEpic'
import { endOnFailure } from './failures'
import { ofAction } from './ofAction'

/** An order can change which entry is the default, and their sequence. The app uses neither. */
function changedLists(read: AccountLists, known: Partial<Record<string, object[]>> = {}): AccountLists {
  const isSame = (one: object, other: object) => isEqual(omit(one, 'isDefault'), omit(other, 'isDefault'))
  return pickBy(read, (list: object[], name) => {
    const last = known[name]
    return !last || xorWith(list, last, isSame).length > 0
  })
}

function toSavedAddress(
  { address, displayAddress, deliveryInstructions }: Customer['addresses'][number],
  customerId?: string,
): StoredCustomerAddress {
  const { streetNo, street, suburb } = address
  const customerAddress = fromBackendAddress(address satisfies EveryField<RawAddress>)
  return {
    displayAddress: displayAddress || [streetNo, street, suburb].filter(Boolean).join(' '),
    customerAddress,
    deliveryInstructions: deliveryInstructions ?? undefined,
    saved: true,
    fromAccount: nameAccountAddress(customerId, customerAddress),
  }
}

/** Finds the store that delivers to each address, in one request. An address is of use without it, too. */
function findDeliveringStores(addresses: StoredCustomerAddress[], { graphQLQuery }: EpicDependencies) {
  if (addresses.length === 0) return of(addresses)
  return defer(() => createConfig(generateBatchAddressSearchVariable(addresses, getCountryCode()))).pipe(
    switchMap((options) => graphQLQuery(generateBatchAddressSearchQuery(addresses.length), options)),
    endOnFailure('customerEpic batchAddressSearchQuery'),
    defaultIfEmpty<BatchAddressSearchQuery, BatchAddressSearchQuery>({}),
    map((answer) =>
      addresses.map((address, index) =>
        mapSearchAddressAndStoreToCustomerAddress(address, answer[`query${index}`]),
      ),
    ),
  )
}

/** Takes over the account's addresses and stores, at a sign-in or when a launch finds that they have changed. */
export const accountListsEpic: AppEpic = (action$, state$, dependencies) => {
  // An answer that lands after signing out must not bring the account's addresses back.
  const sessionEnd$ = action$.pipe(filter((action) => endsSession(action)))
  return action$.pipe(
    ofAction(rootActions.retrievedAccountLists),
    switchMap(({ payload }) => {
      const { customerId, accountLists } = state$.value.customerReducer
      const changed = changedLists(payload, accountLists)
      if (isEmpty(changed)) return EMPTY

      const { stores } = changed
      const addresses = changed.addresses?.map((address) => toSavedAddress(address, customerId))
      const saved$ = addresses ? findDeliveringStores(addresses, dependencies) : EMPTY
      const savedStores = stores?.map(({ store }) => ({ ...store, saved: true }))
      return concat(
        saved$.pipe(map((saved) => rootActions.addCustomerStoredAddresses(saved))),
        savedStores ? of(rootActions.addSavedStores(savedStores)) : EMPTY,
        of(rootActions.renewedAccountLists(changed)),
      ).pipe(takeUntil(sessionEnd$))
    }),
  )
}
