import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { VoucherMenuType } from '#/ordering/menu/VoucherMenuType'
import * as featureEvents from '#/services/flags/trackFeatureEvent'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { aChange, aLine } from '#test/orderingRecords'
import { renderWithBasket } from '#test/renderWithBasket'
import { BasketScene } from './BasketScene'
import { settleLastPresses } from './lines/pressPacing'
import { MenuPlaceOrderButton } from './order-buttons/MenuPlaceOrderButton'

const COLA = aLine('DRINK.COLA')
const CHIPS = aLine('SIDE.CHIPS')
const BRIEF = { id: '', itemsCount: 1, total: undefined, minimumPrice: undefined }

const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name, disabled: false }))
const route = () => navigationRef.getCurrentRoute()

afterEach(() => jest.restoreAllMocks())

test('checkout stamps an order for now, and leaves a chosen time alone', async () => {
  const { store, priced } = await renderWithBasket(<BasketScene />, {
    lines: [COLA],
    otherRoutes: ['payment'],
  })
  const time = () => store.getState().currentOrderDetailsReducer.basketHeaderData?.time
  await press('Checkout, 1 item | $4.00')
  await waitFor(() => expect(route()?.name).toBe('payment'))
  expect(Date.now() - Date.parse(time() ?? '')).toBeLessThan(60_000)

  const orderTime = '2030-03-10T18:30:00+10:00'
  act(() => {
    navigationRef.goBack()
    store.dispatch(rootActions.selectOrderTime({ orderTime, surchargeNotes: [] }))
  })
  await priced()
  expect(screen.getByText(/6:30pm Sun 10 Mar/i)).toBeOnTheScreen()
  await press(/^Checkout/)
  await waitFor(() => expect(route()?.name).toBe('payment'))
  expect(time()).toBe(orderTime)
})

test('checkout first has the basket take a quantity that was chosen just before', async () => {
  const { basket, priced, sandbox } = await renderWithBasket(<BasketScene />, {
    lines: [COLA],
    flags: { BasketQuantityChanger: true },
    otherRoutes: ['payment'],
  })
  const price = sandbox.hold('validateBasket')
  await press('Increase quantity')
  await press(/^Checkout/)

  expect(await screen.findByRole('button', { busy: true })).toBeDisabled()
  expect(basket().lines).toMatchObject([{ quantity: 2 }])
  expect(route()?.name).toBe('subject')
  price.release()
  await priced()
  await press('Checkout, 2 items | $8.00')
  await waitFor(() => expect(route()?.name).toBe('payment'))
})

test('a failed validation hides the prices until trying again succeeds', async () => {
  const { store, sandbox } = await renderWithBasket(<BasketScene />, { lines: [COLA] })
  sandbox.fail('validateBasket', { error: 'Pricing is down' })
  act(() => void store.dispatch(rootActions.updateBasketLineQuantity({ lineIndex: 0, quantity: 1 })))
  await waitFor(() => expect(screen.getByTestId('total.amount')).toHaveTextContent('Unavailable'))
  expect(screen.queryByTestId('DRINK.COLA.price')).toBeNull()

  sandbox.restore()
  await press(/^Try again/)
  expect(await screen.findByTestId('DRINK.COLA.price')).toHaveTextContent('$4.00')
})

test.each([
  ['the basket’s button', <BasketScene key="basket" />, /^Checkout/],
  ['the order bar', <MenuPlaceOrderButton key="bar" testID="bar" basketBrief={BRIEF} />, 'Place Order'],
])('after a failure, a press on %s waits for the price of a later change', async (_, subject, button) => {
  const { store, sandbox, priced } = await renderWithBasket(subject, { lines: [COLA] })
  const failure = () => store.getState().basketReducer.error
  const requests = () => sandbox.requests('validateBasket').length
  const add = () => act(() => void store.dispatch(rootActions.addLineToBasket({ add: CHIPS })))
  sandbox.fail('validateBasket', { error: 'Pricing is down' })
  add()
  await waitFor(() => expect(failure()).toBeDefined())

  sandbox.restore()
  const price = sandbox.hold('validateBasket')
  const before = requests()
  add()
  await waitFor(() => expect(requests()).toBe(before + 1))
  await press(button)
  await waitFor(() => expect(failure()).toBeUndefined())
  price.release()
  await priced()
  expect(requests()).toBe(before + 1)
})

