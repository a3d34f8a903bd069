import { from, ignoreElements, mergeMap } from 'rxjs'
import { review } from '#/platform/review'
import { swrveEvent } from '#/reporting/senders/swrveEvent'
import { getFeatureNumber } from '#/services/flags/getFeature'
import { rootActions } from '#/state/rootActions'
import type { AppEpic } from './AppEpic'
import { endOnFailure } from './failures'
import { ofAction } from './ofAction'

async function promptWhenDue(ordersCount: number) {
  const minOrders = await getFeatureNumber('NativeAppReviewPromptMinOrders')
  if (minOrders >= 0 && ordersCount >= minOrders && (await review.isAvailable())) {
    swrveEvent().sendSwrveGenericEvent('review_prompt')
  }
}

/** Lets the messaging service know that this customer has ordered often enough to be asked for a review. */
export const requestAppReviewEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    ofAction(rootActions.addOrdersCount),
    mergeMap(() =>
      from(promptWhenDue(state$.value.trackerReducer.ordersCount)).pipe(endOnFailure('requestAppReviewEpic')),
    ),
    ignoreElements(),
  )
