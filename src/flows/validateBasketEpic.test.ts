import type { ValidateBasketMutation } from '#/graphql/generated/types'
import { flattenBasketLines } from '#/ordering/basket/flattenBasket'
import { secureStorage } from '#/platform/secure-storage'
import { setCustomerToken } from '#/services/customer/customerToken'
import { translator } from '#/services/language/translator'
import { rootActions } from '#/state/rootActions'
import { getBasket, getCoupons } from '#/state/selectors/basketSelectors'
import { phone } from '#test/phone'
import { startFlows } from '#test/startFlows'

const add = (productCode: string, name = '') =>
  rootActions.addLineToBasket({
    add: { type: 'BasketLine', itemNo: 0, productCode, quantity: 1, totalPrice: null, media: { name } },
  })

function voucher(voucherCode: string) {
  const callbacks = {
    onVoucherSuccess: jest.fn(),
    reportVoucherAccepted: jest.fn(),
    reportVoucherDeclined: jest.fn(),
  }
  return {
    ...callbacks,
    action: rootActions.addVoucherToBasket({ voucherCode, source: 'Form', ...callbacks }),
  }
}

async function startOrder(...options: Parameters<typeof startFlows>) {
  const app = await startFlows(...options)
  await app.startPickup()
  const products = () => flattenBasketLines(getBasket(app.state()).lines).map((line) => line.productCode)
  return { ...app, products }
}

