/*
 * Reports the steps of an order, from choosing its type, address, store and time to vouchers and
 * the start of checkout. `reportCheckout` builds the reports over senders it is handed, and
 * `useReportCheckout` hands it those of the current component. `sendTelemetry` pairs App Insights
 * with New Relic, and `sendStep` pairs Firebase with App Insights. Some reports wait for Firebase
 * before going on, while others start their senders side by side, and many end by tracking a
 * feature event. No state is kept between reports.
 */
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { getCurrentLanguage } from '#/services/language/translator'
import { swrveEvent } from '../senders/swrveEvent'
import type {
  EventProperties,
  SendAnalytics,
  SendAppInsights,
  SendNewRelic,
  SendSwrveGenericEvent,
} from '../senders/types'
import { useAnalytics } from '../senders/useAnalytics'
import { useAppInsights } from '../senders/useAppInsights'
import { useNewRelic } from '../senders/useNewRelic'

type StoreNo = number | string | null | undefined

type VoucherReport = {
  voucherCode?: string | null
  source?: string | null
  storeNo?: StoreNo
  orderId?: string | null
  description?: string | null
  value?: number | string | null
}

type AcceptedVoucher = VoucherReport & {
  /**
   * Goes to Swrve only; the Firebase parameters and the telemetry properties leave it out.
   */
  market?: string
}

type DeclinedVoucher = VoucherReport & {
  errorCode?: string | null
  errorMessage?: string | null
}

/**
 * Firebase's share of a voucher. It has the value but neither order nor store, which
 * `voucherProperties` carries instead.
 */
function voucherParams({ voucherCode, source, value }: VoucherReport) {
  return { voucher_code: voucherCode, voucher_source: source, voucher_value: value }
}

/**
 * The share of App Insights and New Relic, and of Swrve when a voucher is accepted. The keys
 * differ from Firebase's, so a new fact has to be added to both functions to reach all of them.
 */
function voucherProperties({ voucherCode, source, orderId, storeNo }: VoucherReport) {
  return { VoucherCode: voucherCode, Source: source, OrderId: orderId, StoreNo: storeNo }
}

