/*
 * Opens the card in two markets and compares the details it lists: SG shows them, AU shows none.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { aProduct, aSize } from '#test/orderingRecords'
import { renderInApp } from '#test/renderInApp'
import { ProductNutritionalCard } from './ProductNutritionalCard'

const UNKNOWN = {
  energyKcal: null,
  carbohydrate: null,
  sugars: null,
  fatSaturated: null,
  fibre: null,
  sodium: null,
  weight: null,
  salt: null,
}
/**
 * Overrides three of the nulls. 1234.5 must become 1235 and 3.14159 become 3.14, while the
 * remaining nulls must yield no line.
 */
const nutritionals = { ...UNKNOWN, energyKJ: 1234.5, fat: 3.14159, protein: 2.5 }
const PIZZA = aProduct([{ ...aSize('M'), nutritionals, allergens: [{ name: 'Milk', type: 'Contains' }] }])

test.each([
  ['SG', ['1235 kJ', '3.14 g', '2.5 g', 'Milk']],
  ['AU', []],
])('in %s the details are %j', async (market, details) => {
  await renderInApp(<ProductNutritionalCard item={PIZZA} />, { market })
  fireEvent.press(await screen.findByRole('button', { name: 'Nutritional & Allergens' }))

  // Picks texts made of a number and a unit, such as 2.5 g, plus the allergen, in screen order.
  expect(screen.queryAllByText(/^[\d.]+ \w+$|Milk/).map(({ children }) => children[0])).toEqual(details)
})
