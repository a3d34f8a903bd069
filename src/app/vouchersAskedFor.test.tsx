import { act, render, screen, userEvent, waitFor, within } from '@testing-library/react-native'
import { setCustomerToken } from '#/services/customer/customerToken'
import { navigate, navigationRef } from '#/services/routing/navigationRef'
import { getState } from '#/state/getState'
import { customerTokenExpiringIn } from '#test/customerTokenExpiringIn'
import { installSandbox } from '#test/installSandbox'
import { phone } from '#test/phone'
import { webPage } from '#test/webPage'
import type { Sandbox } from '../../sandbox/createSandbox'
import { AppWithPersistentStore } from './AppWithPersistentStore'

const DAY = 86_400_000
const SAVE_LINK = 'vantaros://?vc=WELCOME&vb=1'

const basketState = () => getState()!.basketReducer
const vouchers = () =>
  basketState().basket.lines.flatMap((line) => (line.type === 'BasketCoupon' ? [line.code || 'reward'] : []))
const expectVouchers = (...codes: string[]) => waitFor(() => expect(vouchers().sort()).toEqual(codes))
const expectPriced = () => waitFor(() => expect(basketState().basket.total).toBeGreaterThan(0))
const isOnHome = () => expect(navigationRef.getCurrentRoute()?.name).toBe('home')

/** The store's own listeners go on in later ticks, which belong to the act as well. */
const openLink = (url: string) => act(async () => phone.openLink(url))
const goTo = (route: 'home' | 'login' | 'myAccountModal' | 'payment') => act(async () => navigate(route))

async function press(role: 'button' | 'tab', name: string | RegExp) {
  await userEvent.press(await screen.findByRole(role, { name, disabled: false }))
}

function prepareSandbox() {
  const sandbox = installSandbox()
  sandbox.setFlags({
    customers: true,
    'saved-vouchers': true,
    'loyalty-backend': true,
    NavigateMyAccountFromHeader: true,
  })
  return sandbox
}

async function openApp() {
  render(<AppWithPersistentStore />)
  await screen.findByRole('button', { name: 'Pick Up' })
}

async function launchAsGuest() {
  const sandbox = prepareSandbox()
  await openApp()
  return sandbox
}

async function launchAsMia(points = 200) {
  const sandbox = prepareSandbox()
  for (const customer of sandbox.state.data.customers) customer.points = points
  await setCustomerToken(sandbox.tokenFor('customer-mia'))
  await openApp()
  await screen.findByRole('button', { name: 'logout' })
  return sandbox
}

async function relaunch() {
  // The state is written a few timer ticks after it changes.
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)))
  screen.unmount()
  // The customer comes back by the icon, not by a link.
  phone.launchLink = null
  render(<AppWithPersistentStore />)
  await waitFor(() => expect(navigationRef.isReady()).toBe(true))
}

async function signIn(sandbox: Sandbox, customerId: string) {
  if (navigationRef.getCurrentRoute()?.name !== 'login') await goTo('login')
  await screen.findByTestId('webview-login')
  await webPage('webview-login').post({ route: '/nativeAppLogin', idToken: sandbox.tokenFor(customerId) })
  await screen.findByText(/^You’re logged in|^Voucher saved/)
}

async function signOut() {
  await goTo('myAccountModal')
  await press('button', 'Sign Out')
  await press('button', 'Confirm Sign Out')
  await screen.findByText('You’ve been signed out.')
}

async function openLoginPageBy(link: string) {
  await openLink(link)
  await screen.findByTestId('webview-login')
}

async function closeLoginPage() {
  await act(async () => navigationRef.goBack())
  await waitFor(() => expect(screen.queryByTestId('webview-login')).toBeNull())
}

async function startPickup() {
  await goTo('home')
  await press('button', 'Pick Up')
  await userEvent.paste(await screen.findByRole('searchbox'), 'Harbourside')
  await press('button', /^Harbourside/i)
  await press('button', /Order Now/)
}

async function addGarlicBread() {
  const card = await screen.findByTestId('Garlic Bread.menuCard')
  await userEvent.press(within(card).getByRole('button', { name: 'Add' }))
}

async function startWithGarlicBread() {
  await startPickup()
  await press('button', 'Sides')
  await addGarlicBread()
  await expectPriced()
}

