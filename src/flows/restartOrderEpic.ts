import { mergeMap } from 'rxjs'
import { rootActions } from '#/state/rootActions'
import type { AppEpic } from './AppEpic'
import { ofAction } from './ofAction'

export const restartOrderEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(rootActions.restartOrder),
    mergeMap(() => [rootActions.clearBasket(), rootActions.clearStore(), rootActions.resetOrderId()]),
  )
