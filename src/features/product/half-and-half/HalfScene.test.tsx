/*
 * Builds half-and-half pizzas by pressing buttons on the rendered product screens, then checks the
 * basket lines or what is left on the screen. Each test renders its own app through
 * renderProductScreens, which hands back the store, the press and run helpers and a reader of the
 * basket's lines. Navigation and dispatches go through run, while presses find a button by its
 * accessible name. Several tests stack two screens or open a second pizza, since choices leaking
 * from one pizza to another are a main concern here.
 */
import { screen } from '@testing-library/react-native'
import type { MenuVarietyQuery } from '#/graphql/generated/types'
import { isBasketCoupon } from '#/ordering/basket/flattenBasket'
import { goBack, navigate, navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { aChange, aLine } from '#test/orderingRecords'
import { phone } from '#test/phone'
import { renderProductScreens } from '#test/renderProductScreens'

const HALVES = 'PIZZA.HALFNHALF'
const MARGHERITA = 'PIZZA.MARGHERITA'

/**
 * Gives back a function instead of navigating at once, so that the navigation happens inside run.
 */
const openNew =
  (itemCode = HALVES) =>
  () =>
    navigate('halfAndHalf', { screen: 'halfAndHalf', params: { itemCode } })

/**
 * Fills the empty halves in order, the left one first. A single name therefore leaves the right
 * half empty, and a test that already has a left half fills the right.
 */
async function chooseHalves(press: (name: string) => Promise<void>, ...pizzas: string[]) {
  for (const pizza of pizzas) {
    await press('Select Pizza')
    await press(pizza)
  }
}

test('an edited line keeps its own quantity, size and halves, whatever was built before', async () => {
  const { store, run, press, lines } = await renderProductScreens()
  await run(openNew())
  await press('Add To Order')
  // With no halves chosen, the press must show this one alert and add nothing. A line added here
  // would make a third one in the comparison at the end.
  expect(phone.alerts).toMatchObject([{ title: 'Pizza incomplete' }])
  await chooseHalves(press, 'Margherita', 'Tropical')
  await press('Select Large')
  await press('Select Deep Pan')
  await press('Add To Order')

  // The stored line differs from the built one in quantity, size, crust and halves, so a choice
  // carried over from the first pizza would show up in the comparison.
  const portions = [
    { productCode: 'PIZZA.WORKS', media: { name: 'Works' }, toppings: [aChange('Remove', 'HAM')] },
    { productCode: 'PIZZA.PEPPERONI', media: { name: 'Pepperoni' } },
  ]
  await run(() =>
    store.dispatch(
      rootActions.addLineToBasket({ add: aLine(HALVES, { quantity: 3, sizeCode: 'SMALL', portions }) }),
    ),
  )
  const [built, stored] = lines()
  expect(built).toMatchObject({ sizeCode: 'LARGE', base: { add: 'PAN' } })

  await run(() => navigate('halfAndHalf', { screen: 'halfAndHalfEdit', params: { lineData: stored } }))
  await press('Save Changes')

  // The built line must come through untouched. The edited one may change only its itemNo, which
  // is why any number is accepted there.
  expect(lines()).toEqual([built, { ...stored, itemNo: expect.any(Number) as number }])
})

test('the product that the route names wins over the first on the menu', async () => {
  const { run, press, lines, sandbox } = await renderProductScreens({
    prepare: (app) =>
      app.sandbox.edit<MenuVarietyQuery>('menuTransitional', ({ menuTransitional }) => {
        // The copy goes in behind the portion it was made from, so a lookup that ignored the
        // route's code and took the first one would order the wrong product.
        const sections = menuTransitional?.pages.flatMap((page) => page.sections ?? []) ?? []
        for (const { items } of sections) {
          const portion = items.find((item) => item.type === 'Portion')
          if (portion) items.push({ ...portion, code: 'PIZZA.DUO' })
        }
      }),
  })
  sandbox.hold('validateBasket')
  await run(openNew('PIZZA.DUO'))
  await chooseHalves(press, 'Margherita', 'Tropical')
  await press('Add To Order')

  expect(lines()).toMatchObject([{ productCode: 'PIZZA.DUO' }])
})

test('restricted halves cannot be edited, and share the sauce of the left one', async () => {
  const { run, press, lines } = await renderProductScreens({ flags: { RestrictedHalfHalf: true } })
  await run(openNew())
  await chooseHalves(press, 'Smokehouse Chicken', 'Margherita')

  // The left half's own sauce is preset for both halves. The left line therefore records no sauce
  // change, while the Margherita on the right records BBQ.
  expect(screen.queryByRole('button', { name: 'Edit' })).toBeNull()
  expect(screen.getByRole('button', { name: 'Sauce. Smoky BBQ' })).toBeOnTheScreen()
  await press('Add To Order')

  expect(lines()[0]?.portions?.map(({ sauce }) => sauce?.add)).toEqual([undefined, 'BBQ'])
})

test('a half keeps only the choices that the pizza’s new size offers', async () => {
  const { run, press, lines } = await renderProductScreens({ flags: { ExpandEditToppingsByDefault: true } })
  await run(openNew())
  await press('Select Large')
  await chooseHalves(press, 'Capricciosa', 'Margherita')
  await press('Edit')
  await press('Select Basil Pesto')
  await press('Increase Prawns quantity')
  await press('Decrease Mozzarella quantity')
  await press('Decrease Mozzarella quantity')
  await press('Save Changes')
  // The half was customised at Large. Going down to Small must drop the pesto and the extra
  // prawns, and turn the two decreases of Mozzarella into a single removal of CHEESE.
  await press('Select Small')
  await press('Add To Order')

  expect(lines()).toMatchObject([
    {
      sizeCode: 'SMALL',
      portions: [{ sauce: null, toppings: [{ action: 'Remove', code: 'CHEESE', quantity: 1 }] }, {}],
    },
  ])
})

test('an edited half-and-half stays in its voucher', async () => {
  const { store, run, press, lines } = await renderProductScreens()
  // The right half is expected to be present, but its empty object accepts whatever it holds.
  const portions = [aLine(MARGHERITA), aLine('PIZZA.TROPICAL')]
  await run(() => {
    store.dispatch(
      rootActions.addLinesToBasket([{ add: aLine(HALVES, { portions }) }, { add: aLine('PIZZA.CHEESE') }]),
    )
    store.dispatch(
      rootActions.addVoucherToBasket({ voucherCode: 'PICKUP', source: 'Link', onVoucherSuccess: jest.fn() }),
    )
  })
  // Looked up after the voucher was added, so the edit starts from the line as it stands with the
  // voucher applied.
  const lineData = lines().find(({ productCode }) => productCode === HALVES)
  await run(() => navigate('halfAndHalf', { screen: 'halfAndHalfEdit', params: { lineData } }))
  await press('Select Thin & Crispy')
  await press('Save Changes')

  const voucher = store.getState().basketReducer.basket.lines.find(isBasketCoupon)
  // Arrays must match in length here, so the voucher has to hold the edited line in place of the
  // old one, not next to it.
  expect(voucher?.items).toMatchObject([{ lines: [{ productCode: HALVES, base: { add: 'THIN' } }] }])
})

test('customising a half leaves alone the pizza that it was started from', async () => {
  const { run, press } = await renderProductScreens({ flags: { ProductScrollerHalfnHalf: true } })
  await run(() => navigate('product', { itemCode: MARGHERITA }))
  await press('Select Large')
  await press("Make it Half 'n' Half")
  // Only the left half is filled, so there is a single Edit button. It pushes a second product
  // screen on top of the Margherita's own.
  await press('Edit')
  await press('Sauce. Tomato')
  await press('Select Basil Pesto')
  await press('Save Changes')
  // Leaves the half-and-half screen and uncovers the first product screen, which must still show
  // its Large size and its Tomato sauce.
  await run(goBack)

  expect(screen.getByRole('button', { name: 'Size. Large' })).toBeOnTheScreen()
  expect(screen.getByRole('button', { name: 'Sauce. Tomato' })).toBeOnTheScreen()
})

test('a pizza started on a product’s screen closes it once ordered, and the next has an empty right half', async () => {
  const { run, press } = await renderProductScreens({ flags: { ProductScrollerHalfnHalf: true } })
  async function start() {
    await run(() => navigate('product', { itemCode: MARGHERITA }))
    await press("Make it Half 'n' Half")
  }
  await start()
  await chooseHalves(press, 'Tropical')
  await press('Add To Order')
  // Two screens have to close for this: the half-and-half one and the product screen beneath it.
  expect(navigationRef.getCurrentRoute()?.name).toBe('menu')

  await start()
  expect(screen.getByText('Margherita')).toBeOnTheScreen()
  // The Margherita comes in again through the route as the left half, whereas the Tropical
  // belonged to the ordered pizza and must not come back.
  expect(screen.queryByText('Tropical')).toBeNull()
})

test('a new pizza opened over an edit leaves the edit its halves', async () => {
  const { run, press, lines } = await renderProductScreens()
  await run(openNew())
  await chooseHalves(press, 'Margherita', 'Tropical')
  await press('Add To Order')
  await run(() => navigate('halfAndHalf', { screen: 'halfAndHalfEdit', params: { lineData: lines()[0] } }))

  // The second pizza gets only a left half and is then abandoned, so halves shared between the two
  // screens would put Double Pepperoni into the edit.
  await run(openNew())
  await chooseHalves(press, 'Double Pepperoni')
  await run(goBack)

  expect(screen.getByText('Margherita')).toBeOnTheScreen()
  expect(screen.getByText('Tropical')).toBeOnTheScreen()
})

test('add-ons are offered with the whole pizza but not with a half, which orders nothing', async () => {
  const { run, press } = await renderProductScreens({ flags: { ComboUpsell: true } })
  await run(openNew())
  await chooseHalves(press, 'Margherita')
  expect(screen.getByText('Add ons')).toBeOnTheScreen()

  await press('Edit')
  // Finding this button proves that the half's screen is open, without which the missing add-ons
  // would prove nothing.
  expect(screen.getByRole('button', { name: 'Save Changes' })).toBeOnTheScreen()
  expect(screen.queryByText('Add ons')).toBeNull()
})