async function placeOrder(sandbox: Sandbox) {
  sandbox.placeOrder(basketState().basket.id)
  await goTo('payment')
  await screen.findByTestId('webview-checkout')
  await webPage('webview-checkout').post('tracker')
  await screen.findByRole('heading', { name: 'Order Placed' })
}

async function redeemOnMyRewards() {
  await goTo('myAccountModal')
  await press('button', /My Rewards/)
  await screen.findByTestId('webview-my-account')
  await webPage('webview-my-account').post({ type: 'coupon' })
}

async function redeemInBasket() {
  await press('tab', /^My Order/)
  await userEvent.press(await screen.findByTestId('loyalty.redeem.button'))
}

describe('a voucher link before the next order', () => {
  test.each<[string, (sandbox: Sandbox) => Promise<unknown>]>([
    [
      'that wakes the app after a day',
      async () => {
        const now = Date.now()
        jest.spyOn(Date, 'now').mockImplementation(() => now + DAY)
        await openLink('vantaros://?vc=WELCOME')
        await act(async () => phone.setAppState('active'))
      },
    ],
    [
      'on the last order’s tracker',
      async (sandbox) => {
        await placeOrder(sandbox)
        await openLink('vantaros://?vc=WELCOME')
      },
    ],
    [
      'while the basket is being priced',
      async (sandbox) => {
        const answer = sandbox.hold('validateBasket')
        await addGarlicBread()
        await goTo('home')
        await openLink('vantaros://?vc=WELCOME')
        await act(async () => answer.release())
        await waitFor(() => expect(basketState().basket.lines).toMatchObject([{ quantity: 2 }]))
      },
    ],
  ])('%s is kept for it', async (_, openTheLink) => {
    const sandbox = await launchAsGuest()
    await startWithGarlicBread()
    await openTheLink(sandbox)
    await waitFor(isOnHome)
    jest.restoreAllMocks()

    await startPickup()
    await expectVouchers('WELCOME')
  })

  test('and a reward are both in it, though the reward was asked for twice', async () => {
    await launchAsMia()
    await openLink('vantaros://?vc=WELCOME')
    await redeemOnMyRewards()
    await redeemOnMyRewards()
    await startPickup()
    await expectVouchers('WELCOME', 'reward')
  })
})

test('a voucher link whose pricing failed is tried again by a second tap', async () => {
  const sandbox = await launchAsGuest()
  await startWithGarlicBread()
  sandbox.fail('validateBasket', { error: 'Down' })
  await openLink('vantaros://?vc=WELCOME')
  await waitFor(() => expect(basketState().error).toBeDefined())

  sandbox.restore()
  await openLink('vantaros://?vc=WELCOME')
  await expectVouchers('WELCOME')
})

test('a voucher link that is opened again brings no second voucher', async () => {
  await launchAsGuest()
  await startWithGarlicBread()
  await openLink('vantaros://?vc=FREESIDE')
  await expectVouchers('FREESIDE')
  const { total } = basketState().basket

  await openLink('vantaros://?vc=freeside')
  await waitFor(() => expect(basketState().pendingCoupons).toEqual([]))
  expect(vouchers()).toEqual(['FREESIDE'])
  expect(basketState().basket.total).toBe(total)
})