describe('validation', () => {
  test('prices a burst of changes in one request', async () => {
    const { sandbox, state, run } = await startOrder()
    await run(add('PIZZA.MARGHERITA'), add('SIDE.GARLICBREAD'), add('DRINK.COLA'))

    expect(sandbox.requests('validateBasket')).toHaveLength(1)
    expect(getBasket(state())).toMatchObject({ id: state().currentOrderDetailsReducer.orderId, total: 23 })
  })

  test('an answer that lands just after a newer change loses neither its line nor its voucher', async () => {
    const { sandbox, state, run, products } = await startOrder()
    const slowAnswer = sandbox.hold('validateBasket', { times: 1 })
    await run(add('PIZZA.MARGHERITA'))

    // The newer change is still being prepared when the older answer arrives.
    jest.spyOn(secureStorage, 'loadString').mockImplementationOnce(async () => {
      slowAnswer.release()
      await new Promise((resume) => setTimeout(resume, 50))
      return null
    })
    const welcome = voucher('WELCOME')
    await run(add('DRINK.COLA'), welcome.action)

    expect(products()).toEqual(['PIZZA.MARGHERITA', 'DRINK.COLA'])
    expect(getCoupons(state())).toMatchObject([{ code: 'WELCOME' }])
    expect(welcome.onVoucherSuccess).toHaveBeenCalledTimes(1)
  })

  test.each([
    ['after the newest was answered', [300, 0], 0, 3],
    ['before the newest is answered', [150, 0], 300, 3],
    ['before it is answered, and another while it is asked again', [300, 900, 0], 500, 5],
  ])(
    'an older request that arrives last, %s, does not leave the backend its basket',
    async (_, delays, answerDelay, requests) => {
      const { sandbox, state, run } = await startOrder()
      for (const [index, delay] of delays.entries()) {
        sandbox.delay('validateBasket', delay, { times: 1 })
        if (index === delays.length - 1) sandbox.delay('validateBasket', answerDelay, { way: 'back' })
        await run(add(['PIZZA.MARGHERITA', 'DRINK.COLA', 'SIDE.GARLICBREAD'][index] ?? ''))
      }
      await jest.advanceTimersByTimeAsync(5000)

      const { id, total } = getBasket(state())
      expect(sandbox.state.baskets.get(id)?.basket).toMatchObject({ total })
      expect(sandbox.requests('validateBasket')).toHaveLength(requests)
    },
  )

  test.each([
    ['waits for its answer', 'hold', 1, [false, true]],
    ['waits to be sent again', 'drop', 2, [false, false, true]],
    // What was given up may have reached the backend last, so the newest goes out once more.
    ['has had no answer either', 'hold', 2, [false, true, true, true]],
  ] as const)(
    'only the newest request is sent again, while an older one %s',
    async (_, trouble, times, sentWithDrink) => {
      const { sandbox, state, run } = await startOrder()
      sandbox[trouble]('validateBasket', { times })
      await run(add('PIZZA.MARGHERITA'))
      await run(add('DRINK.COLA'))
      await jest.advanceTimersByTimeAsync(60_000)

      const sent = sandbox.requests('validateBasket')
      expect(sent.map(({ body }) => body.includes('DRINK.COLA'))).toEqual(sentWithDrink)
      expect(state().basketReducer).toMatchObject({ basket: { total: 18 }, error: undefined })
    },
  )

  test("a late answer does not refill a restarted order's basket", async () => {
    const { sandbox, run, products } = await startOrder()
    const slowAnswer = sandbox.hold('validateBasket')
    await run(add('PIZZA.MARGHERITA'))
    await run(rootActions.restartOrder())
    slowAnswer.release()
    await run()

    expect(products()).toEqual([])
  })

  test('a failure leaves the lines unpriced', async () => {
    const { sandbox, state, run, products } = await startOrder()
    sandbox.fail('validateBasket', { error: 'Down' })
    await run(add('PIZZA.MARGHERITA'))

    expect(products()).toEqual(['PIZZA.MARGHERITA'])
    expect(state().basketReducer).toMatchObject({ basket: { total: null }, error: { message: 'Down' } })
  })

  test.each([{ validateBasket: null }, { validateBasket: { basket: null, validationErrors: [] } }])(
    'an answer without a basket is a failure, and no event (%j)',
    async (data) => {
      const { sandbox, state, run, products } = await startOrder({
        flags: { IsKivVersionThreeEnabled: true },
      })
      sandbox.fail('validateBasket', { data })
      await run(add('PIZZA.MARGHERITA'))

      expect(products()).toEqual(['PIZZA.MARGHERITA'])
      expect(state().basketReducer).toMatchObject({
        basket: { total: null },
        error: { message: 'The answer carried no basket' },
      })
      expect(sandbox.state.orderEvents).toEqual([])
    },
  )

  test.each([
    ['a chosen time', rootActions.selectOrderTime({ orderTime: null, surchargeNotes: [] }), null],
    ['a reward', rootActions.addLoyaltyCoupon({}), null],
    ['a request', rootActions.validateBasket.request(), null],
    ['the time of a press', rootActions.setOrderTime({ orderTime: '2026-03-10T02:00:00Z' }), 14],
  ])('the total while the answer to %s is awaited', async (_, action, total) => {
    const { sandbox, state, run } = await startOrder()
    await run(add('PIZZA.MARGHERITA'))
    sandbox.hold('validateBasket')
    await run(action)

    expect(getBasket(state()).total).toBe(total)
  })

  test('a product that the answer lacks is named, by the backend if it says why', async () => {
    // The translation host may not know our own keys yet.
    await translator.init({ lng: 'en', resources: {} })
    const { sandbox, run, products } = await startOrder()
    for (const store of sandbox.state.data.stores) store.lacks = ['SIDE.GARLICBREAD']
    await run(add('SIDE.GARLICBREAD', 'Garlic Bread'), add('DRINK.COLA'), voucher('NOPE').action)
    sandbox.edit<ValidateBasketMutation>('validateBasket', ({ validateBasket }) => {
      if (validateBasket) validateBasket.validationErrors = [{ code: 'minimum', message: 'Spend $20.' }]
    })
    await run(add('SIDE.GARLICBREAD', 'Garlic Bread'))
    await run(rootActions.validateBasket.request())

    expect(products()).toEqual(['DRINK.COLA'])
    expect(phone.alerts[0]?.title).toBe('Left out of your order')
    expect(phone.alerts.map(({ message }) => message)).toEqual([
      'Garlic Bread is not available.',
      'Garlic Bread\nSpend $20.',
    ])
  })

  test('a delivery without an address costs the basket only once it is started', async () => {
    const { sandbox, run, products } = await startOrder()
    await run(add('PIZZA.MARGHERITA'))

    await run(
      rootActions.selectServiceMethod({ serviceMethod: 'Delivery' }),
      rootActions.validateBasket.request(),
    )
    expect(products()).toEqual(['PIZZA.MARGHERITA'])

    await run(rootActions.selectOrderTime({ orderTime: null, surchargeNotes: [] }))
    expect(products()).toEqual([])
    expect(sandbox.requests('validateBasket')).toHaveLength(1)
  })

  test('without a store nothing is sent and the basket stays empty', async () => {
    const { sandbox, state, run } = await startFlows()
    await run(add('PIZZA.MARGHERITA'))

    expect(sandbox.requests('validateBasket')).toEqual([])
    expect(getBasket(state())).toMatchObject({ lines: [], total: 0 })
  })

  test('a change to a day-old order restarts it', async () => {
    const { sandbox, state, run, products } = await startOrder()
    await run(add('PIZZA.MARGHERITA'))
    const { orderId } = state().currentOrderDetailsReducer

    jest.setSystemTime(Date.now() + 86_400_000)
    await run(add('DRINK.COLA'))

    expect(sandbox.requests('validateBasket')).toHaveLength(1)
    expect(products()).toEqual([])
    expect(state().storeReducer.currentStore).toBeUndefined()
    expect(state().currentOrderDetailsReducer.orderId).not.toBe(orderId)
  })

  test('an order that is started with a day-old basket takes it over', async () => {
    const { run, products } = await startOrder()
    await run(add('PIZZA.MARGHERITA'))

    jest.setSystemTime(Date.now() + 86_400_000)
    await run(rootActions.selectOrderTime({ orderTime: null, surchargeNotes: [] }))
    await run(rootActions.validateBasket.request())
    expect(products()).toEqual(['PIZZA.MARGHERITA'])
  })

  test('sends order events until the order is placed', async () => {
    const { sandbox, run } = await startOrder({ flags: { IsKivVersionThreeEnabled: true } })
    await run(rootActions.fetchMenu.request())
    await run(add('PIZZA.MARGHERITA'))
    await run(rootActions.finalizeKivSession(), add('DRINK.COLA'))

    expect(sandbox.state.orderEvents).toMatchObject([{ basketEvent: { totalPrice: 14 } }])
  })
})

