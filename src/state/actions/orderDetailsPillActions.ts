import { createAction } from '@reduxjs/toolkit'

export const orderDetailsPillActions = {
  updateOverlayDismissCount: createAction('ORDER-DETAILS-PILL-INFORMATION:updateOverlayDismissCount'),
  updateDisplayOverlay: createAction<boolean>('ORDER-DETAILS-PILL-INFORMATION:updateDisplayOverlay'),
  setDidStartUserJourneyOnMenu: createAction<boolean>(
    'ORDER-DETAILS-PILL-INFORMATION:setDidStartUserJourneyOnMenu',
  ),
  resetOverlayDismissCount: createAction('ORDER-DETAILS-PILL-INFORMATION:resetOverlayDismissCount'),
}
