import { act, screen, userEvent, waitFor } from '@testing-library/react-native'
import { navigate, navigationRef } from '#/services/routing/navigationRef'
import { renderSignedIn } from '#test/renderSignedIn'
import { renderInStartedOrder } from '#test/startedOrder'
import { MenuTabNavigator } from '../navigators/MenuTabNavigator'

const tabs = (flags = {}) => ({
  flags,
  route: { name: 'menuTabNavigator' },
  otherRoutes: ['login', 'myAccountModal', 'quickCart'],
})

const pressTab = async (name: string) => userEvent.press(await screen.findByRole('tab', { name }))
const expectRoute = (name: string) => waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(name))

/** What only the screen of that route draws, since a route can be in front and its screen blank. */
const SIGNS = {
  topLevelMenu: 'Special Offers',
  voucherMenu: 'Margherita',
  basket: /^Your basket is empty/,
  moreSceneHomeScreen: 'Privacy Policy',
}

async function expectScreen(name: keyof typeof SIGNS) {
  await expectRoute(name)
  expect(await screen.findByText(SIGNS[name])).toBeVisible()
}

test.each([
  [{}, ['More', 'Menu', 'My Order']],
  [{ customers: true, 'saved-vouchers': true }, ['My Account', 'More', 'Menu', 'Offers', 'My Order']],
  [{ NativeAppMenuWebView: true }, ['More', 'Menu']],
])('the flags %j give the tabs %j', async (flags, names) => {
  await renderInStartedOrder(<MenuTabNavigator />, tabs(flags))
  await screen.findByRole('tab', { name: 'Menu', selected: true })
  expect(screen.getAllByRole('tab')).toEqual(names.map((name) => screen.getByRole('tab', { name })))
})

test.each([
  ['My Account', { customers: true }, 'login'],
  ['My Order', { QuickCartEnabled: true }, 'quickCart'],
])('"%s" with %j opens %s above the tabs, and the menu stays selected', async (tab, flags, route) => {
  await renderInStartedOrder(<MenuTabNavigator />, tabs(flags))
  await pressTab(tab)
  await expectRoute(route)

  act(() => navigationRef.goBack())
  await expectScreen('topLevelMenu')
})

test('"My Account" opens the account of a customer', async () => {
  await renderSignedIn(<MenuTabNavigator />, tabs({ customers: true }))
  await pressTab('My Account')
  await expectRoute('myAccountModal')
})

test('"My Order" always leads to the basket, and back from there to the menu', async () => {
  await renderInStartedOrder(<MenuTabNavigator />, tabs())
  async function openVoucherMenu() {
    act(() => navigate('myOrder', { screen: 'voucherMenu', initial: false }))
    await expectScreen('voucherMenu')
  }

  await openVoucherMenu()
  await pressTab('My Order')
  await expectScreen('basket')

  await openVoucherMenu()
  await pressTab('More')
  await expectScreen('moreSceneHomeScreen')
  await pressTab('My Order')
  await expectScreen('basket')

  act(() => navigationRef.goBack())
  await expectScreen('topLevelMenu')
})
