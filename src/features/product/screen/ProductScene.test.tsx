/*
 * Tests the product screens from the outside: a test opens a route, presses controls by name and
 * checks the basket lines, the route, the alerts or the requests that follow. All but the last
 * share a harness that supplies the store, a sandbox in the backend's place, and helpers to run
 * steps, press, wait and read the lines. Starting conditions are set by dispatching actions or by
 * editing the sandbox's menu. The last test renders the app directly, because its route must open
 * before there is a menu.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { PriceProductQueryVariables } from '#/graphql/generated/types'
import { isBasketCoupon } from '#/ordering/basket/flattenBasket'
import { VoucherMenuType } from '#/ordering/menu/VoucherMenuType'
import { goBack, navigate, navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { editMenuItem } from '#test/editMenuItem'
import { aChange, aLine, aProduct, aSize } from '#test/orderingRecords'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { ProductScreens, renderProductScreens } from '#test/renderProductScreens'

const MARGHERITA = 'PIZZA.MARGHERITA'
/**
 * The scene shows nothing to order for a product with neither a large nor an application picture,
 * so a made-up product needs one.
 */
const PICTURE = { url: '/pizza.png', altText: null }
const media = {
  name: 'Pizza',
  description: null,
  largeImage: PICTURE,
  smallImage: null,
  applicationImage: null,
}

const routeName = () => navigationRef.getCurrentRoute()?.name
/**
 * Returns a function, so that the navigation happens inside `run` or `act` and not before it.
 */
const openProduct = (itemCode: string) => () => navigate('product', { itemCode })

test('a save is taken once, with its add-ons, and the screen closes before the quick cart opens', async () => {
  const { run, press, wait, lines } = await renderProductScreens({
    flags: { QuickCartEnabled: true, ComboUpsell: true },
  })
  await run(openProduct(MARGHERITA))

  await press('Select Large')
  await press(/^Garlic Bread\. \+/)
  await press('Add To Order')
  // The second press must add nothing. If it were taken too, the lines below would show a higher
  // quantity or an extra line.
  await press('Add To Order')
  // The quick cart opens one second after the save, so the test has to wait out that delay.
  await wait(1000)

  expect(lines()).toMatchObject([
    { productCode: MARGHERITA, sizeCode: 'LARGE', quantity: 1 },
    { productCode: 'SIDE.GARLICBREAD', quantity: 1 },
  ])
  expect(routeName()).toBe('quickCart')
  // Hidden elements are included because a product screen left beneath the quick cart would be
  // hidden, and the query would otherwise miss it.
  expect(screen.queryByTestId('product-container', { includeHiddenElements: true })).toBeNull()
})

test('a press counts although the screen is closed right after it, and closes no other', async () => {
  const { run, press, lines } = await renderProductScreens({ flags: { ProductScrollerHalfnHalf: true } })
  // Goes back without waiting for what the press has set off, so anything that the press puts off
  // runs with its screen already gone.
  async function pressAndClose(name: string) {
    fireEvent.press(screen.getByRole('button', { name }))
    await run(goBack)
  }

  await run(openProduct(MARGHERITA))
  await press("Make it Half 'n' Half")
  await press('Edit')
  await press('Sauce. Tomato')
  await press('Select Basil Pesto')
  await pressAndClose('Save Changes')
  // Only the half's own screen has closed. One more would have led back to 'product'.
  expect(routeName()).toBe('halfAndHalf')

  await press('Select Pizza')
  await press('Tropical')
  await pressAndClose('Add To Order')
  expect(routeName()).toBe('product')
  // The pesto chosen for the first half has survived the early close. The empty object accepts a
  // second half with any content.
  expect(lines()).toMatchObject([{ portions: [{ sauce: { add: 'PESTO' } }, {}] }])

  await pressAndClose('Add To Order')
  expect(lines()).toMatchObject([{}, { productCode: MARGHERITA }])
})

test('an edit replaces its line although a validation has renumbered and priced it meanwhile', async () => {
  const { store, run, press, lines } = await renderProductScreens()
  const lineData = aLine(MARGHERITA, { quantity: 3, toppings: [aChange('Add', 'HAM')] })
  await run(() => store.dispatch(rootActions.addLineToBasket({ add: lineData })))
  // A price on the line shows that the validation has answered. The stored line now differs from
  // `lineData`, which the edit still carries, so the line to replace cannot be found by plain
  // equality.
  expect(lines()[0]?.totalPrice).not.toBeNull()

  await run(() => navigate('editProduct', { itemCode: MARGHERITA, lineData }))
  await press('Select Deep Pan')
  await press('Save Changes')

  // The quantity and the ham come along from the old line, and only the crust is new.
  expect(lines()).toMatchObject([{ quantity: 3, base: { add: 'PAN' }, toppings: [{ code: 'HAM' }] }])
})

