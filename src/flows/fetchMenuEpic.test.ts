import * as language from '#/services/language/translator'
import { rootActions } from '#/state/rootActions'
import { startFlows } from '#test/startFlows'

const request = rootActions.fetchMenu.request()
const orderAt = (orderTime: string) => rootActions.selectOrderTime({ orderTime, surchargeNotes: [] })

test('fetches a menu once for each store, service method and time, and once an hour', async () => {
  const { sandbox, state, run, startPickup } = await startFlows()
  const fetches = () => sandbox.requests('menu').length

  await run(request)
  expect(fetches()).toBe(0)

  await startPickup()
  await run(request, request)
  expect(fetches()).toBe(1)
  expect(state().menuReducer.isFetching).toBe(false)
  expect(state().menuReducer.menuItems).toHaveProperty(['PIZZA.MARGHERITA'])

  // Checkout stamps an order for now with the time of the press, which is not what it is for.
  await run(rootActions.setOrderTime({ orderTime: '2026-03-10T02:00:00Z' }), request)
  expect(fetches()).toBe(1)

  await run(orderAt('2026-03-11T08:00:00+11:00'), request)
  expect(fetches()).toBe(2)
  expect(sandbox.requests('offers').at(-1)?.variables).toEqual({
    storeNo: 1001,
    serviceMethod: 'Pickup',
    tradingTime: '2026-03-11T08:00:00+11:00',
    tradingDate: '2026-03-11',
  })

  expect(sandbox.requests('portionMenuItem')).toEqual([])

  jest.setSystemTime(Date.now() + 59 * 60_000)
  await run(request)
  expect(fetches()).toBe(2)
  jest.setSystemTime(Date.now() + 60_000)
  await run(request, request)
  expect(fetches()).toBe(3)

  await run(rootActions.alternativeStoreSelected(1002))
  expect(state().menuReducer).toEqual({})
})

test('a menu is asked for again in a language that was chosen between two orders', async () => {
  const { sandbox, run, startPickup } = await startFlows()
  await startPickup()
  await run(request)

  await run(rootActions.restartOrder())
  jest.spyOn(language, 'getCurrentLanguage').mockReturnValue('fr')
  await run(rootActions.updateLanguage('fr'))
  await startPickup()
  await run(request)
  expect(sandbox.requests('menu').map(({ variables }) => variables?.culture)).toEqual(['en-AU', 'fr-AU'])
})

test("a change of store during a fetch ends with the new store's menu", async () => {
  const { sandbox, state, run, startPickup } = await startFlows()
  await startPickup()
  const slowMenu = sandbox.hold('menu', { times: 1 })
  await run(request)

  await run(rootActions.alternativeStoreSelected(1002))
  await run(request)
  slowMenu.release()
  await run()

  expect(sandbox.requests('menu').map(({ variables }) => variables?.storeNo)).toEqual([1001, 1002])
  expect(state().menuReducer.menuMetaData?.storeNo).toBe(1002)
})

test("the previous store's menu never stands in for one that fails", async () => {
  const { sandbox, state, run, startPickup } = await startFlows()
  await startPickup()
  const slowMenu = sandbox.hold('menu', { times: 1 })
  await run(request)

  await run(rootActions.alternativeStoreSelected(1002))
  sandbox.fail('offers', { error: 'Down' })
  await run(request)
  slowMenu.release()
  await run()

  expect(state().menuReducer.error).toBeDefined()
  expect(state().menuReducer.menu).toBeUndefined()
})

test('an address of another store takes the menu away, even if that store does not load', async () => {
  const { sandbox, state, run, startPickup } = await startFlows()
  await startPickup()
  await run(request)

  sandbox.fail('store', { error: 'Down' })
  await run(rootActions.addCustomerAddress({ displayAddress: '1 Far Street', storeNo: 1002 }))
  expect(state().menuReducer.menu).toBeUndefined()
})

test.each(['late', 'failed'])('a menu comes without %s page headers', async (kind) => {
  const { sandbox, state, run, startPickup } = await startFlows()
  await startPickup()
  if (kind === 'late') sandbox.hold('menuPageHeaders')
  else sandbox.fail('menuPageHeaders', { error: 'Down' })
  await run(request)

  expect(sandbox.requests('menuPageHeaders')).not.toEqual([])
  expect(state().menuReducer.isFetching).toBe(false)
  expect(state().menuReducer.menu).toBeDefined()
})

test('an answer without a menu is a failure', async () => {
  const { sandbox, state, run, startPickup } = await startFlows()
  await startPickup()
  sandbox.fail('menuTransitional', { data: { menuTransitional: null } })
  await run(request)

  expect(state().menuReducer).toMatchObject({
    isFetching: false,
    error: { message: 'The answer carried no menu' },
  })
})

test('failing offers fail the whole fetch, and the next request recovers', async () => {
  const { sandbox, state, run, startPickup } = await startFlows()
  await startPickup()

  sandbox.fail('offers', { error: 'Down' })
  await run(request)
  expect(state().menuReducer).toMatchObject({ isFetching: false, error: { message: 'Down' } })
  expect(state().menuReducer.menu).toBeUndefined()

  sandbox.restore()
  await run(request)
  expect(state().menuReducer.error).toBeUndefined()
  expect(state().menuReducer.menu).toBeDefined()
})

test.each([
  ['JP', 7001, true],
  ['AU', 1001, false],
])(
  'in %s the half-and-half pizza gets a section only if the menu lacks it',
  async (market, storeNo, isAdded) => {
    const { state, run, startPickup } = await startFlows({
      market,
      flags: { ProductScrollerHalfnHalf: true },
    })
    await startPickup(storeNo)
    await run(request)

    const { menu, menuItems } = state().menuReducer
    const lastSection = menu?.pages.find(({ code }) => code === 'Menu.Pizza')?.sections?.at(-1)
    expect(lastSection?.code === 'Menu.Pizza.Vodadar').toBe(isAdded)
    expect(menuItems).toHaveProperty(['PIZZA.HALFNHALF'])
  },
)
