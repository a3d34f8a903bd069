import { createReducer } from '@reduxjs/toolkit'
import { applicationContextBuilder } from '#/services/application/ApplicationContext'
import type { BuildIdentity } from '../actions/applicationActions'
import { rootActions } from '../rootActions'

function parseBuildSettings({ version, application, applicationVersion }: BuildIdentity) {
  const { isLunchOrder, isDevelopment, environment = 'DEV' } = applicationContextBuilder
  return { application, version, applicationVersion, isLunchOrder, isDevelopment, environment }
}

export const applicationReducer = createReducer(applicationContextBuilder, (builder) =>
  builder
    .addCase(rootActions.applicationEnvironment, (state, { payload }) => {
      Object.assign(state, parseBuildSettings(payload))
    })
    .addCase(rootActions.OTWebHandover, (state, { payload }) => {
      state.OTWebHandover = payload
    })
    .addCase(rootActions.updateDeviceId, (state, { payload }) => {
      state.deviceId = payload
    })
    .addCase(rootActions.updatePushNotificationClientId, (state, { payload }) => {
      state.pushNotificationClientId = payload
    }),
)
