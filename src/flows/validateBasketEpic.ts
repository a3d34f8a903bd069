import { CombinedGraphQLErrors } from '@apollo/client'
import { type Action, isAnyOf } from '@reduxjs/toolkit'
import {
  catchError,
  defer,
  EMPTY,
  filter,
  map,
  merge,
  type Observable,
  of,
  race,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs'
import type { ValidateBasketMutation } from '#/graphql/generated/types'
import type { Basket, PricedResult } from '#/ordering/basket/basketRecords'
import { isBasketCoupon } from '#/ordering/basket/flattenBasket'
import { buildValidateBasketRequest } from '#/ordering/basket/validateBasketRequest'
import { createKivEventsHandler } from '#/reporting/order-events/createKivEventsHandler'
import { KivEventInfoType } from '#/reporting/order-events/kivEventInfo'
import { createConfig } from '#/services/backend/createConfig'
import { getFeatureBool } from '#/services/flags/getFeature'
import { navigate } from '#/services/routing/navigationRef'
import { EMPTY_BASKET } from '#/state/emptyBasket'
import { rootActions } from '#/state/rootActions'
import type { RootState } from '#/state/rootReducer'
import { getBasket } from '#/state/selectors/basketSelectors'
import { selectIsStillChoosing } from '#/state/selectors/orderSelectors'
import type { LoyaltyCouponRequest } from '#/state/types'
import { announceLeftOutProducts } from './announceLeftOutProducts'
import type { AppEpic } from './AppEpic'
import { createPricingRequests, type SendPricing } from './createPricingRequests'
import { contained, toFailure } from './failures'
import { isCurrentOrderValid } from './isCurrentOrderValid'
import { ofAction } from './ofAction'

const { validateBasket, addLoyaltyCoupon, restartOrder } = rootActions

const isRemoval = isAnyOf(rootActions.removeLineFromBasket, rootActions.removeVoucherFromBasket)
const TRIGGERS = [
  validateBasket.request,
  rootActions.addLineToBasket,
  rootActions.addLinesToBasket,
  rootActions.addMultipleLinesToBasket,
  rootActions.replaceBasketLine,
  rootActions.updateBasketLineQuantity,
  rootActions.addVoucherToBasket,
  rootActions.withdrawVoucher,
  addLoyaltyCoupon,
  rootActions.removeLineFromBasket,
  rootActions.removeVoucherFromBasket,
  rootActions.selectOrderTime,
  rootActions.updatePaymentMethod,
  rootActions.basketFatal,
]

const EMPTY_ANSWER = { validateBasket: { basket: EMPTY_BASKET, validationErrors: [] } }

type Answer = { validateBasket: PricedResult } | typeof EMPTY_ANSWER

/** Stored as it came, an answer without a basket would empty the customer's. It is the backend's own failure. */
function requireBasket({ validateBasket: result }: ValidateBasketMutation): Answer {
  if (!result?.basket)
    throw new CombinedGraphQLErrors({ errors: [{ message: 'The answer carried no basket' }] })
  return { validateBasket: { ...result, basket: result.basket } }
}

async function prepare(getState: () => RootState) {
  const useNewAddressModel = await getFeatureBool('UseNewAddressModel')
  const { currentOrderDetailsReducer: order, basketReducer } = getState()
  const { basket, pendingCoupons, pendingLoyaltyCoupons, selectedDeliveryAddress } = basketReducer
  const request = buildValidateBasketRequest(
    order.orderId,
    order.basketHeaderData,
    { ...basket, pendingCoupons, pendingLoyaltyCoupons },
    order.customerDetailsData,
    order.paymentMethod,
    selectedDeliveryAddress,
    useNewAddressModel,
  )
  const [options, areOrderEventsOn] = await Promise.all([
    request && createConfig(request),
    getFeatureBool('IsKivVersionThreeEnabled'),
  ])
  return { options, areOrderEventsOn, carried: { coupons: pendingCoupons, rewards: pendingLoyaltyCoupons } }
}

function sendKivBasketEvent(state: RootState, areOrderEventsOn: boolean, trigger: Action, answer: Answer) {
  const isEnabled = areOrderEventsOn && !state.currentOrderDetailsReducer.advanceOrderCompletedAt
  void createKivEventsHandler(state, isEnabled).sendKivEvents({
    type: KivEventInfoType.BasketEvent,
    actionType: trigger.type,
    validBasketSubResponse: answer,
  })
}

function countRedemptions({ lines }: Basket) {
  return lines.filter((line) => isBasketCoupon(line) && line.isLoyaltyRedemption).length
}

/** The backend refuses a reward with an ordinary answer, so only a new redemption in it means success. */
function reportRedemption(loyalty: LoyaltyCouponRequest, before: Basket, { validateBasket: answer }: Answer) {
  if (countRedemptions(answer.basket) > countRedemptions(before)) loyalty.reportLoyaltyVoucherAccepted?.()
  else loyalty.reportLoyaltyVoucherDeclined?.({ errorMessage: JSON.stringify(answer.validationErrors) })
}

/** An error's name and message are not enumerable, so plain JSON of one would be empty. */
function toJsonText(thrown: unknown) {
  return JSON.stringify(thrown instanceof Error ? { name: thrown.name, message: thrown.message } : thrown)
}

function validate(trigger: Action, getState: () => RootState, send: SendPricing) {
  const loyalty = addLoyaltyCoupon.match(trigger) ? trigger.payload : {}
  const notify = (run: () => void) => contained('validateBasketEpic', run)

  return defer(() => prepare(getState)).pipe(
    switchMap(({ options, areOrderEventsOn, carried }): Observable<Action> => {
      const handleKivBasketEvent = (answer: Answer) =>
        sendKivBasketEvent(getState(), areOrderEventsOn, trigger, answer)

      if (!isCurrentOrderValid(getState())) {
        navigate('home')
        return of(restartOrder())
      }
      // Starting the order will price it, or resuming the one that the customer is changing.
      if (selectIsStillChoosing(getState())) return EMPTY
      if (!options) {
        if (isRemoval(trigger)) notify(() => handleKivBasketEvent(EMPTY_ANSWER))
        return of(validateBasket.success(EMPTY_ANSWER))
      }

      notify(() => loyalty.reportLoyaltyRedeemRequest?.(options))
      return send(options).pipe(
        map(requireBasket),
        map((answer) => {
          notify(() => handleKivBasketEvent(answer))
          notify(() => reportRedemption(loyalty, getBasket(getState()), answer))
          notify(() => announceLeftOutProducts(getBasket(getState()), answer))
          return validateBasket.success({ ...answer, carried })
        }),
      )
    }),
    catchError((thrown) => {
      notify(() => loyalty.reportLoyaltyVoucherDeclined?.({ errorMessage: toJsonText(thrown) }))
      return of(validateBasket.failure(toFailure(thrown)))
    }),
  )
}

/**
 * Has the backend price the basket after every change. An answer replaces the whole basket, so a validation
 * is dropped the moment the basket changes again or is emptied.
 */
export const validateBasketEpic: AppEpic = (action$, state$, dependencies) => {
  const { send, overwritten$ } = createPricingRequests(dependencies)
  let isPricing = false
  // A basket that is handed in during a validation was priced without the change that this one carries.
  const repriceHandedIn$ = action$.pipe(
    ofAction(rootActions.replaceBasket),
    map(() => validateBasket.request()),
  )
  return merge(
    action$.pipe(
      ofAction(...TRIGGERS),
      switchMap((trigger) =>
        race(
          validate(trigger, () => state$.value, send),
          repriceHandedIn$,
        ).pipe(
          takeUntil(action$.pipe(ofAction(rootActions.clearBasket, rootActions.placeOrderSuccess))),
          tap({ subscribe: () => (isPricing = true), finalize: () => (isPricing = false) }),
        ),
      ),
    ),
    merge(
      overwritten$.pipe(filter((basketId) => basketId === state$.value.currentOrderDetailsReducer.orderId)),
      // To ask again would only put off the answer that is on its way.
      action$.pipe(
        ofAction(rootActions.awaitPrice),
        filter(() => !isPricing),
      ),
    ).pipe(map(() => validateBasket.request())),
  )
}
