/*
 * Reports account creation, login and forgotten passwords to Firebase and App Insights, behind a
 * feature flag. The shared `send` does both deliveries. The two success reports do more: they set
 * user properties first, wait for `send`, and then tell Swrve, with Taguchi told of new accounts
 * only. The plain information message skips the flag and Firebase.
 */
import { useFeatureBool } from '#/services/flags/useFeature'
import { analytics } from '../senders/analytics'
import { swrveEvent } from '../senders/swrveEvent'
import type { EventProperties } from '../senders/types'
import { useAppInsights } from '../senders/useAppInsights'
import { useTaguchi } from '../senders/useTaguchi'
import type { AuthenticationReportData as ReportData } from './mapQuickAuthenticationReportData'

const signup_platform = 'App'
const login_platform = 'App'

// Account events say nothing of the order in progress, so they go without the common parameters.
const { sendAnalytics, setUserProperties } = analytics()
const { sendSwrveGenericEvent } = swrveEvent()

export function useReportAuthentication() {
  const isEnabled = useFeatureBool('UniversalAuthentication')
  const { sendAppInsights } = useAppInsights()
  const { sendTaguchiEvent } = useTaguchi()

  // Waits for Firebase, then starts App Insights without waiting, so the promise can settle while
  // that second delivery is still under way. With the flag off it resolves without sending.
  async function send(event: string, flow: string, record: EventProperties) {
    if (!isEnabled) return
    await sendAnalytics(event, record)
    void sendAppInsights(flow, record)
  }

  return {
    reportCreateAccountAttempt: ({ signup_method, loyalty_checked }: ReportData, signup_location?: string) =>
      send('quick_signup_account_creation_attempt', 'Flow.Account.Login.QuickSignupAccountCreationAttempt', {
        signup_method,
        loyalty_checked,
        signup_location,
        signup_platform,
      }),

    reportCreateAccountSuccess: async (data: ReportData, signup_location?: string) => {
      // Checked here as well as in `send`, because the user properties, Swrve and Taguchi calls
      // don't pass through `send` and would go out with the flag off.
      if (!isEnabled) return
      const { signup_method, app_user_id, create_account_loyalty_optin } = data
      // Awaited before the event, so that it is logged with the new properties in place. The
      // opt-in becomes text since a user property holds a string or null; the record below keeps
      // it as it came.
      await setUserProperties({
        signup_method,
        app_user_id,
        create_account_loyalty_optin: create_account_loyalty_optin?.toString(),
        signup_platform,
      })
      const record = {
        signup_method,
        app_user_id,
        create_account_loyalty_optin,
        signup_location,
        signup_platform,
      }
      await send(
        'quick_signup_account_creation_success',
        'Flow.Account.Login.QuickSignupAccountCreationSuccess',
        record,
      )
      sendSwrveGenericEvent('account_created', record)
      sendTaguchiEvent('account_signup', record)
    },

    reportCreateAccountFail: (
      { signup_method }: ReportData,
      error_message: unknown,
      signup_location?: string,
    ) =>
      send('quick_signup_account_creation_failed', 'Flow.Account.Login.QuickSignupAccountCreationFailed', {
        signup_method,
        error_message,
        signup_location,
        signup_platform,
      }),

    reportForgotPassword: ({ login_method }: ReportData, login_location?: string) =>
      send('quick_signup_account_forgot_password', 'Flow.Account.Login.QuickSignupAccountForgotPassword', {
        login_method,
        login_location,
        login_platform,
      }),

    reportAccountLoginSuccess: async ({ login_method, app_user_id }: ReportData, login_location?: string) => {
      if (!isEnabled) return
      await setUserProperties({ login_method, app_user_id, login_platform })
      const record = { login_method, app_user_id, login_location, login_platform }
      await send(
        'quick_signup_account_login_success',
        'Flow.Account.Login.QuickSignupAccountLoginSuccess',
        record,
      )
      // The method, in lower case, becomes part of the event name: `Google` gives
      // `user_login_google`, and an absent or empty method gives `user_login_email`.
      const loginEvent = `user_login_${login_method ? login_method.toLowerCase() : 'email'}`
      // The override must follow the spread: Swrve gets the whole event name as `login_method`,
      // where Firebase and App Insights got the bare method.
      sendSwrveGenericEvent(loginEvent, { ...record, login_method: loginEvent })
    },

    reportAuthenticationInfo: (message: string) => {
      void sendAppInsights('Flow.Account.AuthenticationInfo', { message })
    },
  }
}
