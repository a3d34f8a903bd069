/*
 * Stands in for what lies beyond the ordering site: a bank, a card code prompt, legal texts and
 * hostile pages. The bank's and the code page's answers both end in answerSite, which records the
 * outcome in state.payments and then redirects to the site's processing page. The address carries
 * nothing but the basket's id, so the outcome itself travels through the shared state.
 */
import { LOOK_ALIKE_ORIGIN, ORIGINS } from '../origins'
import { findSale } from '../site/checkout/findSale'
import { bankPage } from '../site/outside/bankPage'
import { codePage, RIGHT_CODE } from '../site/outside/codePage'
import { hostilePage } from '../site/outside/hostilePage'
import { legalPage } from '../site/outside/legalPage'
import { plainHostilePage } from '../site/outside/plainHostilePage'
import type { SandboxState } from '../state'
import { json, notFound, type Route } from './route'

/** The bank's answer. A bank knows nothing of the bridge fragment; the app has to put it back. */
function answerSite(state: SandboxState, url: URL, method: string, isApproved: boolean): Response {
  const basketId = url.searchParams.get('basketId') ?? ''
  // This comes before the redirect because the processing page reads the payment back by basket
  // id. A second answer for the same basket replaces the first, so an approval after a refusal
  // counts.
  state.payments.set(basketId, { method, isApproved })
  const location = `${ORIGINS.site}/nativeAppCheckout/processing?${new URLSearchParams({ basketId })}`
  return new Response(null, { status: 302, headers: { location } })
}

export const outsideRoutes: Route[] = [
  {
    origin: ORIGINS.outside,
    path: '/bank',
    handle({ url }, state) {
      // An unknown basket, or one whose store or market can't be found, gives no sale and ends in
      // a 404.
      const sale = findSale(state, state.baskets.get(url.searchParams.get('basketId') ?? ''))
      return sale ? bankPage(sale) : notFound()
    },
  },
  {
    origin: ORIGINS.outside,
    path: /^\/bank\/(approve|decline)$/,
    // The pattern lets just two words through, so whatever isn't "approve" here is "decline".
    handle: ({ url, params: [answer] }, state) => answerSite(state, url, 'Bank', answer === 'approve'),
  },
  { origin: ORIGINS.outside, path: '/code', handle: () => codePage() },
  {
    origin: ORIGINS.outside,
    method: 'POST',
    path: '/code',
    handle({ url, body }, state) {
      const answer = new URLSearchParams(body)
      // Cancelling is checked first, so it counts as a refusal whatever code was typed. A wrong
      // code records nothing and draws the form again, which leaves the customer free to retry.
      if (answer.has('cancel')) return answerSite(state, url, 'Card', false)
      return answer.get('code') === RIGHT_CODE
        ? answerSite(state, url, 'Card', true)
        : codePage({ wasWrong: true })
    },
  },
  { origin: ORIGINS.outside, path: /^\/legal\/([\w-]+)$/, handle: legalPage },
  { origin: ORIGINS.outside, path: '/hostile', handle: hostilePage },
  { origin: ORIGINS.outside, path: '/hostile/plain', handle: plainHostilePage },
  { origin: ORIGINS.outside, method: 'POST', path: '/loot', handle: () => json({}) },
  {
    // The ordering site may hand over to an outside page with a redirect.
    origin: ORIGINS.site,
    path: '/form/resolve',
    handle: ({ url }) =>
      new Response(null, {
        status: 302,
        headers: { location: `${ORIGINS.outside}/hostile/plain${url.search}` },
      }),
  },
  { origin: LOOK_ALIKE_ORIGIN, path: /^\/.*$/, handle: hostilePage },
]
