import { createAction } from '@reduxjs/toolkit'

export const sessionActions = {
  setHasInternetConnected: createAction<boolean>('SESSION:update-has-internet-connected'),
  setForceUpgradeError: createAction<boolean>('SESSION:set-force-upgrade-error'),
  customerSessionChecked: createAction('SESSION:customer-session-checked'),
  setOfferToShown: createAction<string>('SESSION:SetOfferToShown'),
}
