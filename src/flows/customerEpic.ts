import { defaultIfEmpty, defer, filter, map, switchMap, takeUntil } from 'rxjs'
import { createConfig } from '#/services/backend/createConfig'
import { fetchCustomer } from '#/services/backend/fetchCustomer'
import { getCustomerId } from '#/services/customer/customerToken'
import { endsSession } from '#/state/actions/endsSession'
import { rootActions } from '#/state/rootActions'
import type { AppEpic } from './AppEpic'
import { contained, endOnFailure } from './failures'
import { ofAction } from './ofAction'

/** Loads the customer who signed in last. */
export const customerEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(rootActions.login),
    switchMap(({ onSettled }) =>
      defer(async () => createConfig({ customerId: await getCustomerId() })).pipe(
        switchMap(({ variables }) => fetchCustomer(variables)),
        endOnFailure('customerEpic customerDetailsQuery'),
        takeUntil(action$.pipe(filter((action) => endsSession(action)))),
        defaultIfEmpty({ customer: null, lists: {} }),
        map(({ customer, lists }) => {
          contained('customerEpic onSettled', () => onSettled?.({ customer }))
          // Whoever reads that their sign-in has failed must not be signed in.
          return customer ? rootActions.retrievedAccountLists(lists) : rootActions.clearToken()
        }),
        // To whoever has signed out meanwhile, the sign-in has not failed.
        takeUntil(action$.pipe(ofAction(rootActions.logout.success))),
      ),
    ),
  )
