import { useState } from 'react'
import { useConfirmOrderDetails } from '#/packages/address-feature/order-details/useConfirmOrderDetails'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/** For the menu as it opens: asks a customer who was started there to confirm their order's details. */
export function useDisplayingConfirmOrderDetails() {
  const { dispatch, getState } = useAppStore()
  const { displayConfirmOrderDetails } = useConfirmOrderDetails()

  const [displayingConfirmOrderDetails] = useState(() => {
    const { didStartUserJourneyOnMenu } = getState().orderDetailsPillInformationReducer
    const reset = () => dispatch(rootActions.setDidStartUserJourneyOnMenu(false))
    return () => displayConfirmOrderDetails(didStartUserJourneyOnMenu, reset)
  })

  return { displayingConfirmOrderDetails }
}
