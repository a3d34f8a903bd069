/*
 * Forwards the app's agent interface to the New Relic library. Attributes of breadcrumbs and
 * custom events are first turned from an object into the flat map that it expects.
 */
import NewRelic from 'newrelic-react-native-agent'
import type { NewRelicAgent, NewRelicAttributes } from './types'

/** New Relic takes only flat values. */
function toAttributeMap(attributes: NewRelicAttributes) {
  // Arrays and objects become JSON text, so a list of 1 and 2 arrives as "[1,2]". Null counts as
  // an object here and becomes the text "null".
  return new Map(
    Object.entries(attributes).map(([key, value]) => [
      key,
      typeof value === 'object' ? JSON.stringify(value) : value,
    ]),
  )
}

export const newRelicAgent: NewRelicAgent = {
  start: (appToken, settings) => NewRelic.startAgent(appToken, settings),
  setJSAppVersion: (version) => NewRelic.setJSAppVersion(version),
  recordBreadcrumb: (name, attributes) => NewRelic.recordBreadcrumb(name, toAttributeMap(attributes)),
  recordCustomEvent: (eventType, eventName, attributes) =>
    NewRelic.recordCustomEvent(eventType, eventName, toAttributeMap(attributes)),
  recordError: (error) => NewRelic.recordError(error),
  crashNow: (message) => NewRelic.crashNow(message),
  shutdown: () => NewRelic.shutdown(),
}
