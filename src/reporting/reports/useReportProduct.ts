/*
 * Reports the life of products in an order: shown, clicked, added or removed, taken through the
 * checkout steps and bought, along with offers and upsells. `reportProduct` builds the reports
 * over the senders it is handed, and `useReportProduct` supplies them. Basket lines are turned
 * into items by `toProducts` and a purchase into a record by `toPurchaseRecord` before they are
 * sent. Most reports share `sendInTurn` or `sendAtOnce`, while the basket and purchase reports
 * also reach further senders in an order of their own.
 */
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { swrveEvent } from '../senders/swrveEvent'
import type {
  EventProperties,
  SendAnalytics,
  SendAppInsights,
  SendNewRelic,
  SendPurchaseEvent,
  SendSwrveGenericEvent,
  SendSwrvePurchaseEvent,
  SendTaguchiEvent,
} from '../senders/types'
import { useAnalytics } from '../senders/useAnalytics'
import { useAppInsights } from '../senders/useAppInsights'
import { useFacebook } from '../senders/useFacebook'
import { useNewRelic } from '../senders/useNewRelic'
import { useTaguchi } from '../senders/useTaguchi'
import { getPaymentOption } from './getPaymentOption'
import { type ReportedLine, toProducts } from './toProducts'
import { type Purchase, toPurchaseRecord } from './toPurchaseRecord'

export const EventSourceType = {
  InlineUpsell: 'inline_upsell',
  MenuItem: 'menu_item',
  ProductCard: 'product_card',
  ReplaceInCart: 'replace_in_cart',
  HardUpsell: 'hard_upsell',
} as const

/**
 * These numbers are sent as `checkout_step`, so changing one changes what is reported for that
 * step.
 */
const CheckoutStep = { CustomerDetails: 1, PaymentMethod: 2, PaymentForm: 3, Processing: 4 } as const

type Lines = readonly ReportedLine[]
type Optional = string | null | undefined

type PaymentMethodReport = {
  storeId: number | string
  storeName?: Optional
  serviceMethod?: Optional
  paymentProvider?: Optional
  paymentType?: Optional
  paymentMethod?: Optional
}

