import { z } from 'zod'

const text = z.string().optional().catch(undefined)
const choice = z.union([z.boolean(), z.string()]).optional().catch(undefined)

const pageFields = z.object({
  create_account_loyalty_optin: choice,
  loyalty_checked: choice,
  signup_method: text,
  login_method: text,
  'User Id': z
    .union([z.string(), z.number().transform(String)])
    .optional()
    .catch(undefined),
})

export interface AuthenticationReportData {
  create_account_loyalty_optin?: boolean | string
  loyalty_checked?: boolean | string
  signup_method?: string
  login_method?: string
  app_user_id?: string
}

/** Picks the sign-up data out of a page's tracking message. */
export function mapQuickAuthenticationReportData(fields: Record<string, unknown>): AuthenticationReportData {
  const { 'User Id': app_user_id, ...data } = pageFields.parse(fields)
  return { ...data, app_user_id }
}