describe('vouchers', () => {
  test('one answer decides all that wait, whatever a callback throws', async () => {
    const { state, run } = await startOrder()
    await run(add('PIZZA.MARGHERITA'))
    const [throwing, accepted, refused] = [voucher('MEAL'), voucher('welcome'), voucher('NOPE')]
    throwing.onVoucherSuccess.mockImplementation(() => {
      throw new Error('The screen is gone')
    })
    await run(throwing.action, accepted.action, refused.action)

    expect(accepted.reportVoucherAccepted).toHaveBeenCalledWith(
      expect.objectContaining({
        voucherCode: 'welcome',
        storeNo: 1001,
        orderId: getBasket(state()).id,
        market: 'AU',
      }),
    )
    expect(refused.reportVoucherDeclined).toHaveBeenCalledWith(
      expect.objectContaining({ voucherCode: 'NOPE', source: 'Form', errorCode: '1010' }),
    )
    expect(refused.onVoucherSuccess).not.toHaveBeenCalled()
  })

  test('one that is asked for during a validation waits for the next, and is announced once', async () => {
    const { sandbox, state, run } = await startOrder()
    const answer = sandbox.hold('validateBasket', { times: 1 })
    await run(add('PIZZA.MARGHERITA'))
    const welcome = { voucherCode: 'WELCOME', source: 'Link', onVoucherSuccess: jest.fn() } as const
    await run(rootActions.createPendingVoucherForBasket(welcome))
    answer.release()
    await run(rootActions.createPendingVoucherForBasket(welcome))
    expect(state().basketReducer).toMatchObject({ pendingCoupons: ['WELCOME'], basket: { total: 14 } })

    await run(rootActions.validateBasket.request())
    expect(getCoupons(state())).toMatchObject([{ code: 'WELCOME' }])
    expect(welcome.onVoucherSuccess).toHaveBeenCalledTimes(1)
  })

  test('one outlasts a failed validation', async () => {
    const { sandbox, run } = await startOrder()
    const welcome = voucher('WELCOME')
    sandbox.fail('validateBasket', { error: 'Down' })
    await run(add('PIZZA.MARGHERITA'), welcome.action)
    expect(welcome.onVoucherSuccess).not.toHaveBeenCalled()

    sandbox.restore()
    await run(rootActions.validateBasket.request())
    expect(welcome.onVoucherSuccess).toHaveBeenCalledTimes(1)
  })
})

test('a reward is reported as accepted only when the basket gains it', async () => {
  const { sandbox, run } = await startOrder()
  await setCustomerToken(sandbox.tokenFor('customer-mia'))
  await run(add('PIZZA.MARGHERITA'))
  const outcomes: string[] = []
  const redeem = rootActions.addLoyaltyCoupon({
    reportLoyaltyVoucherAccepted: () => outcomes.push('accepted'),
    reportLoyaltyVoucherDeclined: ({ errorMessage }) => outcomes.push(errorMessage),
  })

  await run(redeem)
  await run(redeem)
  sandbox.fail('validateBasket', { error: 'Down' })
  await run(redeem)

  expect(outcomes).toEqual([
    'accepted',
    expect.stringContaining('"code":"1024"'),
    expect.stringContaining('Down'),
  ])
})

test('a reward waits for the next try, also when an older request has reached the backend last', async () => {
  const { sandbox, state, run } = await startOrder()
  await setCustomerToken(sandbox.tokenFor('customer-mia'))
  const slowRequest = sandbox.hold('validateBasket', { times: 1 })
  await run(add('PIZZA.MARGHERITA'))
  await run(add('DRINK.COLA'))
  sandbox.fail('validateBasket', { error: 'Down' })
  slowRequest.release()
  await run()
  await run(rootActions.addLoyaltyCoupon({}))
  await jest.advanceTimersByTimeAsync(60_000)

  expect(state().basketReducer.pendingLoyaltyCoupons).toBe(1)
})