export function reportCheckout(
  sendAppInsights: SendAppInsights,
  sendNewRelic: SendNewRelic,
  sendAnalytics: SendAnalytics,
  sendSwrveGenericEvent: SendSwrveGenericEvent,
) {
  // Starts both deliveries and returns at once, so a caller can't tell when they are done.
  function sendTelemetry(flow: string, properties: EventProperties) {
    void sendAppInsights(flow, properties)
    void sendNewRelic(flow, properties)
  }

  // With no properties, Firebase is passed `undefined` but App Insights an empty object. Neither
  // delivery waits for the other.
  function sendStep(event: string, flow: string, properties?: EventProperties) {
    void sendAnalytics(event, properties)
    void sendAppInsights(flow, properties ?? {})
  }

  return {
    reportOrderTypeSelection: async (label: string) => {
      // The feature event and App Insights wait for Firebase here, so the caller's promise settles
      // after Firebase but perhaps before App Insights.
      await sendAnalytics('order_type', { label })
      void sendAppInsights('Flow.OrderType.OrderTypeSelected', { label })
      trackFeatureEvent('order-type-selected')
    },

    reportDeliveryAddressSelected: () => {
      sendTelemetry('Flow.AddressSearch.DeliveryAddressSelected', {})
      trackFeatureEvent('delivery-address-selected')
    },

    reportAlternativeStoreSelected: (
      storeNo: StoreNo,
      countryCode: string,
      originalStoreNo: StoreNo,
      application: string | undefined,
    ) => {
      sendTelemetry('Flow.OrderTime.AlternativeStoreSelected', {
        StoreNo: storeNo,
        CountryCode: countryCode,
        OriginalStoreNumber: originalStoreNo,
        Application: application,
      })
      trackFeatureEvent('alternative-store-selected')
    },

    /** `time` is "ASAP" or the chosen order time. */
    reportOrderTime: async (storeNo: StoreNo, time: string, notes: readonly string[]) => {
      // The notes become one text with a line break between them, and an empty list gives an empty
      // text. Telemetry gets the exact time, unlike Firebase below.
      sendTelemetry('Flow.OrderTime.TimeSelected', { StoreNo: storeNo, Time: time, Note: notes.join('\n') })
      // Firebase learns only whether the order is for now. The match is exact: `ASAP` gives `now`,
      // and any other text, such as `18:30`, gives `later`.
      await sendAnalytics('order_action', { order_timing: time === 'ASAP' ? 'now' : 'later' })
      trackFeatureEvent('start-order')
    },

    reportEstimatedOrderTime: async (range?: string | null) => {
      // One object serves both senders, so Firebase and App Insights get the same keys here. The
      // status is sent as null, whatever the range.
      const estimate = { estimated_time_range: range, order_status: null }
      await sendAnalytics('estimated_order_time', estimate)
      void sendAppInsights('Flow.OrderTime.EstimatedOrderTime', estimate)
      trackFeatureEvent('estimated-order-time')
    },

    reportStoreSelected: (storeNo: StoreNo) => {
      sendTelemetry('Flow.StoreSearch.StoreSelected', { StoreNo: storeNo })
      trackFeatureEvent('store-selected')
    },

    reportStoreDiverted: (orderId: string | undefined, storeNo: StoreNo, divertedStoreNo: StoreNo) => {
      sendTelemetry('Flow.TimedOrder.StoreDiverted', {
        StoreNo: storeNo,
        OrderId: orderId,
        DivertedStoreNo: divertedStoreNo,
      })
      trackFeatureEvent('store-diverted')
    },

    reportVoucherRemoved: async (voucher: VoucherReport) => {
      await sendAnalytics('voucher_removed', voucherParams(voucher))
      sendTelemetry('Flow.Voucher.VoucherRemoved', voucherProperties(voucher))
      trackFeatureEvent('voucher-removed')
    },

    reportVoucherAccepted: async (voucher: AcceptedVoucher) => {
      // Read before the first await, so that Swrve gets the language in use when the voucher was
      // accepted, even if it changes while Firebase is sending.
      const language = getCurrentLanguage()
      await sendAnalytics('voucher_code_processed', {
        ...voucherParams(voucher),
        voucher_status: 'Accepted',
        voucher_description: voucher.description,
      })
      const properties = voucherProperties(voucher)
      sendTelemetry('Flow.Voucher.VoucherProcessed', properties)
      sendSwrveGenericEvent('voucher_added_to_basket', { ...properties, market: voucher.market, language })
      trackFeatureEvent('voucher-accepted')
    },

    reportVoucherDeclined: async (voucher: DeclinedVoucher) => {
      // A missing part is left blank but the colon stays: code `E7` without a message gives `E7:
      // `, and with both missing the reason is `: `.
      const reason = `${voucher.errorCode ?? ''}: ${voucher.errorMessage ?? ''}`
      // The event name is the same as for an accepted voucher, so `voucher_status` is what tells
      // the two apart in Firebase.
      await sendAnalytics('voucher_code_processed', {
        ...voucherParams(voucher),
        voucher_status: 'Not valid',
        voucher_declined_reason: reason,
        voucher_description: voucher.description,
      })
      // This flow is shared with accepted vouchers too, and here it is the `Declined Reason` key
      // that marks a refusal.
      sendTelemetry('Flow.Voucher.VoucherProcessed', {
        ...voucherProperties(voucher),
        'Declined Reason': reason,
      })
      trackFeatureEvent('voucher-declined')
    },

    reportRedirectToSwapset: (voucherCode: string) =>
      sendStep('auto_redirect_to_swapset', 'Flow.Voucher.AutoRedirectToSwapSet', { voucherCode }),

    reportAutoCompleteUsage: (status: 'address found' | 'address not found') => {
      // Firebase gets the event name a second time among the parameters; App Insights gets the
      // status alone.
      const event = 'autocomplete_address_search'
      void sendAnalytics(event, { event, status })
      void sendAppInsights('Flow.AddressSearch.GoogleAutocompleteAddressSearch', { status })
      // The status text itself is the name of the feature event, so rewording a status also
      // renames that event.
      trackFeatureEvent(status)
    },

    reportQuickCartOpened: () => {
      sendStep('quick_cart_opened', 'Flow.QuickCart.QuickCartOpened')
      trackFeatureEvent('open-quick-cart')
    },
    reportQuickCartClosed: () => sendStep('quick_cart_closed', 'Flow.QuickCart.QuickCartClosed'),

    reportQuickStartDeliverySelected: () =>
      sendStep('delivery_homepagequickstart', 'Flow.HomepageQuickStart.DeliverySelected'),
    reportQuickStartPickupSelected: () =>
      sendStep('pickup_homepagequickstart', 'Flow.HomepageQuickStart.PickupSelected'),
    reportQuickStartInitialized: () =>
      sendStep('initialised_homepagequickstart', 'Flow.HomepageQuickStart.Initialised'),

    // From here on the reports go to Firebase alone and hand its promise back to the caller.
    reportRememberMyDetails: () => sendAnalytics('select_remember_my_details'),
    reportBeginCheckout: ({ items, currency, value }: EventProperties) =>
      sendAnalytics('begin_checkout', { items, currency, value }),
    reportCancelCheckout: () => sendAnalytics('cancel_checkout'),
    reportLoginAttempt: () => sendAnalytics('login_attempt'),
    reportCheckoutDetailPrefilled: () => sendAnalytics('checkout_detail_prefilled'),
  }
}

export function useReportCheckout() {
  const { sendAppInsights } = useAppInsights()
  const { sendNewRelic } = useNewRelic()
  const { sendAnalytics } = useAnalytics()
  return reportCheckout(sendAppInsights, sendNewRelic, sendAnalytics, swrveEvent().sendSwrveGenericEvent)
}
