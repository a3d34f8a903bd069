import { screen } from '@testing-library/react-native'
import { renderInApp } from '#test/renderInApp'
import { ProductPricingDetails } from './ProductPricingDetails'

const PROMO = { promoPrice: '$9.00', showEnergyDividerForPromo: false }

test.each([
  [{}, {}, '$14.00'],
  [{ price: null }, { ProductKJ: true }, '3120kJ^'],
  [{ salePrice: '$7.00' }, { 'menu-card-from-price': true, MenuCardAsterisk: true }, 'From $14.00*'],
  [PROMO, { ProductKJ: true }, '$9.00 | 3120kJ^'],
  [PROMO, { ProductKJ: true, ShowStrikeThroughPricing: true }, '$14.00 $9.00\n3120kJ^'],
  [{ isMinimalistVoucherPrice: true }, { ProductKJ: true }, ' | 3120kJ^'],
])('%o under the flags %o reads %j', async (props, flags, line) => {
  await renderInApp(<ProductPricingDetails testID="line" price="$14.00" kj={3120} {...props} />, { flags })
  expect(await screen.findByTestId('line')).toHaveTextContent(line, { normalizer: (text) => text })
})
