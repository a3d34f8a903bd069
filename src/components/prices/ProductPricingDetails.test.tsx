/*
 * Checks the price line as the exact text a customer reads, under different props and feature
 * flags, and then the wording for a screen reader. The flags decide as much as the props do, so
 * each row sets both.
 */
import { screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { renderInApp } from '#test/renderInApp'
import { ProductPricingDetails } from './ProductPricingDetails'
import type { PriceTexts } from './useDisplayStrikeThroughPrice'
import { useSpokenPrice } from './useSpokenPrice'

const PROMO = { promoPrice: '$9.00', showEnergyDividerForPromo: false }

// The two promo rows differ only in the strike-through flag: without it the divider stays although
// the prop turns it off, and with it the energy moves to a new line. The last row keeps the
// divider although the price is hidden.
test.each([
  [{}, {}, '$14.00'],
  [{ price: null }, { ProductKJ: true }, '3120kJ^'],
  [{ salePrice: '$7.00' }, { 'menu-card-from-price': true, MenuCardAsterisk: true }, 'From $14.00*'],
  [PROMO, { ProductKJ: true }, '$9.00 | 3120kJ^'],
  [PROMO, { ProductKJ: true, ShowStrikeThroughPricing: true }, '$14.00 $9.00\n3120kJ^'],
  [{ isMinimalistVoucherPrice: true }, { ProductKJ: true }, ' | 3120kJ^'],
])('%o under the flags %o reads %j', async (props, flags, line) => {
  // The default normalizer trims and collapses white space, which would hide the line break and
  // the space before a leading divider.
  await renderInApp(<ProductPricingDetails testID="line" price="$14.00" kj={3120} {...props} />, { flags })
  expect(await screen.findByTestId('line')).toHaveTextContent(line, { normalizer: (text) => text })
})

const SpokenPrice = (prices: PriceTexts) => <Text>{useSpokenPrice(prices)}</Text>

test('a struck-through price is read too, before the one that holds', async () => {
  const flags = { ShowStrikeThroughPricing: true, 'menu-card-from-price': true }
  await renderInApp(<SpokenPrice price="$14.00" promoPrice="$9.00" />, { flags })
  expect(await screen.findByText('From $14.00 $9.00')).toBeOnTheScreen()
})
