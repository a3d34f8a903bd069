/*
 * Builds the reporters for a customer's start on the menu with their last order. Three of them go
 * through one helper that adds the order's id and a limited set of its details, while the fourth
 * sends only an action to analytics. They read the order from the state at render, so a reporter
 * describes the order as it was when it was made.
 */
import pick from 'lodash/pick'
import type { SendAnalytics, SendAppInsights } from '#/reporting/senders/types'
import { useAnalytics } from '#/reporting/senders/useAnalytics'
import { useAppInsights } from '#/reporting/senders/useAppInsights'
import { useAppSelector } from '#/state/hooks'
import type { RootState } from '#/state/rootReducer'

/** Named one by one, since the order in progress may also hold the customer's address, e-mail and phone number. */
const REPORTED_DETAILS = [
  'orderId',
  'advanceOrderId',
  'advanceOrderStartedAt',
  'advanceOrderCompletedAt',
  'advanceOrderLocalHistory',
  'shownOfferIds',
  'basketHeaderData',
  'paymentMethod',
] as const

function reportStartOnMenu(
  sendAppInsights: SendAppInsights,
  sendAnalytics: SendAnalytics,
  orderDetails: RootState['currentOrderDetailsReducer'],
) {
  // The extra properties are spread last, so one with the same name would replace the order's own.
  function send(outcome: string, properties: Record<string, string | undefined>) {
    void sendAppInsights(`Flow.StartUserJourneyOnMenu.${outcome}`, {
      'Order ID': orderDetails.orderId,
      OrderDetails: JSON.stringify(pick(orderDetails, REPORTED_DETAILS)),
      ...properties,
    })
  }

  return {
    reportStartJourneyOnMenuSuccessful: (serviceMethod: string) =>
      send('Followed', { ServiceMethod: serviceMethod }),
    reportStartJourneyOnMenuUnsuccessful: (reason: string) => send('Ignored', { FailedReason: reason }),
    // The service method is undefined when the order has no basket header yet.
    reportStartJourneyOnMenuOrderDetailsChanged: () =>
      send('OrderDetailsChanged', { ServiceMethod: orderDetails.basketHeaderData?.serviceMethod }),
    reportReturningCustomerOrderDetails: (action: string) =>
      sendAnalytics('returning_customer_order_details', { action }),
  }
}

export function useReportStartOnMenu() {
  const { sendAppInsights } = useAppInsights()
  const { sendAnalytics } = useAnalytics()
  const orderDetails = useAppSelector((state) => state.currentOrderDetailsReducer)
  return reportStartOnMenu(sendAppInsights, sendAnalytics, orderDetails)
}
