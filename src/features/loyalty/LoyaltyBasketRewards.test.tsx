import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { navigationRef } from '#/services/routing/navigationRef'
import { aLine } from '#test/orderingRecords'
import { renderInApp } from '#test/renderInApp'
import { renderSignedIn, signedInAs } from '#test/renderSignedIn'
import { renderWithBasket } from '#test/renderWithBasket'
import { LoyaltyBasketRewards } from './LoyaltyBasketRewards'
import { LoyaltyHomeRewards } from './LoyaltyHomeRewards'

const CARD = { 'loyalty-backend': true }
const SIGN_UP = { LoyaltyV2Enabled: true }

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }))

describe('for a guest', () => {
  test.each([
    ['Create an account', <LoyaltyBasketRewards key="basket" />, { initState: 'register' }],
    ['Log in', <LoyaltyBasketRewards key="basket" />, undefined],
    ['Create an account', <LoyaltyHomeRewards key="home" />, { initState: 'register' }],
  ])('"%s" opens the login page', async (button, slot, params) => {
    await renderInApp(slot, { flags: SIGN_UP, otherRoutes: ['login'] })
    await press(button)

    expect(navigationRef.getCurrentRoute()?.name).toBe('login')
    expect(navigationRef.getCurrentRoute()?.params).toEqual(params)
  })

  test('a campaign changes the pitch but not the way to log in', async () => {
    await renderInApp(<LoyaltyBasketRewards />, {
      flags: { ...SIGN_UP, LoyaltyCampaignVisualsEnabled: true },
    })

    expect(await screen.findByRole('button', { name: 'Count me in' })).toBeVisible()
    expect(screen.getByText('Bonus points are on')).toBeVisible()
    expect(screen.getByRole('button', { name: 'Log in' })).toBeVisible()
  })
})

describe('for a customer', () => {
  async function renderRewards(flags = {}) {
    const app = await renderWithBasket(<LoyaltyBasketRewards />, {
      flags: { ...CARD, ...flags },
      lines: [aLine('PIZZA.MARGHERITA', { sizeCode: 'MEDIUM' })],
      prepare: signedInAs(),
    })
    const reports = () =>
      app.sandbox
        .events()
        .filter(({ service, name }) => service === 'app-insights' && name.includes('Loyalty'))
    return { ...app, reports }
  }

  test.each([
    ['with the flag off', { flags: SIGN_UP }],
    ['in a market without rewards', { flags: CARD, market: 'NZ' }],
    ['who has not joined', { flags: { ...CARD, ...SIGN_UP }, customerId: 'customer-sam' }],
  ])('%s there is no card', async (_case, options) => {
    await renderSignedIn(
      <>
        <LoyaltyBasketRewards />
        <LoyaltyHomeRewards />
      </>,
      options,
    )
    expect(screen.getByTestId('signed-in')).toBeEmptyElement()
  })

  test('the last free pizza is redeemed and reported, and the card turns to points', async () => {
    const { basket, reports } = await renderRewards()
    await press('Redeem')
    expect(screen.getByTestId('loyalty.redeem.loading')).toBeVisible()

    expect(await screen.findByText('40pts away from a Free Pizza!')).toBeVisible()
    expect(basket().total).toBe(0)
    await waitFor(() =>
      expect(reports()).toMatchObject([
        { name: 'UBO.MOBILE.Flow.Loyalty.VoucherRedeem' },
        { name: 'UBO.MOBILE.Flow.Loyalty.RedeemRequest' },
        {
          name: 'UBO.MOBILE.Flow.Loyalty.VoucherAccepted',
          properties: { NumOfAvailablePizzas: 1, 'Redeem Loyalty Reward From': 'My Order' },
        },
      ]),
    )
  })

  test('a press after a failure retries the waiting reward instead of adding another', async () => {
    const { sandbox } = await renderRewards()
    sandbox.fail('validateBasket', { error: 'Down' })
    await press('Redeem')
    await screen.findByRole('button', { name: 'Redeem' })

    sandbox.restore()
    await press('Redeem')
    expect(screen.getByTestId('loyalty.redeem.loading')).toBeVisible()
    await screen.findByTestId('loyalty.points')
    expect(sandbox.requests('validateBasket').at(-1)?.variables).toMatchObject({
      input: { body: { coupons: [{ isLoyaltyRedemption: true }] } },
    })
  })
})
