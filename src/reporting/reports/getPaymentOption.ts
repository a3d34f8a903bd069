/**
 * Translates a payment method and card type into the option name used in analytics; a card or
 * method not listed gives an empty string.
 */
const CARD_OPTIONS = new Map([
  ['AmericanExpress', 'CC AMEX'],
  ['Mastercard', 'CC Mastercard'],
  ['Visa', 'CC Visa'],
])

const CARDLESS_METHODS = ['Cash', 'PayPal', 'MobileEftpos']

/** The `checkout_option` of the checkout-step events. */
export function getPaymentOption(paymentMethod = '', cardType = ''): string {
  if (paymentMethod === 'CreditCard') return CARD_OPTIONS.get(cardType) ?? ''
  return CARDLESS_METHODS.includes(paymentMethod) ? paymentMethod : ''
}