export function reportProduct(
  sendAppInsights: SendAppInsights,
  sendNewRelic: SendNewRelic,
  sendAnalytics: SendAnalytics,
  sendPurchaseEvent: SendPurchaseEvent,
  sendTaguchiEvent: SendTaguchiEvent,
  sendSwrveGenericEvent: SendSwrveGenericEvent,
  sendSwrvePurchaseEvent: SendSwrvePurchaseEvent,
) {
  // App Insights starts only once Firebase is done, and isn't awaited. Both get the same
  // properties.
  async function sendInTurn(event: string, flow: string, properties: EventProperties) {
    await sendAnalytics(event, properties)
    void sendAppInsights(flow, properties)
  }

  // Starts both deliveries without waiting and returns nothing to await, so it suits callers that
  // don't care when the report is out.
  function sendAtOnce(event: string, flow: string, properties?: EventProperties) {
    void sendAnalytics(event, properties)
    void sendAppInsights(flow, properties ?? {})
  }

  // Makes a report from an event and a flow. The names are fixed when the reports are built, and
  // the lines are converted at each report.
  const listReport = (event: string, flow: string) => (lines: Lines, listName?: string) =>
    sendInTurn(event, flow, { items: toProducts(lines), item_list: listName })

  // Makes the report of one checkout step. Without names of its own a step is sent as
  // `checkout_progress`, told apart by its number; customer details, step 1, goes out as
  // `begin_checkout` instead.
  const stepReport =
    (step: number, event = 'checkout_progress', flow = 'Flow.Checkout.CheckoutProgress') =>
    (lines: Lines, paymentMethod?: string, cardType?: string) =>
      sendInTurn(event, flow, {
        items: toProducts(lines),
        checkout_step: step,
        checkout_option: getPaymentOption(paymentMethod, cardType),
      })

  return {
    /** `readyItems`, when given, is sent in place of the lines. */
    reportProductAddToCart: async (
      lines: Lines,
      eventSource: Optional,
      orderId?: Optional,
      coupon?: Optional,
      swapType?: Optional,
      readyItems?: unknown[] | null,
    ) => {
      // Only null or undefined falls back to the lines; an empty list of ready items is sent as it
      // is. With ready items, `coupon` and `swapType` have no effect.
      const items = readyItems ?? toProducts(lines, coupon, swapType)
      // For the senders other than Firebase, which gets the items under a lower-case key, and the
      // event source in place of the order id.
      const properties = { Items: items, OrderId: orderId }
      trackFeatureEvent('add-to-cart')
      await sendAnalytics('add_to_cart', { items, event_source: eventSource })
      // Awaited, unlike in `sendInTurn`, so New Relic, Taguchi and Swrve hear of the product only
      // after Firebase and App Insights are done.
      await sendAppInsights('Flow.Basket.ProductAddedToBasket', properties)
      void sendNewRelic('Flow.Basket.ProductAddedToBasket', properties)
      sendTaguchiEvent('add_to_basket', properties)
      sendSwrveGenericEvent('product_added_to_basket', properties)
    },

    reportProductRemoveFromCart: async (
      lines: Lines,
      orderId?: Optional,
      coupon?: Optional,
      swapType?: Optional,
      readyItems?: unknown[] | null,
    ) => {
      // Follows the same rule as adding: ready items win over the lines, even when the list is
      // empty.
      const items = readyItems ?? toProducts(lines, coupon, swapType)
      const properties = { Items: items, OrderId: orderId }
      trackFeatureEvent('remove-from-cart')
      await sendAnalytics('remove_from_cart', { items })
      await sendAppInsights('Flow.Basket.ProductRemovedFromBasket', properties)
      // Removal ends here; Taguchi and Swrve are told only of products added.
      void sendNewRelic('Flow.Basket.ProductRemovedFromBasket', properties)
    },

    reportProductClick: listReport('select_content', 'Flow.Product.SelectContent'),
    reportProductImpression: listReport('view_search_results', 'Flow.Product.ViewSearchResults'),
    reportProductView: listReport('view_item', 'Flow.Product.ViewItem'),

    reportCheckoutCustomerDetails: stepReport(
      CheckoutStep.CustomerDetails,
      'begin_checkout',
      'Flow.Checkout.BeginCheckout',
    ),
    reportCheckoutPaymentMethod: stepReport(CheckoutStep.PaymentMethod),
    reportCheckoutPaymentForm: stepReport(CheckoutStep.PaymentForm),
    reportCheckoutProcessing: stepReport(CheckoutStep.Processing),

    // The provider is sent twice, as `label` and as `payment_provider`, and the store id is turned
    // into text, so 98 goes out as `98`.
    reportPaymentMethod: (payment: PaymentMethodReport) =>
      sendInTurn('add_payment_info', 'Flow.Checkout.AddPaymentInfo', {
        label: payment.paymentProvider,
        payment_type: payment.paymentType,
        store_name: payment.storeName,
        store_id: String(payment.storeId),
        service_method: payment.serviceMethod,
        payment_provider: payment.paymentProvider,
        payment_method: payment.paymentMethod,
      }),

    reportPaymentError: (category: unknown, label: unknown, code: unknown) =>
      sendInTurn('payment_error', 'Flow.Checkout.PaymentError', { category, label, code }),

    reportPurchase: async (purchase: Purchase) => {
      const { value, currency, items } = purchase
      // The record is for Firebase, App Insights and Taguchi. Facebook and Swrve get the
      // purchase's own items, without the renamed keys.
      const record = toPurchaseRecord(purchase)
      // The senders below wait until Firebase is done, though App Insights may still be sending by
      // then.
      await sendInTurn('purchase', 'Flow.Checkout.Purchase', record)
      sendTaguchiEvent('purchase', record)
      sendPurchaseEvent({ value, currency, content_type: 'product', items })
      trackFeatureEvent('purchase')
      trackFeatureEvent('revenue', value)
      // Counts the entries of `items` and not their quantities: two entries, one of them with
      // quantity 3, give 2. The revenue above is the unrounded value.
      trackFeatureEvent('number-of-items-purchase', items.length)
      sendSwrvePurchaseEvent(items, currency)
    },

    reportOfferImpression: (id: Optional, name: Optional, url: Optional, position: string) =>
      sendAtOnce('offer_impression', 'Flow.Offer.OfferImpression', { id, name, url, position }),

    reportPremiumUpSellShow: () =>
      sendAtOnce('premium_upsell_enabled', 'Flow.PremiumUpsell.PremiumUpsellEnabled'),
    reportPremiumUpSellAdded: () =>
      sendAtOnce('premium_upsell_added', 'Flow.PremiumUpsell.PremiumUpsellAdded'),
    reportPremiumUpSellRemoved: () =>
      sendAtOnce('premium_upsell_removed', 'Flow.PremiumUpsell.PremiumUpsellRemoved'),

    reportSideAdded: (productCode: string) =>
      sendAtOnce('side_added_to_basket', 'Flow.InlineUpsell.SideAddedToBasket', { productCode }),
    // The caller chooses the whole event name, and only Firebase gets it, without parameters.
    reportSideAddedfromCombo: (eventName: string) => {
      void sendAnalytics(eventName)
    },
    reportAddMoreItemsClick: () => sendAtOnce('click_add_more_items', 'Flow.Basket.ClickAddMoreItems'),
  }
}

export function useReportProduct() {
  const { sendAppInsights } = useAppInsights()
  const { sendNewRelic } = useNewRelic()
  const { sendAnalytics } = useAnalytics()
  const { sendPurchaseEvent } = useFacebook()
  const { sendTaguchiEvent } = useTaguchi()
  const { sendSwrveGenericEvent, sendSwrvePurchaseEvent } = swrveEvent()
  return reportProduct(
    sendAppInsights,
    sendNewRelic,
    sendAnalytics,
    sendPurchaseEvent,
    sendTaguchiEvent,
    sendSwrveGenericEvent,
    sendSwrvePurchaseEvent,
  )
}