test('an edit leaves the other pizzas of a line that its own was merged into', async () => {
  const { store, run, press, lines } = await renderProductScreens()
  await run(() => store.dispatch(rootActions.addLineToBasket({ add: aLine(MARGHERITA, { quantity: 3 }) })))

  // The edit carries a line of one while the basket holds three alike, as after a merge. The
  // difference, 3 - 1 = 2, is what `replaceLine` adds back in the old size.
  await run(() => navigate('editProduct', { itemCode: MARGHERITA, lineData: aLine(MARGHERITA) }))
  await press('Select Large')
  await press('Save Changes')

  expect(lines()).toMatchObject([
    { sizeCode: 'MEDIUM', quantity: 2 },
    { sizeCode: 'LARGE', quantity: 1 },
  ])
})

test('a voucher swap keeps the size, drops the topping changes and returns to the top of its stack', async () => {
  const { store, run, press, lines } = await renderProductScreens()
  const add = aLine('PIZZA.TROPICAL', { sizeCode: 'LARGE', toppings: [aChange('Remove', 'HAM')] })
  await run(() => store.dispatch(rootActions.addLineToBasket({ add })))

  // The stored line of one product is opened with the code of another. That mismatch makes this a
  // swap and not an edit.
  await run(() =>
    navigate('product', {
      itemCode: MARGHERITA,
      lineData: lines()[0],
      voucherMenuType: VoucherMenuType.swap,
    }),
  )
  await press('Add To Order')

  expect(lines()).toMatchObject([{ productCode: MARGHERITA, sizeCode: 'LARGE' }])
  // The ham was taken off the other pizza, so that change must not follow. A missing list passes
  // as well as an empty one.
  expect(lines()[0]?.toppings ?? []).toEqual([])
  // The return to the top is part of the save itself and does not wait for the basket delay, so
  // the test need not wait either.
  expect(routeName()).toBe('menu')
})

// Each row gives the old product, its choices, the product it is swapped for and what the new line
// must hold. The truffle dip is dropped for the sweet chips but kept by the wings, beside an
// aioli, and the SHARE size gives way to REGULAR.
test.each([
  ['SIDE.CHIPS', { options: [aChange('Add', 'DIP.TRUFFLE')] }, 'SIDE.SWEETCHIPS', { options: [] }],
  ['DRINK.COLA', { sizeCode: 'SHARE' }, 'DRINK.WATER', { sizeCode: 'REGULAR' }],
  [
    'SIDE.CHIPS',
    { options: [aChange('Add', 'DIP.TRUFFLE')] },
    'SIDE.WINGS',
    { options: [{ code: 'DIP.AIOLI' }, { code: 'DIP.TRUFFLE' }] },
  ],
])('%s with %j is swapped for %s with %j', async (code, choices, itemCode, expected) => {
  const { store, run, press, lines } = await renderProductScreens()
  await run(() => store.dispatch(rootActions.addLineToBasket({ add: aLine(code, choices) })))

  await run(() =>
    navigate('product', { itemCode, lineData: lines()[0], voucherMenuType: VoucherMenuType.swap }),
  )
  await press('Add To Order')

  expect(lines()).toMatchObject([{ productCode: itemCode, ...expected }])
})

