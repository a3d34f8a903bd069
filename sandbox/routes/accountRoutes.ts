import * as v from 'valibot'
import { deleteAccount, grantToken, register, registration, signIn, siteCustomer } from '../chain/accounts'
import { siteCookieFor } from '../chain/siteCookie'
import type { Customer } from '../data/customers'
import { ORIGINS } from '../origins'
import { accountPages } from '../site/account/accountPages'
import { signInPage } from '../site/account/signInPage'
import type { SandboxState } from '../state'
import { json, type Route, type RouteRequest } from './route'

/** Every stand-in sign-in kit vouches for her. */
const SOCIAL_CUSTOMER = 'mia@example.com'

const socialLogin = v.object({ provider: v.string(), providerToken: v.pipe(v.string(), v.nonEmpty()) })
const profileChanges = v.object({
  ...v.omit(registration, ['joinsRewards']).entries,
  termsAndConditionsAccepted: v.optional(v.boolean()),
})

const endpoint = (
  name: string,
  answer: (body: unknown, state: SandboxState, headers: RouteRequest['headers']) => Response,
): Route => ({
  origin: ORIGINS.site,
  method: 'POST',
  path: `/api/${name}`,
  handle: ({ body, headers }, state) => answer(JSON.parse(body), state, headers),
})

const loginEndpoint = (
  name: string,
  identify: (body: unknown, state: SandboxState) => ReturnType<typeof signIn>,
) =>
  endpoint(name, (body, state) => {
    const { customer, problem } = identify(body, state)
    if (!customer) return json({ problem })
    const answer = json({ customerId: customer.id, idToken: grantToken(state, customer.id) })
    answer.headers.set('set-cookie', siteCookieFor(customer.id))
    return answer
  })

const accountEndpoint = (
  name: string,
  act?: (customer: Customer, body: unknown, state: SandboxState) => unknown,
) =>
  endpoint(name, (body, state, headers) => {
    const { token } = v.parse(v.object({ token: v.optional(v.string()) }), body)
    const customer = siteCustomer(state, headers, token)
    if (customer) act?.(customer, body, state)
    return json({ customer })
  })

export const accountRoutes: Route[] = [
  { origin: ORIGINS.site, path: '/nativeAppLogin/', handle: () => signInPage('login') },
  { origin: ORIGINS.site, path: '/nativeAppCreateAccount/', handle: () => signInPage('register') },
  ...accountPages.map(({ path, draw }) => ({ origin: ORIGINS.site, path, handle: draw })),

  loginEndpoint('login', (body, state) =>
    signIn(state, v.parse(v.object({ email: v.string() }), body).email),
  ),
  loginEndpoint('register', (body, state) => register(state, v.parse(registration, body))),
  loginEndpoint('social-login', (body, state) => {
    v.parse(socialLogin, body)
    return signIn(state, SOCIAL_CUSTOMER)
  }),

  accountEndpoint('account'),
  accountEndpoint('account/update', (customer, body) =>
    Object.assign(customer, v.parse(profileChanges, body)),
  ),
  accountEndpoint('account/delete', ({ id }, _body, state) => deleteAccount(state, id)),
]
