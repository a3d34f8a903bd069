/*
 * Reports what happens to loyalty rewards and their vouchers, to Firebase, App Insights and New
 * Relic. Small builders first state the facts twice, once under each naming scheme, as a pair of
 * `params` and `properties`. `send` then takes the pair apart, giving Firebase the first half and
 * the other two the second.
 */
import { reportableVariables } from '#/services/errors/reportableVariables'
import type { EventProperties, SendAnalytics, SendAppInsights, SendNewRelic } from '../senders/types'
import { useAnalytics } from '../senders/useAnalytics'
import { useAppInsights } from '../senders/useAppInsights'
import { useNewRelic } from '../senders/useNewRelic'

type RewardOrigin = {
  isFromMyRewardWebview?: boolean
}

type RewardReport = RewardOrigin & {
  numOfAvailablePizzas: number
}

/** The same facts under Firebase's keys (`params`) and under those of App Insights and New Relic. */
type Fields = {
  /**
   * Left out when Firebase needs nothing beyond the event name, as for a removed voucher.
   */
  params?: EventProperties
  properties: EventProperties
}

function originFields({ isFromMyRewardWebview }: RewardOrigin) {
  // An absent flag counts as false, so a report that doesn't say where it came from is sent as `My
  // Order`.
  const origin = isFromMyRewardWebview ? 'My Reward Webview' : 'My Order'
  return {
    params: { redeem_loyalty_reward_from: origin },
    properties: { 'Redeem Loyalty Reward From': origin },
  }
}

/**
 * Adds the number of available pizzas to both halves of the origin: 3 pizzas from the webview give
 * a count of 3 and `My Reward Webview` in each.
 */
function rewardFields(reward: RewardReport) {
  const { params, properties } = originFields(reward)
  return {
    params: { num_of_available_pizzas: reward.numOfAvailablePizzas, ...params },
    properties: { NumOfAvailablePizzas: reward.numOfAvailablePizzas, ...properties },
  }
}

export function reportLoyalty(
  sendAppInsights: SendAppInsights,
  sendNewRelic: SendNewRelic,
  sendAnalytics: SendAnalytics,
) {
  async function send(event: string, flow: string, { params, properties }: Fields) {
    // Firebase is awaited first; the other two are then started together and not awaited.
    await sendAnalytics(event, params)
    void sendAppInsights(flow, properties)
    void sendNewRelic(flow, properties)
  }

  return {
    reportLoyaltyVoucherUsage: (reward: RewardReport) =>
      send('loyalty_voucher_redeem', 'Flow.Loyalty.VoucherRedeem', rewardFields(reward)),

    reportLoyaltyVoucherAccepted: (reward: RewardReport) =>
      send('loyalty_voucher_accepted', 'Flow.Loyalty.VoucherAccepted', rewardFields(reward)),

    reportLoyaltyVoucherDeclined: (reward: RewardReport & { errorMessage: string }) => {
      // Extends the common reward fields with the reason, which has to be added to each half under
      // that half's own key.
      const { params, properties } = rewardFields(reward)
      return send('loyalty_voucher_declined', 'Flow.Loyalty.VoucherDeclined', {
        params: { ...params, voucher_declined_reason: reward.errorMessage },
        properties: { ...properties, 'Declined Reason': reward.errorMessage },
      })
    },

    reportLoyaltyVoucherRemoved: () =>
      send('loyalty_voucher_removed', 'Flow.Loyalty.VoucherRemoved', { properties: {} }),

    reportLoyaltyRedeemRequest: (request: RewardOrigin & { variables: unknown }) => {
      const { params, properties } = originFields(request)
      // Passed through `reportableVariables` once, before either half is built, so both carry the
      // same result and not the request's variables as they came.
      const variables = reportableVariables(request.variables)
      return send('loyalty_redeem_request', 'Flow.Loyalty.RedeemRequest', {
        params: { variables, ...params },
        properties: { variables, ...properties },
      })
    },
  }
}

export function useReportLoyalty() {
  const { sendAppInsights } = useAppInsights()
  const { sendNewRelic } = useNewRelic()
  const { sendAnalytics } = useAnalytics()
  return reportLoyalty(sendAppInsights, sendNewRelic, sendAnalytics)
}
