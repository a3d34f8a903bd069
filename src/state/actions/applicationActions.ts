import { createAction } from '@reduxjs/toolkit'
import type { ApplicationSettings } from '#/services/application/ApplicationContext'

export type BuildIdentity = Pick<ApplicationSettings, 'version' | 'application' | 'applicationVersion'>

export const applicationActions = {
  applicationStarted: createAction('APPLICATION:STARTED'),
  applicationEnvironment: createAction<BuildIdentity>('APPLICATION:environment'),
  applicationSettingsUpdate: createAction<Omit<ApplicationSettings, 'sessionID'>>('APPLICATION:UPDATED'),
  updateLanguage: createAction<string>('APPLICATION:update-language'),
  OTWebHandover: createAction<string>('APPLICATION:OTWebHandover'),
  updateDeviceId: createAction<string>('APPLICATION:update-device-id'),
  updatePushNotificationClientId: createAction<string>('APPLICATION:update-push-notification-client-id'),
}
