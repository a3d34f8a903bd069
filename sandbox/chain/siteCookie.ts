/** Names the last customer to log in on the ordering site, for long after the app's session has ended. */
export const SITE_COOKIE = 'siteCustomer'

export const siteCookieFor = (customerId: string) => `${SITE_COOKIE}=${customerId}; Path=/; Max-Age=31536000`

export function cookieCustomerId({ cookie = '' }: Record<string, string>): string | undefined {
  const entry = cookie.split('; ').find((text) => text.startsWith(`${SITE_COOKIE}=`))
  return entry?.slice(SITE_COOKIE.length + 1)
}
