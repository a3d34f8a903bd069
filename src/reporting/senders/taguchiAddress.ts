/*
 * Builds the address whose query carries one marketing event: the data as JSON, a SHA-256 digest
 * of the e-mail address, an event type and an organization id. The market decides the host and the
 * organization. A part that comes out undefined is left out of the query.
 */
import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import memoize from 'lodash/memoize'
import { settings } from '#/platform/settings'
import type { ByMarket } from '#/platform/settings/marketCodes'
import type { EventProperties } from './types'

const TAGUCHI_EVENT_TYPES: Partial<Record<string, string>> = {
  screen_view: 'v',
  purchase: 'p',
  add_to_basket: 'wa',
  account_signup: 'u',
}

const TAGUCHI_ORGANIZATION_IDS: ByMarket<number> = {
  AU: 1,
  NZ: 2,
  MY: 5,
  BE: 5,
  DE: 2,
  FR: 3,
  NL: 3,
  JP: 1,
  SG: 3,
  TW: 2,
}

/**
 * Memoized by address, so a customer's further events reuse the first digest.
 */
const hashed = memoize((email: string) => bytesToHex(sha256(utf8ToBytes(email))))

/** Leaves only letters, digits and "-._~" as they are; `encodeURIComponent` spares five more. */
function encode(text: string): string {
  // The apostrophe has character code 39, which is 27 in hex, so it becomes %27.
  return encodeURIComponent(text).replace(
    /[!'()*]/g,
    (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`,
  )
}

/** The address that records a marketing event, or nothing in a market without a tracking host. */
export function taguchiAddress(market: string, email: string, eventName: string, data: EventProperties) {
  const host = settings.TAGUCHI_CLIENT_DOMAINS[market]
  if (!host) return undefined

  // The name is spread after the data, so it overrides an eventName in there.
  const query = Object.entries({
    data: JSON.stringify({ ...data, eventName }),
    email_hash: hashed(email),
    event: TAGUCHI_EVENT_TYPES[eventName],
    organization_id: TAGUCHI_ORGANIZATION_IDS[market]?.toString(),
  }).flatMap(([key, value]) => (value === undefined ? [] : `${key}=${encode(value)}`))

  return `${settings.TAGUCHI_API_URL.replace('<client>', host)}?${query.join('&')}`
}
