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
  await expectRoute('topLevelMenu')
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
    await expectRoute('voucherMenu')
  }

  await openVoucherMenu()
  await pressTab('My Order')
  await expectRoute('basket')

  await openVoucherMenu()
  await pressTab('More')
  await expectRoute('moreSceneHomeScreen')
  await pressTab('My Order')
  await expectRoute('basket')

  act(() => navigationRef.goBack())
  await expectRoute('topLevelMenu')
})
