const PAYMENT_RETURN = /^[a-zA-Z][a-zA-Z\d+.-]*:\/\/payment(\/nativeAppCheckout\/processing([^?#]*)[^]*)$/

/** Two dots, however they are spelt. Address parsers drop line breaks and tabs, and some servers decode a slash. */
const climbs = (path: string) => /(\.|%2e){2}/i.test(path.replace(/[\t\r\n]/g, ''))

/**
 * The part of the ordering site that a payment app's link back into the app stands for. A path that climbs would
 * lead to another part, such as the tracker of another order, which would pass for this basket's.
 */
export function paymentReturnPath(link: string): string | undefined {
  const [, address, rest = ''] = PAYMENT_RETURN.exec(link) ?? []
  return climbs(rest) ? undefined : address
}
