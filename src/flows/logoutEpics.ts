import {
  catchError,
  defer,
  ignoreElements,
  map,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  tap,
  timeout,
} from 'rxjs'
import { logoutMutation } from '#/graphql/generated/documents'
import { isUnauthorizedError } from '#/services/backend/backendFailure'
import { createConfig } from '#/services/backend/createConfig'
import { resetCustomerToken } from '#/services/customer/customerToken'
import { rootActions } from '#/state/rootActions'
import type { AppEpic } from './AppEpic'
import { contained, endOnFailure } from './failures'
import { ofAction } from './ofAction'
import { signOutOfProvider } from './signOutOfProvider'

const { logout } = rootActions

/** The retries and the identity provider may take far longer, and the phone may soon be in other hands. */
export const SIGN_OUT_LIMIT_MS = 15_000

function deleteToken() {
  return defer(resetCustomerToken).pipe(ignoreElements(), endOnFailure('logoutEpics resetCustomerToken'))
}

const request: AppEpic = (action$, state$, { graphQLMutation }) =>
  action$.pipe(
    ofAction(logout.request),
    switchMap(({ payload: { onSuccess, onFailure } }) =>
      defer(() => signOutOfProvider(state$.value)).pipe(
        switchMap(() => createConfig({ orderId: state$.value.currentOrderDetailsReducer.orderId })),
        switchMap((options) => graphQLMutation(logoutMutation, options)),
        map(() => logout.success({ onSuccess })),
        timeout(SIGN_OUT_LIMIT_MS),
        // Without a valid token there is nobody left to sign out.
        catchError((error) =>
          of(isUnauthorizedError(error) ? logout.success({ onSuccess }) : logout.failure({ onFailure })),
        ),
        // The login page can be open meanwhile, and a late answer is not about whoever has signed in on it.
        takeUntil(action$.pipe(ofAction(rootActions.login))),
      ),
    ),
  )

const success: AppEpic = (action$) =>
  action$.pipe(
    ofAction(logout.success),
    tap(({ payload }) => contained('logoutEpics onSuccess', payload.onSuccess)),
    mergeMap(deleteToken),
  )

const failure: AppEpic = (action$) =>
  action$.pipe(
    ofAction(logout.failure),
    tap(({ payload }) => contained('logoutEpics onFailure', payload.onFailure)),
    ignoreElements(),
  )

const clearToken: AppEpic = (action$) => action$.pipe(ofAction(rootActions.clearToken), mergeMap(deleteToken))

export const logoutEpics = { request, success, failure, clearToken }
