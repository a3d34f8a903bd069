import { useEffect } from 'react'
import { getCurrentRoute } from '#/services/routing/navigationRef'
import { checkoutRoute } from '#/services/routing/paymentStage'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { getPaymentReturn } from '#/state/selectors/deepLinkSelectors'

/** A return that finds no checkout must not wait for the next one, whose basket may be another by then. */
export function useDropStrayPaymentReturn(): void {
  const dispatch = useAppDispatch()
  const link = useAppSelector(getPaymentReturn)

  useEffect(() => {
    if (!link) return
    void getCurrentRoute().then(() => {
      if (!checkoutRoute()) dispatch(deepLinkActions.resetPaymentReturn())
    })
  }, [link, dispatch])
}
