/** The consent manager's category id of each consent. */
export const CookieCategory = {
  StrictlyNecessary: '1',
  Analytic: '109',
  Performance: '2',
  Functional: '3',
  AdvertAndSocialMedia: '4',
} as const