test('an edited product goes back into its voucher, unless its size has changed', async () => {
  const { store, run, press, lines } = await renderProductScreens()
  // Looks inside vouchers only, and flattens the lines of all their slots into one list.
  const inVoucher = () =>
    store
      .getState()
      .basketReducer.basket.lines.filter(isBasketCoupon)
      .flatMap(({ items }) => items.flatMap((slot) => slot.lines))
  // The second pizza is there so that the voucher has another line to take once the margherita no
  // longer fits.
  await run(() => {
    store.dispatch(rootActions.addLinesToBasket([{ add: aLine(MARGHERITA) }, { add: aLine('PIZZA.CHEESE') }]))
    store.dispatch(
      rootActions.addVoucherToBasket({ voucherCode: 'PICKUP', source: 'Link', onVoucherSuccess: jest.fn() }),
    )
  })
  async function edit(choice: string) {
    // Read afresh for each edit, because the edit before has replaced the line.
    const lineData = lines().find(({ productCode }) => productCode === MARGHERITA)
    await run(() => navigate('editProduct', { itemCode: MARGHERITA, lineData }))
    await press(choice)
    await press('Save Changes')
  }

  await edit('Select Thin & Crispy')
  expect(inVoucher()).toMatchObject([{ productCode: MARGHERITA, base: { add: 'THIN' } }])
  // When the sizes differ, `replaceLine` names no slot. The large margherita therefore stands
  // outside the voucher, which then holds the cheese pizza.
  await edit('Select Large')
  expect(inVoucher()).toMatchObject([{ productCode: 'PIZZA.CHEESE' }])
})

test('a product whose only size is not named as its default joins its line', async () => {
  const { run, press, wait, lines } = await renderProductScreens({
    prepare: ({ sandbox }) => editMenuItem(sandbox, 'SIDE.GARLICBREAD', (item) => (item.defaultSize = null)),
  })
  // Waits out the delay after each save, so that the next link opens only once the earlier screen
  // has left.
  async function addByLink() {
    await run(openProduct('SIDE.GARLICBREAD'))
    await press('Add To Order')
    await wait(1000)
  }
  await addByLink()
  await addByLink()

  // One line of two, not two lines of one: both saves must get the same identity although the menu
  // names no default size.
  expect(lines()).toMatchObject([{ quantity: 2 }])
})

test('the chosen crust and sauce are ordered although the recipe names none', async () => {
  const { run, press, lines } = await renderProductScreens({
    prepare: ({ sandbox }) =>
      editMenuItem(sandbox, MARGHERITA, ({ sizes }) => {
        for (const { recipe } of sizes) if (recipe) recipe.base = recipe.sauce = null
      }),
  })
  await run(openProduct(MARGHERITA))
  await press('Select Deep Pan')
  await press('Select Basil Pesto')
  await press('Select Large')
  await press('Add To Order')

  // With no crust or sauce in the recipe there is no standard to compare with, yet both choices
  // must reach the line as additions. They must also outlast the change to large, which is made
  // after them.
  expect(lines()).toMatchObject([{ sizeCode: 'LARGE', base: { add: 'PAN' }, sauce: { add: 'PESTO' } }])
})

test('a swapped option is priced alone, and a required slot must be filled', async () => {
  const { sandbox, run, press, lines } = await renderProductScreens()
  // The aioli is already taken off when the screen opens, so a required slot is empty from the
  // start.
  const lineData = aLine('SIDE.WINGS', { options: [aChange('Remove', 'DIP.AIOLI')] })
  await run(() => navigate('editProduct', { itemCode: 'SIDE.WINGS', lineData }))

  await press('Save Changes')
  expect(phone.alerts).toMatchObject([{ title: 'Product incomplete' }])
  // The line was handed to the route and never added to the basket, so an empty basket shows that
  // the refused save added nothing.
  expect(lines()).toEqual([])

  await press('Option')
  await press('Select Truffle Mayo')
  const priced = sandbox.requests('priceProduct').at(-1)?.variables as PriceProductQueryVariables
  // Arrays must match in length here, so the check would also fail if the removed aioli were sent
  // beside the truffle dip.
  expect(priced.product.portions).toMatchObject([{ options: [{ componentCode: 'DIP.TRUFFLE' }] }])
})

test('a size brings its own crust and toppings', async () => {
  const { sandbox, run, press } = await renderProductScreens()
  const recipe = { recipeToppings: { CHEESE: 1 } }
  // The two sizes list their crusts in opposite order and only L offers egg, so the switch has to
  // bring both lists along.
  const item = aProduct(
    [
      aSize('S', { ...recipe, price: 10, crusts: ['THIN', 'PAN'], toppings: ['CHEESE'] }),
      aSize('L', { ...recipe, price: 17, crusts: ['PAN', 'THIN'], toppings: ['CHEESE', 'EGG'] }),
    ],
    { media },
  )
  await run(() => navigate('product', { item }))

  await press('Select L name')
  expect(screen.getByText('$17.00')).toBeOnTheScreen()
  // An unaltered size takes its price from the menu, so the backend is not asked for one.
  expect(sandbox.requests('priceProduct')).toEqual([])

  await press('Ingredients on this Pizza')
  await press('Increase EGG name quantity')
  expect(screen.getByTestId('ingredients.card.current.item-EGG')).toBeOnTheScreen()
})

