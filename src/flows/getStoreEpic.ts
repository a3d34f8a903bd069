import type { Action } from '@reduxjs/toolkit'
import once from 'lodash/once'
import { catchError, concat, defer, EMPTY, map, of, switchMap } from 'rxjs'
import { storeQuery, storesAlternativeDistancesQuery } from '#/graphql/generated/documents'
import { requireStore } from '#/packages/address-feature/core/storeRecord'
import { createConfig } from '#/services/backend/createConfig'
import { getFeatureBool } from '#/services/flags/getFeature'
import { getCountryCode } from '#/services/market/currentMarket'
import { NO_STORENO } from '#/state/reducers/currentOrderDetailsReducer'
import { rootActions } from '#/state/rootActions'
import type { RootState } from '#/state/rootReducer'
import { getStoreNumber } from '#/state/selectors/orderSelectors'
import { selectOriginalStore } from '#/state/selectors/storeSelectors'
import type { AppEpic, EpicDependencies } from './AppEpic'
import { toFailure } from './failures'
import { ofAction } from './ofAction'
import { createStoreDistances, createStoresAlternativeDistanceInput } from './storeDistances'

const { addCustomerAddress, setStore, alternativeStoreSelected, resumeOrder } = rootActions
const { selectStore, selectStoreFail, retrievedStoreDistances } = rootActions

function getStoreNo(trigger: Action, state: RootState): number {
  if (addCustomerAddress.match(trigger)) return trigger.address.storeNo ?? NO_STORENO
  if (setStore.match(trigger)) return trigger.store?.storeNo ?? NO_STORENO
  return alternativeStoreSelected.match(trigger) ? trigger.storeNo : getStoreNumber(state)
}

async function prepare(trigger: Action, state: RootState, showsAlternatives: Promise<boolean>) {
  const storeNo = getStoreNo(trigger, state)
  const locationId = state.customerReducer.searchPickupStoreLocationId
  const distanceInput =
    (await showsAlternatives) && addCustomerAddress.match(trigger)
      ? createStoresAlternativeDistanceInput(storeNo, trigger.address.customerAddress, getCountryCode())
      : undefined

  return {
    storeOptions: await createConfig({ storeNo, locationId }),
    distanceOptions: distanceInput && (await createConfig(distanceInput)),
    originalStore: selectOriginalStore(state),
  }
}

function loadStore(
  { storeOptions, distanceOptions, originalStore }: Awaited<ReturnType<typeof prepare>>,
  { graphQLQuery }: EpicDependencies,
) {
  const store$ = graphQLQuery(storeQuery, storeOptions).pipe(map(requireStore))
  const distances$ = distanceOptions
    ? graphQLQuery(storesAlternativeDistancesQuery, distanceOptions).pipe(
        map(({ storesAlternativeDistances }) => storesAlternativeDistances),
        catchError(() => of(null)),
      )
    : EMPTY

  // The order goes ahead without the alternatives, which follow when they come.
  return store$.pipe(
    switchMap((store) =>
      concat(
        of<Action>(selectStore(store, false, originalStore)),
        distances$.pipe(map((distances) => retrievedStoreDistances(createStoreDistances(store, distances)))),
      ),
    ),
  )
}

/**
 * Loads the full record of the store that was chosen last; an earlier choice's answer is ignored. An order that
 * is resumed chooses its store again, which may not have been loaded when it was interrupted.
 */
export const getStoreEpic: AppEpic = (action$, state$, dependencies) => {
  // One value for the whole run, read at the first choice: before that the market may not be known.
  const showsAlternatives = once(() => getFeatureBool('ShowAlternativeDeliveryStores').catch(() => false))

  return action$.pipe(
    ofAction(addCustomerAddress, setStore, alternativeStoreSelected, resumeOrder),
    switchMap((trigger) => {
      const state = state$.value
      if (getStoreNo(trigger, state) === NO_STORENO) return of(selectStoreFail('could not build config'))

      return defer(() => prepare(trigger, state, showsAlternatives())).pipe(
        switchMap((request) => loadStore(request, dependencies)),
        catchError((thrown) => of(selectStoreFail(toFailure(thrown)))),
      )
    }),
  )
}
