import type { Action } from '@reduxjs/toolkit'
import { defaultIfEmpty, defer, filter, map, mergeMap, type Observable, of, switchMap, takeUntil } from 'rxjs'
import {
  type BatchAddressSearchQuery,
  generateBatchAddressSearchQuery,
} from '#/graphql/generateBatchAddressSearchQuery'
import { mapStoredAddressToBatchAddressSearchVariable } from '#/ordering/addresses/batchAddressSearch'
import { fromBackendAddress } from '#/ordering/addresses/customerAddresses'
import type { EveryField } from '#/ordering/EveryField'
import type { RawAddress, StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { createConfig } from '#/services/backend/createConfig'
import { fetchCustomer } from '#/services/backend/fetchCustomer'
import type { Customer } from '#/services/customer/CustomerAuthContext'
import { getCustomerId } from '#/services/customer/customerToken'
import { getCountryCode } from '#/services/market/currentMarket'
import { endsSession } from '#/state/actions/endsSession'
import { rootActions } from '#/state/rootActions'
import type { AppEpic, EpicDependencies } from './AppEpic'
import { contained, endOnFailure } from './failures'
import { ofAction } from './ofAction'

type AccountAddress = Customer['addresses'][number]

function toSavedAddress(
  { address, displayAddress, deliveryInstructions }: AccountAddress,
  storeNo: number | undefined,
): StoredCustomerAddress {
  const { streetNo, street, suburb } = address
  return {
    displayAddress: displayAddress || [streetNo, street, suburb].filter(Boolean).join(' '),
    customerAddress: fromBackendAddress(address satisfies EveryField<RawAddress>),
    deliveryInstructions: deliveryInstructions ?? undefined,
    saved: true,
    storeNo,
  }
}

/** Finds the store that delivers to each address, in one request. An address is of use without it, too. */
function findDeliveringStores(addresses: AccountAddress[], { graphQLQuery }: EpicDependencies) {
  const variables = Object.fromEntries(
    addresses.flatMap(({ address }, index) =>
      Object.entries(mapStoredAddressToBatchAddressSearchVariable(address, getCountryCode(), index)),
    ),
  )
  return defer(() => createConfig(variables)).pipe(
    switchMap((options) => graphQLQuery(generateBatchAddressSearchQuery(addresses.length), options)),
    endOnFailure('customerEpic batchAddressSearchQuery'),
    defaultIfEmpty<BatchAddressSearchQuery, BatchAddressSearchQuery>({}),
    map((matches) =>
      addresses.map((address, index) => toSavedAddress(address, matches[`query${index}`]?.[0]?.storeNo)),
    ),
  )
}

function storeAccountLists(
  { addresses, stores }: Customer,
  dependencies: EpicDependencies,
): Observable<Action> {
  const addStores = rootActions.addSavedStores(stores.map(({ store }) => ({ ...store, saved: true })))
  if (addresses.length === 0) return of(addStores)

  return findDeliveringStores(addresses, dependencies).pipe(
    mergeMap((saved) => [rootActions.addCustomerStoredAddresses(saved), addStores]),
  )
}

/** Loads the customer who signed in last, with the account's addresses and stores. */
export const customerEpic: AppEpic = (action$, _state$, dependencies) => {
  // An answer that lands after signing out must not bring the account's addresses back.
  const sessionEnd$ = action$.pipe(filter((action) => endsSession(action)))
  return action$.pipe(
    ofAction(rootActions.login),
    switchMap(({ onSettled }) =>
      defer(async () => createConfig({ customerId: await getCustomerId() })).pipe(
        switchMap(({ variables }) => fetchCustomer(variables)),
        endOnFailure('customerEpic customerDetailsQuery'),
        takeUntil(sessionEnd$),
        defaultIfEmpty(null),
        switchMap((customer) => {
          contained('customerEpic onSettled', () => onSettled?.({ customer }))
          // Whoever reads that their sign-in has failed must not be signed in.
          if (!customer) return of(rootActions.clearToken())
          return storeAccountLists(customer, dependencies).pipe(takeUntil(sessionEnd$))
        }),
        // To whoever has signed out meanwhile, the sign-in has not failed.
        takeUntil(action$.pipe(ofAction(rootActions.logout.success))),
      ),
    ),
  )
}
