/*
 * Drives the crust upsell through the rendered product screens, from the stored answer to what the
 * customer sees. A helper seeds that answer and opens a pizza, then waits out the popup's opening
 * delay, so a test starts at the moment the popup is due. Assertions read both the screen and the
 * two store fields that silence the popup.
 */
import { screen } from '@testing-library/react-native'
import { goBack, navigate } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { renderProductScreens } from '#test/renderProductScreens'

const NORTHGATE = 1006
const DAY_MS = 24 * 60 * 60 * 1000

const openPizza = () => navigate('product', { itemCode: 'PIZZA.MARGHERITA' })
const popup = () => screen.queryByTestId('crust-up-sell-popup-modal')
const banner = () => screen.queryByTestId('crust-up-sell-card')
const refusedDaysAgo = (days: number) => String(Date.now() - days * DAY_MS)

/**
 * The answer is stored before the product opens, because the screen reads the clock once on mount
 * and judges the refusal's age by it. The 3000 ms wait equals the popup's opening delay.
 */
async function openWithAnswer(answer: string, flags = {}) {
  const app = await renderProductScreens({ storeNo: NORTHGATE, flags })
  await app.run(() => app.store.dispatch(rootActions.updateDoNotShowCrustUpsell(answer)))
  await app.run(openPizza)
  await app.wait(3000)
  return app
}

// With no earlier answer a no stores a timestamp and leaves the order unmuted. After 'false' the
// stored answer stays and the order is muted instead.
test.each([
  ['a first no is remembered', '', /^\d+$/, false],
  ['a no after a yes lasts for the order', 'false', /^false$/, true],
])('%s', async (_title, before, after, isMuted) => {
  const { store, press } = await openWithAnswer(before)
  await press('No thanks')

  expect(popup()).toBeNull()
  expect(store.getState().customerReducer.doNotShowCrustUpsellTime).toMatch(after)
  expect(store.getState().basketReducer.notShowCrustUpsellCurrentOrder).toBe(isMuted)
})

test('a recent refusal hides the popup but not the banner, whose yes sets the crust', async () => {
  // 27 days is one short of the 28 a refusal lasts. The price variation makes the yes button read
  // '$3.50'.
  const { press, wait } = await openWithAnswer(refusedDaysAgo(27), {
    PremiumCrustUpsellVariation: 'variation-price-enable',
  })
  expect(popup()).toBeNull()

  await press('$3.50')
  await wait(500)
  expect(screen.getByText('Added to your pizza')).toBeOnTheScreen()
  expect(screen.getByRole('button', { name: 'Crust. Cheese Stuffed' })).toBeOnTheScreen()

  await wait(3000)
  expect(screen.queryByText('Added to your pizza')).toBeNull()
  expect(banner()).toBeNull()
})

test('after an old refusal the popup returns, but once timed out it stays away for the order', async () => {
  const { run, wait } = await openWithAnswer(refusedDaysAgo(29))
  expect(popup()).toBeOnTheScreen()
  // The closing delay of 10 seconds also runs from the opening of the screen, so 7 seconds remain
  // after the first 3.
  await wait(7000)
  expect(popup()).toBeNull()

  await run(goBack)
  await run(openPizza)
  await wait(3000)
  expect(popup()).toBeNull()
})

test('the popup waits while another screen covers the product', async () => {
  const { run, wait } = await renderProductScreens({ storeNo: NORTHGATE })
  await run(openPizza)
  await run(() => navigate('quickCart'))
  // 11 seconds outlasts both popup delays, so a timer running under the cover would already have
  // opened or dismissed it.
  await wait(11_000)
  expect(screen.queryByTestId('crust-up-sell-popup-modal', { includeHiddenElements: true })).toBeNull()

  await run(goBack)
  await wait(3000)
  expect(popup()).toBeOnTheScreen()
})

test('the flag turns both forms off', async () => {
  await openWithAnswer('', { PremiumCrustUpsellVariation: 'variation-none' })

  expect([popup(), banner()]).toEqual([null, null])
})
