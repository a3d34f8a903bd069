import type { Action } from '@reduxjs/toolkit'
import { defaultIfEmpty, defer, filter, map, mergeMap, type Observable, of, switchMap, takeUntil } from 'rxjs'
import {
  type BatchAddressSearchQuery,
  generateBatchAddressSearchQuery,
} from '#/graphql/generateBatchAddressSearchQuery'
import { toSavedAddress, toSavedStore } from '#/ordering/addresses/accountLists'
import { mapStoredAddressToBatchAddressSearchVariable } from '#/ordering/addresses/batchAddressSearch'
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

/** Finds the store that delivers to each address, in one request. An address is of use without it, too. */
function findDeliveringStores(addresses: Customer['addresses'], { graphQLQuery }: EpicDependencies) {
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
      addresses.map((address, index) => ({
        ...toSavedAddress(address),
        storeNo: matches[`query${index}`]?.[0]?.storeNo,
      })),
    ),
  )
}

function storeAccountLists(
  { addresses, stores }: Customer,
  dependencies: EpicDependencies,
): Observable<Action> {
  const addStores = rootActions.addSavedStores(stores.map(toSavedStore))
  if (addresses.length === 0) return of(rootActions.addCustomerStoredAddresses([]), addStores)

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
        map(({ customer }) => customer),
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
