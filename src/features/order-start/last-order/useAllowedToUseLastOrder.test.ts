/*
 * Checks when a returning customer may skip to the menu, first for the link rules alone and then
 * for the hook in the app. The hook cases cover the flags, restored screens, and a launch link
 * followed by links that arrive while the app is open.
 */
import { act, waitFor } from '@testing-library/react-native'
import { createElement } from 'react'
import { RestoredRoutesContext } from '#/services/routing/RestoredRoutesContext'
import { rootActions } from '#/state/rootActions'
import { phone } from '#test/phone'
import { renderHookInApp } from '#test/renderHookInApp'
import { isDeeplinkAllowed } from './startLinks'
import { useAllowedToUseLastOrder } from './useAllowedToUseLastOrder'

const flags = { StartUserJourneyOnMenu: true, LovableHome: true }

async function renderSettled(options: Parameters<typeof renderHookInApp>[1]) {
  const { result } = await renderHookInApp(useAllowedToUseLastOrder, {
    route: { name: 'home' },
    // Consent counts as loading until the device is known to be online.
    prepare: ({ store }) => store.dispatch(rootActions.setHasInternetConnected(true)),
    ...options,
  })
  await waitFor(() => expect(result().isLoading).toBe(false))
  return result
}

// In the last row the second "://" comes after the question mark, where the pattern for a bare
// root cannot reach, so the path "/menu" still refuses the link.
test.each([
  ['vantaros://', true],
  ['https://order.example.com/?utm_source=mail', true],
  ['https://order.example.com/delivery/autocomplete/overlay', true],
  ['https://order.example.com/pickup/autocomplete?storeNo=1001', false],
  ['https://order.example.com/menu', false],
  ['https://order.example.com/menu?next=https://example.com', false],
])('%s is allowed: %s', (link, isAllowed) => expect(isDeeplinkAllowed(link)).toBe(isAllowed))

test('both flags are needed, and without them nothing waits for the consent manager', async () => {
  const { result } = await renderHookInApp(useAllowedToUseLastOrder, {
    market: 'FR',
    flags: { StartUserJourneyOnMenu: true },
  })
  // Read without waiting: the flags are checked before the link and the consent, so the refusal
  // ends the loading at once.
  expect(result()).toMatchObject({ isLoading: false, unsuccessfulReason: 'Feature not enabled' })
})

test('restored screens keep the order or the choice that they belong to', async () => {
  const { result } = await renderHookInApp(useAllowedToUseLastOrder, {
    flags,
    wrapper: ({ children }) =>
      createElement(RestoredRoutesContext, { value: [{ name: 'timedOrder' }] }, children),
  })
  expect(result().unsuccessfulReason).toBe('Navigation path not supported')
})

test('an allowed link lifts a refusal, and a refused one takes nothing back', async () => {
  // The "order=" parameter is enough to refuse this link, whatever its path.
  phone.launchLink = 'vantaros://tracker?order=1'
  const result = await renderSettled({ flags })
  expect(result().unsuccessfulReason).toBe('Deeplink not supported')

  // The first link is allowed and sets Pickup. The second carries "order=", so the earlier verdict
  // stays whole, service method included.
  act(() => phone.openLink('vantaros://app/pickup/autocomplete'))
  act(() => phone.openLink('vantaros://tracker?order=2'))
  expect(result()).toMatchObject({ isAllowedToUseLastOrder: true, pathServiceMethod: 'Pickup' })
})
