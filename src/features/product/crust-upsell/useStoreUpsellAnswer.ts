import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getDoNotShowCrustUpsell } from '#/state/selectors/upsellSelectors'
import { useUpsellTimeOver } from './useUpsellTimeOver'

export enum PremiumUpsellActionType {
  /** @public */
  none,
  yes,
  no,
  timeOut,
}

/** A first no silences the popup for weeks. A later no, or no answer at all, does so for this order. */
export function useStoreUpsellAnswer() {
  const dispatch = useAppDispatch()
  const hasAnswer = useAppSelector(getDoNotShowCrustUpsell) !== ''
  const isAnswerOver = useUpsellTimeOver()

  return (action: PremiumUpsellActionType) => {
    const isNo = action === PremiumUpsellActionType.no
    const isTimeOut = action === PremiumUpsellActionType.timeOut

    if (!isTimeOut && (!hasAnswer || isAnswerOver)) {
      dispatch(rootActions.updateDoNotShowCrustUpsell(isNo ? String(Date.now()) : 'false'))
    }
    if (isTimeOut || (isNo && hasAnswer)) dispatch(rootActions.updateNotShowCrustUpsellCurrentOrder(true))
  }
}
