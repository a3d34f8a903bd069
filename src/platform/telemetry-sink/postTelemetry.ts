import noop from 'lodash/noop'
import { settings } from '#/platform/settings'

type TelemetryService =
  | 'firebase'
  | 'firebase-performance'
  | 'app-insights'
  | 'new-relic'
  | 'swrve'
  | 'facebook'
  | 'launchdarkly'
  | 'live-activity'

/** How the senders' stand-ins deliver an event: to the sandbox. As with the real SDKs, a lost event goes unnoticed. */
export function postTelemetry(service: TelemetryService, name: string, properties: object = {}): void {
  fetch(`${settings.SANDBOX_URL}/telemetry`, {
    method: 'POST',
    body: JSON.stringify({ service, name, properties }),
  }).catch(noop)
}