test('a line is edited or swapped only when no price is on its way, and removed at any time', async () => {
  const portions = [aLine('PIZZA.MARGHERITA'), aLine('PIZZA.TROPICAL')]
  const { priced, sandbox } = await renderWithBasket(<BasketScene />, {
    lines: [COLA, aLine('PIZZA.HALFNHALF', { sizeCode: 'LARGE', portions })],
    flags: { BasketQuantityChanger: true },
  })
  const usable = () =>
    ['Edit Cola', 'Edit Half & Half', 'Swap Half & Half', 'Remove Cola', 'Remove Half & Half'].filter(
      (name) => screen.queryByRole('button', { name, disabled: false }),
    )
  const removals = ['Remove Cola', 'Remove Half & Half']
  const addCola = () => fireEvent.press(screen.getAllByRole('button', { name: 'Increase quantity' })[0]!)
  expect(usable()).toHaveLength(5)

  const price = sandbox.hold('validateBasket')
  addCola()
  expect(usable()).not.toContain('Edit Cola')
  act(() => settleLastPresses())
  expect(usable()).toEqual(removals)
  await act(async () => price.release())
  await priced()
  expect(usable()).toHaveLength(5)

  sandbox.fail('validateBasket', { error: 'Pricing is down' })
  addCola()
  act(() => settleLastPresses())
  expect(usable()).toEqual(removals)
  await waitFor(() => expect(usable()).toHaveLength(5))
  addCola()
  act(() => settleLastPresses())
  expect(usable()).toEqual(removals)
  await waitFor(() => expect(usable()).toHaveLength(5))
})

test('a line that the menu lacks is shown, and can only be removed', async () => {
  const { store, basket } = await renderWithBasket(<BasketScene />, { lines: [COLA] })
  const retired = aLine('SIDE.RETIRED', { media: { name: 'Onion Rings' }, quantity: 2, totalPrice: 7 })
  act(() => void store.dispatch(rootActions.replaceBasket({ ...basket(), lines: [retired] })))

  expect(screen.getByText('Onion Rings')).toBeOnTheScreen()
  expect(screen.getByTestId('SIDE.RETIRED.price')).toHaveTextContent('$7.00')
  expect(screen.queryByRole('button', { name: /^Edit/ })).toBeNull()
  await press('Remove Onion Rings')
  expect(await screen.findByTestId('empty.basket.text')).toBeOnTheScreen()
})

test('a quantity reaches its own line although the line above it has just gone', async () => {
  const { basket, sandbox } = await renderWithBasket(<BasketScene />, {
    lines: [aLine('SIDE.GARLICBREAD'), COLA, CHIPS],
    flags: { BasketQuantityChanger: true },
  })
  const [, colaPlus] = await screen.findAllByRole('button', { name: 'Increase quantity' })
  const removeBread = screen.getByRole('button', { name: 'Remove Garlic Bread' })
  sandbox.hold('validateBasket')

  if (colaPlus) fireEvent.press(colaPlus)
  fireEvent.press(removeBread)

  await waitFor(() =>
    expect(basket().lines).toMatchObject([
      { productCode: 'DRINK.COLA', quantity: 2 },
      { productCode: 'SIDE.CHIPS', quantity: 1 },
    ]),
  )
})

test('a quantity reaches its own line although that is priced, and the line above it goes, meanwhile', async () => {
  const { basket, priced, sandbox } = await renderWithBasket(<BasketScene />, {
    lines: [COLA, aLine('SIDE.WINGS'), aLine('SIDE.WINGS', { options: [aChange('Add', 'DIP.BBQ')] })],
    flags: { BasketQuantityChanger: true },
  })
  const [, wingsPlus] = screen.getAllByRole('button', { name: 'Increase quantity' })
  const price = sandbox.hold('validateBasket')

  if (wingsPlus) fireEvent.press(wingsPlus)
  act(() => settleLastPresses())
  if (wingsPlus) fireEvent.press(wingsPlus)
  await act(async () => price.release())
  await priced()
  await press('Remove Cola')
  act(() => settleLastPresses())
  expect(basket().lines).toMatchObject([{ quantity: 3 }, { quantity: 1 }])
})

test('quick taps on one of two equal lines count in full although the other goes between them', async () => {
  const { store, basket, priced } = await renderWithBasket(<BasketScene />, {
    lines: [COLA],
    flags: { BasketQuantityChanger: true },
  })
  const lines = [
    { ...COLA, itemNo: 1, totalPrice: 4 },
    { ...COLA, itemNo: 2, totalPrice: 2 },
  ]
  act(() => void store.dispatch(rootActions.replaceBasket({ ...basket(), lines })))

  const [removeFirst] = screen.getAllByRole('button', { name: 'Remove Cola' })

  await press('Increase quantity')
  if (removeFirst) fireEvent.press(removeFirst)
  await press('Increase quantity')
  act(() => settleLastPresses())
  await priced()
  expect(basket().lines).toMatchObject([{ itemNo: 2, quantity: 3 }])
})