describe('a voucher for the account', () => {
  test('asks a guest to sign in at each tap and never by itself, and is saved once they do', async () => {
    const sandbox = await launchAsGuest()
    await openLoginPageBy(SAVE_LINK)
    await closeLoginPage()
    await openLoginPageBy(SAVE_LINK)
    await closeLoginPage()

    await relaunch()
    await startWithGarlicBread()
    await placeOrder(sandbox)
    await press('button', /New Order/)
    isOnHome()

    await signIn(sandbox, 'customer-leo')
    await waitFor(() =>
      expect(sandbox.state.data.customers[1]?.vouchers).toMatchObject([{ code: 'WELCOME' }]),
    )
  })

  test.each<[string, (sandbox: Sandbox) => unknown]>([
    ['expired', () => act(() => setCustomerToken(customerTokenExpiringIn(-60)))],
    [
      'refused',
      (sandbox) =>
        sandbox.fail('saveVoucher', { error: 'Sign in first', code: 'UNAUTHENTICATED' }, { times: 2 }),
    ],
  ])('that finds the session %s waits for the next one', async (_, endSession) => {
    const sandbox = await launchAsMia()
    await endSession(sandbox)
    await openLoginPageBy(SAVE_LINK)
    expect(screen.queryByText('We couldn’t find that voucher.')).toBeNull()

    await signIn(sandbox, 'customer-mia')
    await screen.findByText('Voucher saved to your account.')
  })

  test('is saved at once for a customer who cannot be looked up', async () => {
    const sandbox = await launchAsMia()
    sandbox.fail('customer', { error: 'Down' })
    await relaunch()
    await openLink(SAVE_LINK)
    await screen.findByText('Voucher saved to your account.')
  })

  test('that could not be saved is not saved to the next customer’s', async () => {
    const sandbox = await launchAsMia()
    sandbox.drop('saveVoucher')
    await openLink(SAVE_LINK)
    await waitFor(() => expect(sandbox.requests('saveVoucher')).not.toEqual([]))
    await signOut()
    isOnHome()

    sandbox.restore()
    await signIn(sandbox, 'customer-leo')
    await openLink('vantaros://?vc=SAVE20&vb=1')
    await waitFor(() => expect(sandbox.state.data.customers[1]?.vouchers).toMatchObject([{ code: 'SAVE20' }]))
  })
})

describe('the next customer does not get', () => {
  test('a reward that was asked for before an order', async () => {
    const sandbox = await launchAsMia()
    await redeemOnMyRewards()
    await signOut()
    await signIn(sandbox, 'customer-leo')
    await startWithGarlicBread()
    expect(vouchers()).toEqual([])
  })

  test('a wallet voucher whose pricing failed', async () => {
    const sandbox = await launchAsMia()
    await startWithGarlicBread()
    await press('tab', /Offers/)
    sandbox.fail('validateBasket', { error: 'Down' })
    await press('button', /Free Side/)
    await waitFor(() => expect(basketState().error).toBeDefined())
    await signOut()

    sandbox.restore()
    await signIn(sandbox, 'customer-leo')
    await startWithGarlicBread()
    expect(vouchers()).toEqual([])
  })

  test.each<[string, (sandbox: Sandbox) => Promise<void>]>([
    [
      'while the pricing fails',
      async (sandbox) => {
        sandbox.fail('validateBasket', { error: 'Down' })
        await signOut()
      },
    ],
    [
      'after a launch that could not load its owner',
      async (sandbox) => {
        sandbox.fail('customer', { status: 503 })
        await relaunch()
      },
    ],
  ])('a reward that was in the basket, %s', async (_, leave) => {
    const sandbox = await launchAsMia()
    await startWithGarlicBread()
    await redeemInBasket()
    await expectVouchers('reward')

    await leave(sandbox)
    sandbox.restore()
    await signIn(sandbox, 'customer-leo')
    await expectPriced()
    expect(vouchers()).toEqual([])
    expect(sandbox.state.baskets.get(basketState().basket.id)).toMatchObject({ customerId: 'customer-leo' })
  })
})

test('a free pizza that has paid for an order is not offered again', async () => {
  const sandbox = await launchAsMia(80)
  await startWithGarlicBread()
  await redeemInBasket()
  await expectVouchers('reward')
  await placeOrder(sandbox)
  await press('button', /New Order/)

  await startWithGarlicBread()
  await press('tab', /^My Order/)
  await screen.findByText('30pts away from a Free Pizza!')
})

test('a payment that a launch finds under way keeps its basket, though the session has expired', async () => {
  const sandbox = await launchAsMia()
  await startWithGarlicBread()
  await redeemInBasket()
  await expectVouchers('reward')
  await act(async () => navigate('payment', { stage: 'paying' }))
  await screen.findByTestId('webview-checkout')
  const pricedFor = () => sandbox.state.baskets.get(basketState().basket.id)?.customerId

  await act(() => setCustomerToken(customerTokenExpiringIn(-60)))
  await relaunch()
  await screen.findByTestId('webview-checkout')
  await expectVouchers()
  expect(pricedFor()).toBe('customer-mia')

  await act(async () => navigationRef.goBack())
  await expectPriced()
  expect(pricedFor()).toBeUndefined()
})
