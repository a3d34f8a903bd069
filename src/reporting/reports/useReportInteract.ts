/*
 * Reports screen views, interactions, validation messages and events named by the caller.
 * `reportInteract` works on senders it is handed, and `useReportInteract` collects them from the
 * hooks. A screen view reaches the most senders, while the others go to Firebase and App Insights,
 * with New Relic added for interactions. Except for `reportEvent`, each report waits for Firebase
 * before the remaining senders start.
 */
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { swrveEvent } from '../senders/swrveEvent'
import type {
  EventProperties,
  SendAnalytics,
  SendAppInsights,
  SendNewRelic,
  SendSwrveGenericEvent,
  SendTaguchiEvent,
  SetScreen,
} from '../senders/types'
import { useAnalytics } from '../senders/useAnalytics'
import { useAppInsights } from '../senders/useAppInsights'
import { useNewRelic } from '../senders/useNewRelic'
import { useTaguchi } from '../senders/useTaguchi'

type ValidationMessage = {
  label: string
  category?: string
  severity?: string
  validationMessage?: string
  source?: string
  code?: string | number
}

export function reportInteract(
  sendAppInsights: SendAppInsights,
  sendNewRelic: SendNewRelic,
  sendAnalytics: SendAnalytics,
  sendSwrveGenericEvent: SendSwrveGenericEvent,
  setScreen: SetScreen,
  sendTaguchiEvent: SendTaguchiEvent,
) {
  return {
    reportScreenView: async (screenName: string, screenClass: string) => {
      // The screen is set before the event is logged, and both are awaited before the rest. Note
      // the swapped arguments: `setScreen` takes the class first, this report the name.
      await setScreen(screenClass, screenName)
      await sendAnalytics('screenview', { screenname: screenName, screenclass: screenClass })
      const screen = { ScreenName: screenName, ScreenClass: screenClass }
      void sendAppInsights('Flow.ScreenView', screen)
      void sendNewRelic('Flow.ScreenView', screen)
      sendSwrveGenericEvent('screen_view', screen)
      sendTaguchiEvent('screen_view', screen)
      // The screen name is part of the feature event's name, so `Menu` is tracked as
      // `screenview.Menu`.
      trackFeatureEvent(`screenview.${screenName}`)
    },

    reportInteraction: async (label: string | undefined, value?: unknown) => {
      await sendAnalytics('interaction', { label, value_string: value })
      const interaction = { Label: label, Value: value }
      void sendAppInsights('Interaction', interaction)
      void sendNewRelic('Interaction', interaction)
    },

    reportValidationMessage: async (message: ValidationMessage) => {
      // The label goes out whole and in two cuts: one of 120 characters is cut to 100 in the first
      // and is whole in the second. A message without a severity counts as `low`.
      const record = {
        category: message.category,
        label: message.label,
        validation_message: message.validationMessage,
        validation_message_severity: message.severity ?? 'low',
        validation_message_source: message.source,
        validation_message_code: message.code,
        label_less_than_100: message.label.slice(0, 100),
        label_less_than_500: message.label.slice(0, 500),
      }
      await sendAnalytics('validation_message', record)
      void sendAppInsights('Flow.ValidationMessage', record)
    },

    reportEvent: (name: string, properties?: EventProperties) => {
      // Only App Insights gets the `Flow.` prefix: `MapOpened` goes there as `Flow.MapOpened` and
      // to Firebase unchanged. Neither delivery is awaited.
      void sendAppInsights(`Flow.${name}`, properties ?? {})
      void sendAnalytics(name, properties)
    },
  }
}

export function useReportInteract() {
  const { sendAppInsights } = useAppInsights()
  const { sendNewRelic } = useNewRelic()
  const { sendAnalytics, setScreen } = useAnalytics()
  const { sendTaguchiEvent } = useTaguchi()
  const { sendSwrveGenericEvent } = swrveEvent()
  return reportInteract(
    sendAppInsights,
    sendNewRelic,
    sendAnalytics,
    sendSwrveGenericEvent,
    setScreen,
    sendTaguchiEvent,
  )
}
