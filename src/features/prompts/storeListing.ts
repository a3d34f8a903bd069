import coerce from 'semver/functions/coerce'
import * as v from 'valibot'
import type { CountryConfig } from '#/platform/configuration-file/schema'
import { deviceInfo } from '#/platform/device-info'
import { links } from '#/platform/links'
import { settings } from '#/platform/settings'
import { system } from '#/platform/system'
import { openUrl } from '#/services/outside-links/openUrl'

const storeAnswer = v.object({ version: v.string() })

export const storeAppId = (market: CountryConfig) =>
  system.os === 'ios' ? market.IOS_APP_ID : market.ANDROID_APP_ID

/** Opens the app's page in the phone's store, when the phone has one. */
export async function openStoreListing(appId: string): Promise<void> {
  const listing = system.os === 'ios' ? settings.APP_STORE_LISTING_URL : settings.PLAY_STORE_LISTING_URL
  const url = listing.replace('<id>', appId)
  if (await links.canOpen(url).catch(() => false)) openUrl(url)
}

/** Whether that country's store holds a later version than the running one. Any failure counts as no. */
export async function storeHasNewerVersion(appId: string, country: string): Promise<boolean> {
  if (!settings.STORE_VERSION_URL) return false
  try {
    const query = new URLSearchParams({ platform: system.os, id: appId, country })
    const response = await fetch(`${settings.STORE_VERSION_URL}?${query.toString()}`)
    const offered = coerce(v.parse(storeAnswer, await response.json()).version)
    const running = coerce(deviceInfo.appVersion)
    return offered !== null && running !== null && offered.compare(running) > 0
  } catch {
    return false
  }
}
