import { combineEpics } from 'redux-observable'
import { retry, tap } from 'rxjs'
import { accountListsEpic } from './accountListsEpic'
import type { AppEpic } from './AppEpic'
import { customerEpic } from './customerEpic'
import { reportFailure } from './failures'
import { fetchMenuEpic } from './fetchMenuEpic'
import { getStoreEpic } from './getStoreEpic'
import { logoutEpics } from './logoutEpics'
import { requestAppReviewEpic } from './requestAppReviewEpic'
import { restartOrderEpic } from './restartOrderEpic'
import { validateBasketEpic } from './validateBasketEpic'
import { voucherEpic } from './voucherEpic'

/** An error that escapes a flow would end all of them. Report it, and let that flow listen again. */
function keepAlive(epic: AppEpic): AppEpic {
  return (...inputs) =>
    epic(...inputs).pipe(tap({ error: (thrown) => reportFailure('rootEpic', thrown) }), retry())
}

export const rootEpic: AppEpic = combineEpics(
  ...[
    fetchMenuEpic,
    validateBasketEpic,
    getStoreEpic,
    restartOrderEpic,
    ...Object.values(logoutEpics),
    customerEpic,
    accountListsEpic,
    voucherEpic,
    requestAppReviewEpic,
  ].map(keepAlive),
)
