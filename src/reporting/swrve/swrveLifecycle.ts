/*
 * Sends Swrve the app's launch and market, and logs to analytics the campaign behind a push.
 * Nothing is held in memory between calls; the stored first-open mark is what tells a first launch
 * from later ones. The app_open and first_open events carry the settle delay, and the campaign
 * refresh waits as long.
 */
import * as v from 'valibot'
import { analyticsService } from '#/platform/analytics/sdk'
import { engagementService } from '#/platform/engagement/sdk'
import { storage } from '#/platform/storage'
import { validateTokenAndGetCustomerId } from '#/services/customer/customerToken'
import { quietly } from '../senders/quietly'
import { swrveEvent } from '../senders/swrveEvent'
import type { Swrve } from './SwrveContext'

/** Gives Swrve time to load the campaigns of a newly identified user. */
const SETTLE_DELAY_MS = 1000
const FIRST_OPEN_KEY = 'first_open'

const pushSchema = v.object({ _p: v.nullish(v.union([v.string(), v.number()])) })

function logPushCampaign(payload: string) {
  void quietly(() => {
    // The campaign may be text, a number, null or absent: {"_p":42} is logged as '42' and {} as an
    // empty campaign.
    const { _p: campaign } = v.parse(pushSchema, JSON.parse(payload))
    return analyticsService.logCampaignDetails({
      campaign: String(campaign ?? ''),
      medium: 'push',
      source: 'swrve',
    })
  })
}

export function listenForPushes(): void {
  engagementService.setPushListener(logPushCampaign)
}

export async function announceLaunch(isLoggedIn: boolean): Promise<void> {
  const { sendSwrveGenericEvent } = swrveEvent()
  sendSwrveGenericEvent('account_status', { loggedIn: String(isLoggedIn) })
  sendSwrveGenericEvent('app_open', undefined, SETTLE_DELAY_MS)

  // A failed read counts as no mark, so first_open is then sent again rather than lost.
  if (await storage.loadString(FIRST_OPEN_KEY).catch(() => null)) return
  sendSwrveGenericEvent('first_open', undefined, SETTLE_DELAY_MS)
  // Written after the event is sent, so a failed save leaves the next launch to send it once more.
  await storage.saveString(FIRST_OPEN_KEY, String(Date.now()))
}

export function announceMarket(countryCode: string): void {
  engagementService.userUpdate({ country_code: countryCode })
  // Pushes the new country out before the refresh, which follows a second later.
  engagementService.sendQueuedEvents()
  setTimeout(() => void quietly(() => engagementService.refreshCampaignsAndResources()), SETTLE_DELAY_MS)
}

export async function followConsent(swrve: Swrve, isGranted: boolean): Promise<void> {
  if (!(await swrve.hasStartedTracking()))
    await swrve.identify((await validateTokenAndGetCustomerId()).customerId)
  else if (!isGranted) await swrve.stopTracking()
}
