/*
 * Checks what the product screen tells a screen reader: the price difference as the accessibility
 * value of a size or crust, and the new amount spoken after a plus or minus is pressed.
 */
import { screen } from '@testing-library/react-native'
import { navigate } from '#/services/routing/navigationRef'
import { phone } from '#test/phone'
import { renderProductScreens } from '#test/renderProductScreens'

/**
 * Hidden elements are searched too, so a choice is found even where it is hidden from
 * accessibility.
 */
const valueOf = (name: string) =>
  screen.getByLabelText(name, { includeHiddenElements: true }).props.accessibilityValue as object

test('a size and a crust say what they cost more, and a plus or minus what is there after it', async () => {
  const { run, press } = await renderProductScreens({ flags: { ExpandEditToppingsByDefault: true } })
  await run(() => navigate('product', { itemCode: 'PIZZA.MARGHERITA' }))

  expect(['Select Large', 'Select Medium', 'Select Small', 'Select Cheese Stuffed'].map(valueOf)).toEqual([
    expect.objectContaining({ text: '+$4.00' }),
    expect.objectContaining({ text: '' }),
    expect.objectContaining({ text: '-$3.00' }),
    expect.objectContaining({ text: '+$3.50' }),
  ])

  await press('Increase quantity')
  await press('Increase Smoked Ham quantity')
  await press('Increase Smoked Ham quantity')
  await press('Decrease Smoked Ham quantity')
  expect(phone.spoken).toEqual(['Margherita, 2', 'Smoked Ham, 1', 'Smoked Ham, 2', 'Smoked Ham, 1'])

  // The last topping has to stay.
  for (const topping of ['Smoked Ham', 'Mozzarella', 'Cherry Tomatoes', 'Fresh Basil'])
    await press(`Decrease ${topping} quantity`)
  // Smoked Ham stands at 1 by now, so the first three presses each bring a topping to 0 and say
  // so. The fourth raises the alert and speaks nothing, which leaves three entries after the first
  // four.
  expect(phone.alerts).toHaveLength(1)
  expect(phone.spoken.slice(4)).toEqual(['Smoked Ham, 0', 'Mozzarella, 0', 'Cherry Tomatoes, 0'])
})
