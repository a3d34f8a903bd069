import mapValues from 'lodash/mapValues'
import pick from 'lodash/pick'
import { getRoute, navigationRef } from '#/services/routing/navigationRef'
import { reportableMessage } from './reportableMessage'

export type ErrorEventName =
  'Flow.Error.Generic' | 'Flow.Error.Network' | 'Flow.Error.GraphQL' | 'Flow.Error.Mobile'

/** Hands one named event to a telemetry service. */
export type EventSender = (name: string, properties: Record<string, unknown>) => unknown

/** Where reports go when the caller brings no senders of its own. */
export type ErrorSink = {
  userID: string | null | undefined
  appInsights: EventSender
  newRelic: EventSender
}

let currentSink: () => ErrorSink | undefined = () => undefined

/** `getSink` is asked at every report; while it answers nothing (the store has no state yet), nothing is sent. */
export function installErrorSink(getSink: () => ErrorSink | undefined): void {
  currentSink = getSink
}

/** Reports a failure to App Insights, then to New Relic. Never rejects, so callers need not wait for it. */
export async function reportError(
  name: ErrorEventName,
  properties: object,
  appInsights?: EventSender,
  newRelic?: EventSender,
): Promise<void> {
  const [screenName] = getRoute(navigationRef)
  const sink = currentSink()
  if (!sink) return

  const bag = toPropertyBag(properties)
  await send(appInsights ?? sink.appInsights, name, bag)
  await send(newRelic ?? sink.newRelic, name, { ...bag, userID: sink.userID, screenName })
}

export function reportErrorWithAppInsights(appInsights: EventSender, newRelic: EventSender) {
  return {
    reportError: (name: ErrorEventName, properties: object) =>
      reportError(name, properties, appInsights, newRelic),
  }
}

// An error's own name, message and stack are not enumerable: copied as it is, its report would be empty.
const textsOf = (error: Error) => pick(error, 'name', 'message', 'stack')

function toReportable(value: unknown): unknown {
  if (typeof value === 'string') return reportableMessage(value)
  return value instanceof Error ? mapValues(textsOf(value), toReportable) : value
}

function toPropertyBag(properties: object): Record<string, unknown> {
  const texts = properties instanceof Error ? textsOf(properties) : {}
  return mapValues({ ...properties, ...texts }, toReportable)
}

async function send(sender: EventSender, name: string, properties: Record<string, unknown>): Promise<void> {
  try {
    await sender(name, properties)
  } catch {
    // There is nowhere left to report a failing reporter.
  }
}
