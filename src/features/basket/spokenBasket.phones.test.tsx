/*
 * Checks what the basket says aloud and shows when vouchers are refused and quantities change.
 * Presses on a stepper are gathered first; `settleLastPresses` passes them on to the basket, and
 * `priced` waits for the backend's price. The tests place presses before, during and after that
 * price, then compare the basket, the shown quantities and the list of spoken texts.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import type { ValidateBasketMutation } from '#/graphql/generated/types'
import { navigationRef } from '#/services/routing/navigationRef'
import { aLine } from '#test/orderingRecords'
import { phone } from '#test/phone'
import { renderWithBasket } from '#test/renderWithBasket'
import { BasketScene } from './BasketScene'
import { settleLastPresses } from './lines/pressPacing'
import { MenuPopupModal } from './MenuPopupModal'

const COLA = aLine('DRINK.COLA')
const CHIPS = aLine('SIDE.CHIPS')

/**
 * Each line has a button of the same name, so the accessibility value, which holds the product's
 * name, tells them apart.
 */
const stepper = (name: string, about: string) => screen.getByRole('button', { name, value: { text: about } })
const increase = (about: string) => fireEvent.press(stepper('Increase quantity', about))
const shownQuantities = () =>
  screen.getAllByTestId('bottom-bar.quantity-changer.quantity').map(({ props }) => props.children as number)

/**
 * The quick cart is registered as a scene so that a test can navigate to it on top of the basket.
 */
const openBasket = (lines = [COLA, CHIPS]) =>
  renderWithBasket(<BasketScene />, {
    lines,
    flags: { BasketQuantityChanger: true },
    scenes: { quickCart: MenuPopupModal },
  })

// Restores the clock even if a test fails after faking it.
afterEach(() => jest.useRealTimers())

test('a refused voucher is said once for each try, although the quick cart covers the basket', async () => {
  await openBasket([COLA])
  const refusal = 'Voucher NOPE was not found.'
  const apply = async (view: Pick<typeof screen, 'findByRole' | 'findByPlaceholderText'>) => {
    fireEvent.changeText(await view.findByPlaceholderText('Enter Voucher Code'), 'NOPE')
    fireEvent.press(await view.findByRole('button', { name: 'Apply' }))
  }
  await apply(screen)
  await waitFor(() => expect(phone.spoken).toEqual([refusal]))
  // The code is not typed again: the same refusal must be spoken a second time although its text
  // has not changed.
  fireEvent.press(screen.getByRole('button', { name: 'Apply' }))
  await waitFor(() => expect(phone.spoken).toEqual([refusal, refusal]))

  act(() => navigationRef.navigate('quickCart'))
  const quickCart = within(await screen.findByTestId('popup-modal'))
  // The quick cart has a voucher field of its own, which shows the refusal anew.
  await waitFor(() => expect(phone.spoken).toHaveLength(3))
  await apply(quickCart)
  await waitFor(() => expect(phone.spoken).toHaveLength(4))
  // With a faked clock, half a second passes at once, so anything that the uncovered basket might
  // repeat late would be counted below.
  jest.useFakeTimers()
  act(() => navigationRef.goBack())
  act(() => jest.advanceTimersByTime(500))
  expect(phone.spoken).toHaveLength(4)
})

test('quick taps around a price count in full, leave the focus in place and are answered with what is there', async () => {
  const { basket, priced, sandbox } = await openBasket()
  // Kept for comparison at the end: a button that was mounted anew would be another instance, and
  // a screen reader would lose its focus.
  const plus = stepper('Increase quantity', 'Cola')
  increase('Cola')
  increase('Cola')
  // Holding the price keeps it under way while the next tap comes in. Cola goes from 1 to 3 before
  // it, to 4 during it and to 5 after it.
  const firstPrice = sandbox.hold('validateBasket')
  act(() => settleLastPresses())
  expect(basket().lines).toMatchObject([{ quantity: 3 }, { quantity: 1 }])

  increase('Cola')
  await act(async () => firstPrice.release())
  await priced()
  increase('Cola')
  expect(shownQuantities()).toEqual([5, 1])
  act(() => settleLastPresses())
  await priced()

  expect(basket().lines).toMatchObject([{ quantity: 5 }, { quantity: 1 }])
  expect(stepper('Increase quantity', 'Cola')).toBe(plus)
  // The passing 4 is not spoken, as the presses had not settled then.
  expect(phone.spoken).toEqual(['Cola, 3', 'Cola, 5'])
})

test('a quantity that the backend lowers is lowered on screen, with an alert for everyone', async () => {
  const { priced, sandbox } = await openBasket()
  sandbox.edit<ValidateBasketMutation>('validateBasket', ({ validateBasket }) => {
    for (const line of validateBasket?.basket?.lines ?? [])
      if (line.type === 'BasketLine') line.quantity = Math.min(line.quantity, 2)
  })
  increase('Cola')
  increase('Cola')
  act(() => settleLastPresses())
  await priced()

  expect(shownQuantities()).toEqual([2, 1])
  // The quantity asked for is what is spoken; the lowering to 2 is told by the alert alone.
  expect(phone.spoken).toEqual(['Cola, 3'])
  expect(phone.alerts).toMatchObject([{ title: 'Left out of your order', message: 'Cola' }])
})

test('a press that is lost with its line says nothing', async () => {
  const { basket } = await openBasket()
  increase('Cola')
  fireEvent.press(screen.getByRole('button', { name: 'Remove Cola' }))
  await waitFor(() => expect(basket().lines).toHaveLength(1))

  // A press on the remaining line shows that speech still works, and that settling does not bring
  // back the lost press.
  increase('Oven Chips')
  act(() => settleLastPresses())
  expect(phone.spoken).toEqual(['Oven Chips, 2'])
})
