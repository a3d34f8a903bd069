/*
 * Wraps the Firebase service in senders that all run through `quietly`. `analytics` closes over
 * common parameters and user properties, which go out with each event that `sendAnalytics` logs.
 */
import { analyticsService } from '#/platform/analytics/sdk'
import { quietly } from './quietly'
import type { EventProperties, SendAnalytics, SetScreen } from './types'

type UserProperties = Record<string, string | null | undefined>

async function setInTurn(properties: UserProperties) {
  // One at a time, in the order of the entries, so the caller's await covers them all.
  for (const [name, value] of Object.entries(properties)) {
    await analyticsService.setUserProperty(name, value ?? null)
  }
}

/** The Firebase senders. An absent value clears a user property. */
export function analytics(commonParams?: EventProperties, userProperties: UserProperties = {}) {
  const sendAnalytics: SendAnalytics = (name, params) =>
    quietly(async () => {
      // Must come before the event, so that it is logged with these properties set. In the line
      // below, an event's own parameter wins over a common one of the same name.
      await setInTurn(userProperties)
      await analyticsService.logEvent(name, { ...commonParams, ...params })
    })

  const setScreen: SetScreen = (screenClass, screenName) =>
    quietly(() => analyticsService.logScreenView({ screen_class: screenClass, screen_name: screenName }))

  return {
    sendAnalytics,
    setScreen,
    setUserProperty: (name: string, value?: string | null) => quietly(() => setInTurn({ [name]: value })),
    setUserProperties: (properties: UserProperties) => quietly(() => setInTurn(properties)),
  }
}
