const PAYMENT_RETURN = /^[a-zA-Z][a-zA-Z\d+.-]*:\/\/payment(\/nativeAppCheckout\/processing[^]*)$/

/** Where a path leads once its dots are resolved. Some servers decode slashes first. */
const resolved = (path: string) => new URL(path.replace(/%2f|%5c/gi, '/'), 'https://payment').pathname

/**
 * The part of the ordering site that a payment app's link back into the app stands for. A path that climbs to another
 * part is none: the tracker of another order, for one, would pass for this basket's.
 */
export function paymentReturnPath(link: string): string | undefined {
  const path = PAYMENT_RETURN.exec(link)?.[1]
  return path && resolved(path).startsWith('/nativeAppCheckout/processing') ? path : undefined
}

/** The baskets that the link names. The site may go by any of them. */
export const returningBaskets = (link: string) =>
  new URL(paymentReturnPath(link) ?? '', 'https://payment').searchParams.getAll('basketId')
