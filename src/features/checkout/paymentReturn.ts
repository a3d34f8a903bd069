const PAYMENT_RETURN = /^[a-zA-Z][a-zA-Z\d+.-]*:\/\/payment(\/nativeAppCheckout\/processing[^]*)$/

/** The part of the ordering site that a payment app's link back into the app stands for. */
export const paymentReturnPath = (link: string) => PAYMENT_RETURN.exec(link)?.[1]

export const isPaymentReturn = (link: string) => PAYMENT_RETURN.test(link)
