import { DateTime } from 'luxon'
import {
  catchError,
  concatMap,
  defer,
  forkJoin,
  map,
  of,
  startWith,
  switchMap,
  tap,
  withLatestFrom,
} from 'rxjs'
import {
  menuPageHeadersQuery,
  menuVarietyQuery,
  offersQuery,
  portionMenuItemQuery,
} from '#/graphql/generated/documents'
import type { MenuVarietyQuery } from '#/graphql/generated/types'
import type { BasketHeaderData, ServiceMethod } from '#/ordering/order/orderHeader'
import { isOneHourAgo } from '#/ordering/times/isOneHourAgo'
import { APOLLO_CLIENT } from '#/services/backend/apolloClient'
import { createConfig } from '#/services/backend/createConfig'
import { getFeatureBool } from '#/services/flags/getFeature'
import { getCurrentLanguage } from '#/services/language/translator'
import type { MenuState } from '#/state/reducers/menuReducer'
import { rootActions } from '#/state/rootActions'
import {
  selectBasketHeaderData,
  selectHeaderAtChosenTime,
  selectIsStillChoosing,
} from '#/state/selectors/orderSelectors'
import type { AppEpic, EpicDependencies } from './AppEpic'
import { toFailure } from './failures'
import { ofAction } from './ofAction'

const { fetchMenu, cancelFetchMenu, updateLanguage } = rootActions

const HALF_AND_HALF_CODE = 'PIZZA.HALFNHALF'

type MenuHeader = BasketHeaderData & { storeNo: number; serviceMethod: ServiceMethod }

function namesAMenu(header: BasketHeaderData | undefined): header is MenuHeader {
  return Boolean(header?.storeNo && header.serviceMethod)
}

function isSameStoreAndMethod(header: MenuHeader, other: BasketHeaderData | undefined) {
  return other?.storeNo === header.storeNo && other.serviceMethod === header.serviceMethod
}

/** The app can stay in memory for days, while products and prices change. */
function holdsFor(header: MenuHeader, { menuMetaData, loadedAtTimeStamp }: MenuState) {
  return (
    isSameStoreAndMethod(header, menuMetaData) &&
    menuMetaData?.time === header.time &&
    menuMetaData?.language === getCurrentLanguage() &&
    !isOneHourAgo(loadedAtTimeStamp)
  )
}

function requireMenu({ menuTransitional }: MenuVarietyQuery) {
  if (!menuTransitional) throw new Error('The answer carried no menu')
  return { menuTransitional }
}

function toOffersVariables({ storeNo, serviceMethod, time }: MenuHeader) {
  const tradingTime = time || new Date().toISOString()
  const tradingDate = DateTime.fromISO(tradingTime, { setZone: true }).toISODate() ?? ''
  return { tradingTime, tradingDate, storeNo, serviceMethod }
}

function requestMenu(options: { variables: MenuHeader }, { graphQLQuery }: EpicDependencies) {
  const { storeNo, serviceMethod } = options.variables
  const portionOptions = { variables: { storeNo, serviceMethod, productCode: HALF_AND_HALF_CODE } }

  const menuHeaderResponse$ = graphQLQuery(menuPageHeadersQuery, options).pipe(
    catchError(() => of(undefined)),
    startWith(undefined),
  )
  const answers$ = forkJoin({
    menuResponse: graphQLQuery(menuVarietyQuery, options).pipe(map(requireMenu)),
    offers: graphQLQuery(offersQuery, { variables: toOffersVariables(options.variables) }).pipe(
      map(({ offers }) => offers),
    ),
    portionMenuItemResponse: defer(() => getFeatureBool('ProductScrollerHalfnHalf')).pipe(
      switchMap((isOn) => (isOn ? graphQLQuery(portionMenuItemQuery, portionOptions) : of(undefined))),
    ),
  })

  // No screen reads the page headers, so the menu does not wait for them.
  return answers$.pipe(
    withLatestFrom(menuHeaderResponse$),
    map(([answers, menuHeaderResponse]) => ({ ...answers, menuHeaderResponse })),
  )
}

/** Loads the menu of the order's store, service method and time, unless it is at hand. Triggers take turns. */
export const fetchMenuEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    ofAction(fetchMenu.request, updateLanguage),
    concatMap(() => {
      const header = selectHeaderAtChosenTime(state$.value)
      const isUnsettled = !namesAMenu(header) || selectIsStillChoosing(state$.value)
      if (isUnsettled || !getCurrentLanguage()) return of(cancelFetchMenu())
      if (holdsFor(header, state$.value.menuReducer)) return of(cancelFetchMenu())

      const metaData = { ...header, language: getCurrentLanguage() }
      return defer(() => createConfig(header)).pipe(
        switchMap((options) => {
          if (!selectBasketHeaderData(state$.value)) return of(fetchMenu.failure('empty create menu payload'))
          return requestMenu(options, dependencies).pipe(
            // The client remembers the prices of customised products, which date from the menu before.
            tap(() => APOLLO_CLIENT.cache.evict({ fieldName: 'priceProduct' })),
            // Stamped with what it was asked for: if the time has moved on, the next trigger sees that.
            map((answers) =>
              isSameStoreAndMethod(header, selectBasketHeaderData(state$.value))
                ? fetchMenu.success({ ...answers, metaData })
                : cancelFetchMenu(),
            ),
          )
        }),
        catchError((thrown) => of(fetchMenu.failure(toFailure(thrown)))),
      )
    }),
  )