test('a double tap on "Remove" spares the line or voucher that moves up', async () => {
  const { store, basket, priced } = await renderWithBasket(<BasketScene />, { lines: [COLA, CHIPS] })
  const voucher = { voucherCode: 'WELCOME', source: 'Form', onVoucherSuccess: jest.fn() } as const
  act(() => void store.dispatch(rootActions.addVoucherToBasket(voucher)))
  await priced()
  const track = jest.spyOn(featureEvents, 'trackFeatureEvent')
  const start = Date.now()
  function pressAt(time: number, name: string) {
    jest.spyOn(Date, 'now').mockReturnValue(start + time)
    fireEvent.press(screen.getByRole('button', { name }))
    return basket().lines.length
  }

  expect(pressAt(0, 'Remove Cola')).toBe(2)
  expect(pressAt(250, 'Remove voucher')).toBe(2)
  expect(pressAt(490, 'Remove Oven Chips')).toBe(2)
  expect(pressAt(510, 'Remove voucher')).toBe(1)
  expect(pressAt(1000, 'Remove Oven Chips')).toBe(1)
  // The first counts presses, the second removals.
  expect(track.mock.calls.flat()).toEqual(['removeitem', 'remove-from-cart', 'removeitem', 'removeitem'])
  expect(pressAt(1020, 'Remove Oven Chips')).toBe(0)
})

test('an empty slot opens the menu of its swap set, which was also fetched ahead', async () => {
  const { store } = await renderWithBasket(<BasketScene />, { lines: [COLA], otherRoutes: ['voucherMenu'] })
  fireEvent.changeText(await screen.findByPlaceholderText('Enter Voucher Code'), 'MEAL')
  await press('Apply')
  await press(/Choose a side/)

  await waitFor(() => expect(route()?.name).toBe('voucherMenu'))
  expect(route()?.params).toMatchObject({ voucherItemNo: 2, voucherMenuType: VoucherMenuType.add })
  expect(route()?.params).toHaveProperty('filterList.0.code', 'SIDE.GARLICBREAD')
  const cached = () => store.getState().voucherReducer.swapSets.map((swapSet) => swapSet.cached)
  await waitFor(() => expect(cached()).toEqual([true, true, true]))
})

test('a voucher whose request failed stays in the field, and is added once when it is applied again', async () => {
  const { store, sandbox, basket, priced } = await renderWithBasket(<BasketScene />, { lines: [CHIPS] })
  const field = await screen.findByPlaceholderText('Enter Voucher Code')
  fireEvent.changeText(field, 'WELCOME')
  await press('Apply')
  await waitFor(() => expect(field).toHaveDisplayValue(''))

  sandbox.fail('validateBasket', { error: 'Pricing is down' })
  fireEvent.changeText(field, 'FREESIDE')
  await press('Apply')
  await waitFor(() => expect(store.getState().basketReducer.error).toBeDefined())
  expect(field).toHaveDisplayValue('FREESIDE')

  sandbox.restore()
  await press('Apply')
  await priced()
  expect(basket().lines).toMatchObject([{ code: 'WELCOME' }, { code: 'FREESIDE' }])
  expect(field).toHaveDisplayValue('')
})

test('an add-on leaves its card once it is in the basket', async () => {
  const { basket } = await renderWithBasket(<BasketScene />, {
    lines: [COLA],
    flags: { NativeAppBasketAddOns: true },
  })
  const addOns = () => screen.getAllByTestId(/^touch.*add\.inline\.item$/)
  await waitFor(() => expect(addOns()).toHaveLength(2))

  const [garlicBread] = addOns()
  if (garlicBread) fireEvent.press(garlicBread)

  await waitFor(() => expect(addOns()).toHaveLength(1))
  expect(basket().lines).toMatchObject([{ productCode: 'DRINK.COLA' }, { productCode: 'SIDE.GARLICBREAD' }])
})

test('a half-and-half line shows its surcharges, unfolds a half’s changes and opens its own editor', async () => {
  const portions = [aLine('PIZZA.MARGHERITA', { toppings: [aChange('Add', 'HAM')] }), aLine('PIZZA.TROPICAL')]
  await renderWithBasket(<BasketScene />, {
    lines: [aLine('PIZZA.HALFNHALF', { sizeCode: 'LARGE', portions })],
    otherRoutes: ['halfAndHalf'],
  })
  const price = (row: string) => screen.findByTestId(`PIZZA.HALFNHALF.${row}.price`)
  expect(await price('size')).toHaveTextContent('$4.00')
  expect(await price('half-surcharge')).toHaveTextContent('$2.00')
  expect(await price('other-surcharges')).toHaveTextContent('$1.00')

  expect(screen.queryByText('Add Smoked Ham')).toBeNull()
  await press('Show changes')
  expect(screen.getByText('Add Smoked Ham')).toBeOnTheScreen()

  await press('Swap Half & Half')
  await waitFor(() => expect(route()?.params).toMatchObject({ screen: 'halfAndHalfEdit' }))
})
