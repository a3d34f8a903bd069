/*
 * Checks the messages that web pages post and reshapes their fields for the app's reports. A
 * message first passes trackingMessage, which leaves the event's own fields untouched; the schema
 * for that event then checks them. Where page names contain spaces, a transform gives them the
 * names that the reports take. A missing required field makes the parse throw, while an odd
 * optional one becomes undefined.
 */
import * as v from 'valibot'

// Only what a report cannot do without is required: a page's odd field should not cost the whole event.
const textOrNumber = v.union([v.string(), v.number()])
/**
 * A number is accepted and turned into text, 7 into '7'; a missing field fails.
 */
const requiredText = v.pipe(textOrNumber, v.toString())
const text = v.fallback(v.optional(requiredText), undefined)
/**
 * '9.5' becomes 9.5, while 'abc' and 'Infinity' fail.
 */
const numeric = v.pipe(textOrNumber, v.toNumber(), v.finite())

/**
 * The data object is loose so that the event's other fields survive this first parse; a strict one
 * would drop or refuse them.
 */
export const trackingMessage = v.object({
  type: v.literal('tracking'),
  data: v.looseObject({ event: v.fallback(v.string(), '') }),
})

const purchasedItem = v.looseObject({
  id: requiredText,
  price: textOrNumber,
  quantity: numeric,
  name: text,
  currency: text,
  category: text,
  variant: text,
  coupon: text,
})

/**
 * Payment must be present, though it may be empty; an order without it is refused as a whole.
 */
export const purchaseFields = v.pipe(
  v.object({
    Order: v.object({
      Products: v.array(purchasedItem),
      Id: text,
      Affiliation: textOrNumber,
      Revenue: numeric,
      Currency: v.fallback(v.string(), ''),
      Coupon: text,
    }),
    Payment: v.object({
      'Store Name': text,
      'Service Method': text,
      'Payment Provider': text,
      'Payment Method': text,
    }),
  }),
  v.transform(({ Order, Payment }) => ({
    items: Order.Products,
    orderId: Order.Id,
    storeId: Order.Affiliation,
    value: Order.Revenue,
    currency: Order.Currency,
    coupon: Order.Coupon,
    storeName: Payment['Store Name'],
    serviceMethod: Payment['Service Method'],
    paymentProvider: Payment['Payment Provider'],
    paymentMethod: Payment['Payment Method'],
  })),
)

export const pageViewFields = v.object({ 'Full Page Url': v.string() })

export const interactionFields = v.object({ Label: text, Value: v.optional(v.unknown()) })

export const validationFields = v.pipe(
  v.object({ 'Validation Message Code': requiredText, 'Validation Message': text }),
  v.transform((fields) => ({
    category: 'error',
    label: fields['Validation Message Code'],
    validationMessage: fields['Validation Message'],
    code: fields['Validation Message Code'],
  })),
)

export const paymentMethodFields = v.pipe(
  v.object({
    'Store Id': textOrNumber,
    'Store Name': text,
    'Service Method': text,
    'Payment Method': text,
    'Payment Provider': text,
  }),
  v.transform((fields) => ({
    storeId: fields['Store Id'],
    storeName: fields['Store Name'],
    serviceMethod: fields['Service Method'],
    paymentMethod: fields['Payment Method'],
    paymentProvider: fields['Payment Provider'],
    paymentType: fields['Payment Method'],
  })),
)

/**
 * Items that are not a list become undefined; the entries of a list are not checked.
 */
export const cartFields = v.object({
  event_source: text,
  items: v.fallback(v.optional(v.array(v.unknown())), undefined),
})

/**
 * Acceptance needs the exact text 'Accepted'; any other status, or none, counts as declined.
 */
export const voucherFields = v.pipe(
  v.object({
    'Voucher Code': text,
    'Voucher Code Source': text,
    'Voucher Description': text,
    'Voucher Value': v.fallback(v.optional(textOrNumber), undefined),
    'Voucher Processing Status': text,
    'Voucher Declined Reason': text,
  }),
  v.transform((fields) => ({
    voucherCode: fields['Voucher Code'],
    source: fields['Voucher Code Source'],
    description: fields['Voucher Description'],
    value: fields['Voucher Value'],
    isAccepted: fields['Voucher Processing Status'] === 'Accepted',
    declinedReason: fields['Voucher Declined Reason'],
  })),
)
