import { useEffect, useEffectEvent, useRef } from 'react'
import { useAppSelector } from '#/state/hooks'
import { getBasket } from '#/state/selectors/basketSelectors'
import { useAdyenHandler } from './AdyenContext'
import { isSiteBusy, stageOf, type CheckoutProgress } from './checkoutProgress'

/**
 * A payment step that comes while the backend holds an older basket shows that one's total, and is loaded again once
 * the customer would pay another. The details step is left alone: it would lose what has been typed.
 */
export function useTotalUpdates(progress: CheckoutProgress): void {
  const { webviewRef } = useAdyenHandler()
  const { total } = useAppSelector(getBasket)
  const shownTotal = useRef(total)

  const noteTotal = useEffectEvent(() => {
    shownTotal.current = total
  })
  useEffect(() => noteTotal(), [progress.url])

  const isChoosing = progress.step !== 'details' && !isSiteBusy(progress) && !stageOf(progress)
  useEffect(() => {
    // Without a total the basket awaits its price, or has become an order.
    if (!isChoosing || !total || total === shownTotal.current) return
    shownTotal.current = total
    webviewRef.current?.reload()
  }, [isChoosing, total, webviewRef])
}
