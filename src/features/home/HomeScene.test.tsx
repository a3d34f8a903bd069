/*
 * Runs the home scene inside the app, with a real store and navigation, and checks where its
 * buttons lead and what they leave in the order. Each test picks the feature flags and the age of
 * the last order, because together they decide which blocks appear. The other routes are
 * registered so that navigation has somewhere to go.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { Address } from '#/packages/address-feature/core/address'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { selectSelectedDeliveryAddress } from '#/state/selectors/basketSelectors'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { chooseStore } from '#test/startedOrder'
import { HomeScene } from './HomeScene'

const HOUR = 3_600_000
const TOOLTIP = /One tap starts/

/**
 * `deliveryStoreNo` is what the quick start test later finds as `storeNo` and in the route key,
 * while the title is the text it presses.
 */
const LAST_ADDRESS: Address = {
  countryCode: 'AU',
  displayAddress: { title: '12 Wattle Street' },
  attributes: [{ name: 'streetName', value: 'Wattle Street' }],
  deliveryStoreNo: 1001,
}

async function openHome(flags: Record<string, boolean>, hoursSinceLastOrder = 48) {
  // The default of 48 hours is old enough for quick start to show in place of the tracker.
  const pickUpOrDeliveryTime = new Date(Date.now() - hoursSinceLastOrder * HOUR).toISOString()
  const app = await renderInApp(<HomeScene />, {
    flags,
    otherRoutes: ['timedOrder', 'tracker', 'login'],
    prepare({ store }) {
      store.dispatch(rootActions.saveNewLastOrder({ deliveryAddress: LAST_ADDRESS }))
      store.dispatch(rootActions.saveNewHistoryOrder({ orderId: 'order-1', pickUpOrDeliveryTime }))
    },
  })
  // Waits for a button that does not depend on these flags, so each test starts with the panel on
  // screen.
  await screen.findByText('Pick Up')
  return app
}

const WITH_SHORTCUTS = { HomepageQuickStart: true, EnableViewMyOrderOnHomeScreen: true }

test('quick start delivers to the last address, and its tooltip shows once', async () => {
  // 24 hours is already too old for the tracker; the test with 23 covers the other side of that
  // limit.
  const { store } = await openHome(WITH_SHORTCUTS, 24)
  await screen.findByText(TOOLTIP)
  expect(phone.storage.get('homePageQuickStartTooltipSeen')).toBe('true')

  fireEvent.press(screen.getByText('12 Wattle Street'))
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'timedOrder', key: 'TIMED_ORDER_1001' })
  expect(selectSelectedDeliveryAddress(store.getState())).toMatchObject({
    storeNo: 1001,
    saved: false,
    geo: undefined,
  })

  // Coming back focuses home again, and the stored 'true' must now keep the tooltip away.
  await act(async () => navigationRef.goBack())
  expect(screen.queryByText(TOOLTIP)).toBeNull()
})

test('quick start picks up from the last store, with the prices of a pickup', async () => {
  const { store } = await openHome({ HomepageQuickStart: true, SalePriceForPickup: true })
  // Starting from a delivery order shows that the shortcut itself switches to pickup; 1002 is also
  // the store it must reopen.
  await chooseStore(store, { serviceMethod: 'Delivery', storeNo: 1002 })

  fireEvent.press(await screen.findByRole('button', { name: /Fernleigh/ }))
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'timedOrder', key: 'TIMED_ORDER_1002' })
  expect(selectBasketHeaderData(store.getState())).toMatchObject({
    serviceMethod: 'Pickup',
    storeNo: 1002,
    withSalePrice: true,
  })
})

test('the tracker of a recent order takes the place of quick start', async () => {
  await openHome(WITH_SHORTCUTS, 23)
  expect(screen.queryByText('12 Wattle Street')).toBeNull()

  fireEvent.press(screen.getByText('View Last Order'))
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'tracker', params: { order: 'order-1' } })
})

test('a link closes the pricing note, and the loyalty dialog leads to registration', async () => {
  await openHome({ ShowAboutOurPricingMessage: true, LoyaltyV2Enabled: true })
  fireEvent.press(screen.getByText('About Our Pricing'))
  await screen.findByText('Got it')
  act(() => phone.openLink('vantaros://pickup'))
  expect(screen.queryByText('Got it')).toBeNull()

  fireEvent.press(screen.getByText("Vantaro's Rewards"))
  fireEvent.press(await screen.findByText('Create an account'))
  // The dialog closes first and navigation follows from a timer, so the route changes only after
  // the press has returned.
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()?.params).toEqual({ fromHome: true, initState: 'register' }),
  )
})
