/*
 * Reads the sign-up fields of a tracking message one at a time, so that a value of the wrong type
 * becomes undefined instead of making the whole message fail.
 */
import * as v from 'valibot'

const text = v.fallback(v.optional(v.string()), undefined)
const choice = v.fallback(v.optional(v.union([v.boolean(), v.string()])), undefined)

/**
 * Keys not named here are dropped. A numeric 'User Id' such as 42 becomes the string '42'.
 */
const pageFields = v.object({
  create_account_loyalty_optin: choice,
  loyalty_checked: choice,
  signup_method: text,
  login_method: text,
  'User Id': v.fallback(v.optional(v.union([v.string(), v.pipe(v.number(), v.toString())])), undefined),
})

export type AuthenticationReportData = {
  create_account_loyalty_optin?: boolean | string
  loyalty_checked?: boolean | string
  signup_method?: string
  login_method?: string
  app_user_id?: string
}

/** Picks the sign-up data out of a page's tracking message. */
export function mapQuickAuthenticationReportData(fields: Record<string, unknown>): AuthenticationReportData {
  const { 'User Id': app_user_id, ...data } = v.parse(pageFields, fields)
  return { ...data, app_user_id }
}
