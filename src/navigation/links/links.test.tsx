/*
 * Runs links, and the pending values that they leave, through the real store and navigation, and
 * compares the stack, requests and messages that result. Some tests open a link on the phone,
 * while others dispatch the pending value themselves, so that a watcher is tested without the
 * router. Several also check that the value is gone afterwards, since one that stayed could be
 * acted on again.
 */
import { act, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import { useAllowedToUseLastOrder } from '#/features/order-start/last-order/useAllowedToUseLastOrder'
import type { MenuVarietyQuery } from '#/graphql/generated/types'
import { navigationRef } from '#/services/routing/navigationRef'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { rootActions } from '#/state/rootActions'
import { getCoupons, getPendingAccountVoucherCode } from '#/state/selectors/basketSelectors'
import { getPaymentReturn } from '#/state/selectors/deepLinkSelectors'
import { getCategoriesWithProductBrief, getTopLevelMenuCategories } from '#/state/selectors/menuSelectors'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { signedInAs } from '#test/renderSignedIn'
import { renderInStartedOrder } from '#test/startedOrder'
import { LinkRouter, MenuLinkWatchers, RootLinkWatchers } from './linkServices'

const otherRoutes = [
  'home',
  'login',
  'tracker',
  'pickup_autocomplete',
  'pickup_manual',
  'timedOrder',
  'menuTabNavigator',
]

/**
 * A route with params is given as a pair and one without as its bare name, which keeps the
 * expected stacks short. The component under test sits on the route 'subject'.
 */
const stack = () =>
  navigationRef.getRootState()?.routes.map(({ name, params }) => (params ? [name, params] : name))

test.each([
  ['vantaros://tracker?order=1&order=7', {}, ['home', ['tracker', { order: '7', fromDeepLink: true }]]],
  ['vantaros://delivery?next=login', {}, ['home', 'login']],
  ['vantaros://pickup', { LovableHome: true }, ['home', 'pickup_manual']],
  ['vantaros://store-search', { AutoCompletePickupAddress: true }, ['home', 'pickup_autocomplete']],
  [
    'vantaros://delivery',
    { LovableHome: true, 'DeliveryAddressSearch-Feature': true },
    [['home', { deepLinkUrl: 'vantaros://delivery' }]],
  ],
  ['vantaros://payment/tracker', {}, ['subject']],
  ['vantaros.auth://oauth2?code=1&iss=https%3A%2F%2Flogin.example', {}, ['subject']],
])('%s with the flags %j leaves the stack %j', async (link, flags, expected) => {
  await renderInApp(<LinkRouter />, { flags, otherRoutes })
  act(() => phone.openLink(link))
  expect(stack()).toEqual(expected)
})

/**
 * Puts the hook's answer on the screen, or its reason for refusing, where the test can read it.
 */
function LastOrderShortcut() {
  const { isAllowedToUseLastOrder, unsuccessfulReason } = useAllowedToUseLastOrder()
  return <Text>{isAllowedToUseLastOrder ? 'Start on the menu' : unsuccessfulReason}</Text>
}

test.each([
  ['started the app', 'vantaros://app/review', undefined],
  ['reached the running app', null, 'vantaros://app/review'],
])('a link that %s acts once, though an outage mounts the navigation again', async (_, first, later) => {
  phone.launchLink = first
  const { rerender } = await renderInApp(<LinkRouter />, {
    flags: { StartUserJourneyOnMenu: true, LovableHome: true },
    prepare: ({ store }) => store.dispatch(rootActions.setHasInternetConnected(true)),
  })
  if (later) await act(async () => phone.openLink(later))
  await waitFor(() => expect(phone.reviewRequests).toBe(1))

  // Removing the router and mounting it again is what an outage does to the navigation. In the
  // first case the launch link is still set on the phone at that moment.
  rerender(null)
  rerender([<LastOrderShortcut key="shortcut" />, <LinkRouter key="router" />])
  await screen.findByText('Start on the menu')
  expect(phone.reviewRequests).toBe(1)
})

test('a voucher for the account waits for the stored token’s customer instead of asking them to sign in', async () => {
  // Replaced in `prepare` by the function that lets the held customer request finish.
  let release = () => {}
  const { store } = await renderInApp(<RootLinkWatchers />, {
    otherRoutes,
    // The order matters: signing in comes first, then the customer's answer is held back and the
    // voucher queued. The first render therefore has a token but no customer yet.
    async prepare(app) {
      await signedInAs()(app)
      release = app.sandbox.hold('customer').release
      app.store.dispatch(rootActions.addPendingVoucherForAccount('WELCOME'))
    },
  })
  act(() => release())

  await screen.findByText('Voucher saved to your account.')
  // Still the first screen alone, so nobody was sent to the login.
  expect(stack()).toEqual(['subject'])
  expect(getPendingAccountVoucherCode(store.getState())).toBe('')
})

// A refusal ends the wait just as success does: the message is shown and the pending code is
// emptied, whatever the reason.
test.each([
  ['SAVE20', 'This voucher is already in your account.'],
  ['NONSENSE', 'We couldn’t find that voucher.'],
])('the account refuses %s, which is then dropped', async (code, message) => {
  const { store } = await renderInApp(<RootLinkWatchers />, { prepare: signedInAs() })
  act(() => void store.dispatch(rootActions.addPendingVoucherForAccount(code)))

  await screen.findByText(message)
  expect(getPendingAccountVoucherCode(store.getState())).toBe('')
})

test('a store that fails to load does not spoil the next link’s, which is remembered once', async () => {
  const { store } = await renderInApp(<RootLinkWatchers />, { otherRoutes })
  // Store 77 does not load, which leaves the watcher with a failed attempt behind it when 1003
  // arrives.
  act(() => void store.dispatch(deepLinkActions.setPendingSelectedPickupStore(77)))
  await screen.findByText(/^Something went wrong/)

  act(() => void store.dispatch(deepLinkActions.setPendingSelectedPickupStore(1003)))
  await waitFor(() =>
    expect(stack()).toEqual(['home', 'pickup_manual', ['timedOrder', { storeNo: 1003, method: 'Pickup' }]]),
  )
  expect(store.getState().deepLinkReducer.pendingSelectedPickupStore).toBeNull()
  // The failed 77 left no entry, and 1003 was added a single time.
  expect(store.getState().storeReducer.savedStores).toHaveLength(1)
})

test('a voucher is priced at the store that its link names, though another order is running', async () => {
  // All three are mounted because the link needs them together: the router reads it, and the
  // watchers act on the store number and the voucher that it leaves.
  const { sandbox, store } = await renderInStartedOrder(
    [<RootLinkWatchers key="root" />, <MenuLinkWatchers key="menu" />, <LinkRouter key="router" />],
    { otherRoutes },
  )
  act(() => phone.openLink('vantaros://?storeNo=1006&vc=FREESIDE'))

  await waitFor(() => expect(getCoupons(store.getState())).toMatchObject([{ code: 'FREESIDE' }]))
  // The first request with the code is the one that matters. A later one for store 1006 would not
  // excuse a first one priced at the running order's store.
  const first = sandbox.requests('validateBasket').find(({ body }) => body.includes('FREESIDE'))
  expect(first?.variables).toMatchObject({ input: { header: { storeNo: 1006 } } })
  expect(stack()).toEqual(['subject', ['menuTabNavigator', { screen: 'myOrder' }]])
})

test('a payment return that finds no checkout is not kept for the next one', async () => {
  const { store } = await renderInApp(<RootLinkWatchers />)
  // No checkout is mounted, so clearing the return is left to the root watchers.
  act(() => void store.dispatch(deepLinkActions.setPaymentReturn('vantaros://payment')))
  await waitFor(() => expect(getPaymentReturn(store.getState())).toBeUndefined())
})

test('a category opens on its own tab when an earlier page has no tile', async () => {
  const { store } = await renderInStartedOrder(<MenuLinkWatchers />, {
    otherRoutes: ['productMenu'],
    // Without its logo the first page gets no tile, so the list of categories with tiles no longer
    // lines up with the list of all pages.
    prepare: ({ sandbox }) =>
      sandbox.edit<MenuVarietyQuery>('menu', ({ menuTransitional }) => {
        for (const page of menuTransitional?.pages.slice(0, 1) ?? []) page.media.logo = null
      }),
  })
  // No page has this code, so it keeps waiting and nothing opens until the next code replaces it.
  act(() => void store.dispatch(deepLinkActions.setCategoryCode('Menu.Unknown')))
  expect(stack()).toEqual(['subject'])

  act(() => void store.dispatch(deepLinkActions.setCategoryCode('Menu.Pasta')))
  const index = getCategoriesWithProductBrief(store.getState()).findIndex(({ code }) => code === 'Menu.Pasta')
  // Shows that the two lists differ at this index: looked up in the full list, it would name
  // another category.
  expect(getTopLevelMenuCategories(store.getState())[index]?.code).not.toBe('Menu.Pasta')
  expect(stack()).toEqual(['subject', ['productMenu', { index }]])
  expect(store.getState().deepLinkReducer.categoryCode).toBeNull()
})
