import { createSelector } from '@reduxjs/toolkit'
import type { RootState } from '../rootReducer'

/** The ordering site keys its flags on the analytics device id. */
export const selectLaunchDarklyID = (state: RootState) => state.applicationReducer.deviceId

export const nativeAppStartUpDataSelector = createSelector(
  [
    (state: RootState) => state.applicationReducer.deviceId,
    (state: RootState) => state.applicationReducer.pushNotificationClientId,
  ],
  (deviceId, pushNotificationClientId) => ({ analytics: { deviceId }, swrve: { pushNotificationClientId } }),
)
