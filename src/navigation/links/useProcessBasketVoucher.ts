import { useEffect } from 'react'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { canProcessPendingBasketVouchers } from '#/state/selectors/basketSelectors'

/** Marks the basket as waiting for its queued vouchers as soon as a store can price them. */
export function useProcessBasketVoucher(): void {
  const dispatch = useAppDispatch()
  const canProcess = useAppSelector(canProcessPendingBasketVouchers)

  useEffect(() => {
    if (canProcess) dispatch(rootActions.applyPendingVouchersToBasket())
  }, [canProcess, dispatch])
}