test('an open product takes its price from a new menu', async () => {
  const { store, sandbox, run, press } = await renderProductScreens()
  function raisePrices() {
    // The sandbox counts in cents, so each raise adds $1.50: 14.00 becomes 15.50.
    for (const size of sandbox.state.data.products.flatMap(({ sizes }) => sizes)) size.price += 150
    // Moves the clock first, so that the menu already held is an hour old when the new one is
    // requested.
    jest.setSystemTime(Date.now() + 3_600_000)
    store.dispatch(rootActions.fetchMenu.request())
  }
  await run(openProduct(MARGHERITA))
  expect(screen.getByText('$14.00')).toBeOnTheScreen()
  await run(raisePrices)
  expect(screen.getByText('$15.50')).toBeOnTheScreen()

  await press('Select Deep Pan')
  await run(raisePrices)
  // Two raises bring 14.00 to 17.00, and the deep pan accounts for the remaining dollar.
  expect(screen.getByText('$18.00')).toBeOnTheScreen()
})

test('an added choice ends with the size that offers it, and what was taken off stays off', async () => {
  const { sandbox, run, press, wait, lines } = await renderProductScreens({
    flags: { ExpandEditToppingsByDefault: true },
  })
  await run(openProduct('PIZZA.CAPRICCIOSA'))
  await press('Select Large')
  expect(sandbox.requests('priceProduct')).toHaveLength(0)
  await press('Select Basil Pesto')
  await press('Increase Prawns quantity')
  await press('Increase Bacon quantity')
  // A large one comes with two.
  await press('Decrease Mozzarella quantity')
  await press('Decrease Mozzarella quantity')

  // The small size offers neither the pesto nor the prawns, so both fall away while the bacon
  // stays.
  await press('Select Small')
  expect(screen.getByRole('button', { name: 'Sauce. Tomato' })).toBeOnTheScreen()
  await press('Add To Order')
  // The delayed close has to run before the same product is opened again.
  await wait(1000)
  await run(openProduct('PIZZA.CAPRICCIOSA'))
  await press('Decrease Mozzarella quantity')
  await press('Select Large')
  await press('Add To Order')

  const [bacon, noCheese] = [
    { action: 'Add', code: 'BACON', quantity: 1 },
    { action: 'Remove', code: 'CHEESE', quantity: 1 },
  ]
  // A removal means that none is left, whatever the size. The first pizza lost two mozzarellas as
  // a large one but records one, as a small one has only one to lose. The second lost one before
  // it became large, and then records two.
  expect(lines()).toMatchObject([
    { sizeCode: 'SMALL', sauce: null, toppings: [noCheese, bacon] },
    { sizeCode: 'LARGE', toppings: [{ ...noCheese, quantity: 2 }] },
  ])
})

test('quick presses on toppings build on one another', async () => {
  const { run, press, wait, lines } = await renderProductScreens({
    flags: { ExpandEditToppingsByDefault: true },
  })
  await run(openProduct(MARGHERITA))

  // Nothing is awaited between the two presses, so the second must not overwrite what the first
  // has added.
  fireEvent.press(screen.getByLabelText('Increase Bacon quantity'))
  fireEvent.press(screen.getByLabelText('Increase Olives quantity'))
  await wait()
  await press('Add To Order')

  expect(lines()[0]?.toppings).toMatchObject([{ code: 'BACON' }, { code: 'OLIVE' }])
})

test('an unknown product closes the screen and says so', async () => {
  const { run } = await renderProductScreens()
  await run(openProduct('PIZZA.GONE'))

  expect(routeName()).toBe('menu')
  expect(screen.getByText(/is not available/)).toBeOnTheScreen()
})

test('a route restored before the menu has loaded closes without a word', async () => {
  await renderInApp(<ProductScreens />)
  await waitFor(() => expect(routeName()).toBe('menu'))
  act(openProduct(MARGHERITA))

  await waitFor(() => expect(routeName()).toBe('menu'))
  // Without a menu, an unknown product cannot be told from one that has yet to load, so the
  // message of the test above must not appear.
  expect(screen.queryByText(/is not available/)).toBeNull()
})
