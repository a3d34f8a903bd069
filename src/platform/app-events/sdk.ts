import { AppEventsLogger, Settings } from 'react-native-fbsdk-next'
import type { AppEventsService } from './types'

export const appEventsService: AppEventsService = {
  setCollectionEnabled(isEnabled) {
    Settings.setAutoLogAppEventsEnabled(isEnabled)
    Settings.setAdvertiserIDCollectionEnabled(isEnabled)
    void Settings.setAdvertiserTrackingEnabled(isEnabled)
    if (isEnabled) Settings.initializeSDK()
  },
  logPurchase(amount, currency, { type, items }) {
    const { Content, ContentType } = AppEventsLogger.AppEventParams
    AppEventsLogger.logPurchase(amount, currency, { [ContentType]: type, [Content]: JSON.stringify(items) })
  },
  logCompletedRegistration(method) {
    const { AppEvents, AppEventParams } = AppEventsLogger
    AppEventsLogger.logEvent(AppEvents.CompletedRegistration, { [AppEventParams.RegistrationMethod]: method })
  },
}
