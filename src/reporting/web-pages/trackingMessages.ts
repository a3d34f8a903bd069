import { z } from 'zod'

// Only what a report cannot do without is required: a page's odd field should not cost the whole event.
const text = z
  .union([z.string(), z.number().transform(String)])
  .optional()
  .catch(undefined)
const textOrNumber = z.union([z.string(), z.number()])
const requiredText = textOrNumber.transform(String)
const numeric = textOrNumber.pipe(z.coerce.number())

export const trackingMessage = z.object({
  type: z.literal('tracking'),
  data: z.looseObject({ event: z.string().catch('') }),
})

const purchasedItem = z.looseObject({
  id: requiredText,
  price: textOrNumber,
  quantity: numeric,
  name: text,
  currency: text,
  category: text,
  variant: text,
  coupon: text,
})

export const purchaseFields = z
  .object({
    Order: z.object({
      Products: z.array(purchasedItem),
      Id: text,
      Affiliation: textOrNumber,
      Revenue: numeric,
      Currency: z.string().catch(''),
      Coupon: text,
    }),
    Payment: z.object({
      'Store Name': text,
      'Service Method': text,
      'Payment Provider': text,
      'Payment Method': text,
    }),
  })
  .transform(({ Order, Payment }) => ({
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
  }))

export const pageViewFields = z
  .object({ 'Full Page Url': z.string() })
  .transform((fields) => fields['Full Page Url'])

export const interactionFields = z.object({ Label: text, Value: z.unknown().optional() })

export const validationFields = z
  .object({ 'Validation Message Code': requiredText, 'Validation Message': text })
  .transform((fields) => ({
    category: 'error',
    label: fields['Validation Message Code'],
    validationMessage: fields['Validation Message'],
    code: fields['Validation Message Code'],
  }))

export const paymentMethodFields = z
  .object({
    'Store Id': textOrNumber,
    'Store Name': text,
    'Service Method': text,
    'Payment Method': text,
    'Payment Provider': text,
  })
  .transform((fields) => ({
    storeId: fields['Store Id'],
    storeName: fields['Store Name'],
    serviceMethod: fields['Service Method'],
    paymentMethod: fields['Payment Method'],
    paymentProvider: fields['Payment Provider'],
    paymentType: fields['Payment Method'],
  }))

export const cartFields = z.object({
  event_source: text,
  items: z.array(z.unknown()).optional().catch(undefined),
})

export const voucherFields = z
  .object({
    'Voucher Code': text,
    'Voucher Code Source': text,
    'Voucher Description': text,
    'Voucher Value': textOrNumber.optional().catch(undefined),
    'Voucher Processing Status': text,
    'Voucher Declined Reason': text,
  })
  .transform((fields) => ({
    voucherCode: fields['Voucher Code'],
    source: fields['Voucher Code Source'],
    description: fields['Voucher Description'],
    value: fields['Voucher Value'],
    isAccepted: fields['Voucher Processing Status'] === 'Accepted',
    declinedReason: fields['Voucher Declined Reason'],
  }))
