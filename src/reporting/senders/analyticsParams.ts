/*
 * Derives the facts that accompany Firebase events: parameters about the basket, payment and
 * store, and properties of the user. Both functions work from the state they are handed; the
 * parameters also depend on the current time.
 */
import { sha256 } from '@noble/hashes/sha2.js'
import { utf8ToBytes } from '@noble/hashes/utils.js'
import { Base64 } from 'js-base64'
import memoize from 'lodash/memoize'
import { DateTime } from 'luxon'
import type { RootState } from '#/state/rootReducer'
import { stripEmpty } from './stripEmpty'

type CurrentOrder = RootState['currentOrderDetailsReducer']

/** At least two digits before any fraction: 9 gives "09", and -9.5 gives "-09.5". */
function pad(value: number): string {
  // The sign is set aside so that padding goes by size alone. For the user's time zone the input
  // is hours behind UTC: UTC+5:30 has an offset of -330 minutes, which gives -5.5 and then
  // `-05.5`.
  const size = Math.abs(value)
  return `${value < 0 ? '-' : ''}${size < 10 ? '0' : ''}${size}`
}

/** What every Firebase event says about the order in progress. */
export function getAnalyticsCommonParams(
  basket: { total?: number | null } | undefined,
  { basketHeaderData, paymentMethod }: Pick<CurrentOrder, 'basketHeaderData' | 'paymentMethod'>,
  sessionId: string,
  store: RootState['storeReducer']['currentStore'],
) {
  // The day and hour are those at the store, not on the device. Without a store time zone both are
  // left undefined.
  const storeTime = store?.timeZone ? DateTime.now().setZone(store.timeZone) : undefined
  // May be null as well as undefined, hence the number check before rounding: 24.5 gives a
  // `cart_value_integer` of 25.
  const total = basket?.total
  return stripEmpty({
    service_method: basketHeaderData?.serviceMethod,
    service_method_timing: basketHeaderData?.time ?? 'ASAP',
    payment_method: paymentMethod?.paymentMethod,
    payment_provider: paymentMethod?.providerCode,
    user_timezone: pad(new Date().getTimezoneOffset() / 60),
    store_id: store?.storeNo,
    store_name: store?.media?.name,
    store_day: storeTime && pad(storeTime.day),
    store_hour: storeTime && pad(storeTime.hour),
    cart_value: total,
    cart_value_integer: typeof total === 'number' ? Math.round(total) : undefined,
    ubo_session_id: sessionId,
  })
}

// The user properties go out before every event, and a customer has very few addresses and numbers.
const hashed = memoize((text: string | null | undefined) =>
  text ? Base64.fromUint8Array(sha256(utf8ToBytes(text))) : '',
)

export function getUserProperties(
  market: string,
  { environment, deviceId }: Pick<RootState['applicationReducer'], 'environment' | 'deviceId'>,
  appUserId: string,
  { customerDetailsData }: Pick<CurrentOrder, 'customerDetailsData'>,
) {
  // E-mail address and phone number leave only as SHA-256 hashes in Base64, 44 characters each, or
  // as an empty text when absent.
  return {
    market,
    environment,
    hashed_email: hashed(customerDetailsData?.emailAddress),
    hashed_phone: hashed(customerDetailsData?.mobileNumber),
    device_id: deviceId,
    app_user_id: appUserId,
  }
}
