import { encodeURI as base64Url } from 'js-base64'

/** A token of "customer-1" that the device can read. It is unsigned, so no backend would accept it. */
export function customerTokenExpiringIn(seconds: number): string {
  const claims = { customerId: 'customer-1', exp: Math.floor(Date.now() / 1000) + seconds }
  return `${base64Url('{"alg":"none"}')}.${base64Url(JSON.stringify(claims))}.`
}
