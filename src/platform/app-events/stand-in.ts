import { postTelemetry } from '#/platform/telemetry-sink/postTelemetry'
import type { AppEventsService } from './types'

let isCollecting = false

export const appEventsService: AppEventsService = {
  setCollectionEnabled(isEnabled) {
    if (isEnabled && !isCollecting) postTelemetry('facebook', 'ActivateApp')
    isCollecting = isEnabled
  },
  logPurchase: (value, currency, { type, items }) =>
    postTelemetry('facebook', 'Purchase', { value, currency, content_type: type, items }),
  logCompletedRegistration: (method) =>
    postTelemetry('facebook', 'CompletedRegistration', { RegistrationMethod: method }),
}
