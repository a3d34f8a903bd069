/*
 * Answers the query for the price of one product and the mutation that validates a basket. Both
 * take their products from the requested store, which must belong to the market, and both rely on
 * the same pricing rules. The query first has to convert final quantities into differences from
 * the recipe, while the mutation hands its input to `priceBasket` and stores the result.
 */
import type {
  PricePortion,
  PriceProductQueryVariables,
  ValidateBasketMutationVariables,
} from '#/graphql/generated/types'
import { recipeToppings } from '../chain/makeUp'
import { productsOf } from '../chain/productsOf'
import { POINTS_PER_PIZZA } from '../data/customers'
import type { Product } from '../data/products'
import { formatPrice, toAmount, toHundredths } from '../pricing/money'
import { priceBasket } from '../pricing/priceBasket'
import { findSize, type Part, pickupSaving, priceChoice } from '../pricing/priceChoice'
import { type Context, refuse, requireStore } from './Context'

const notAvailable = (code: string) => refuse('PRODUCT_NOT_FOUND', `${code} is not available.`)

/** This query states what ends up on the product, where a basket states the changes. */
function toPart(
  { productCode, sauces, toppings, options }: PricePortion,
  sizeCode: string,
  products: Product[],
): Part {
  const product = products.find(({ code }) => code === productCode)
  if (!product) throw notAvailable(productCode)
  // The recipe's quantities are looked up for the chosen size. With 1 cheese in the recipe, a
  // stated 2 becomes one extra unit, and a stated 0 becomes -1, which costs nothing.
  const recipe = recipeToppings(product, findSize(product, sizeCode))
  return {
    product,
    sauce: sauces?.[0]?.componentCode,
    extraToppings: Object.fromEntries(
      (toppings ?? []).map(({ componentCode: code, quantity }) => [code, quantity - (recipe[code] ?? 0)]),
    ),
    dips: (options ?? []).flatMap(({ componentCode, quantity }) =>
      Array.from({ length: quantity }, () => componentCode),
    ),
  }
}

export const basketQueries = {
  priceProduct({ storeNo, delivered, product: input }: PriceProductQueryVariables, context: Context) {
    const { state, market } = context
    const products = productsOf(state, requireStore(context, storeNo))
    // Without portions the product itself is the only part. With portions, the first of them takes
    // that place and the outer product is not looked up.
    const [first = toPart(input, input.productSizeCode, products), ...others] = (input.portions ?? []).map(
      (portion) => toPart(portion, input.productSizeCode, products),
    )
    const price = priceChoice({
      parts: [first, ...others],
      sizeCode: input.productSizeCode,
      crust: input.crusts?.[0]?.componentCode,
    })
    if (!price) throw notAvailable(input.productSizeCode)

    const cents = price.cents * input.quantity
    // Rounded per unit before multiplying, just as `priceBasket` does for the pickup sale.
    const saving = delivered ? 0 : pickupSaving(first.product, price.cents) * input.quantity
    return {
      total: toHundredths(cents, market),
      displayTotal: formatPrice(cents, market),
      // No promotion, and not written as the app writes a price.
      displayPromoTotal: `${market.currency} ${(0).toFixed(market.decimals)}`,
      salePrice: saving > 0 ? toAmount(cents - saving, market) : null,
    }
  },
}

export const basketMutations = {
  validateBasket({ input }: ValidateBasketMutationVariables, context: Context) {
    const { state, market, customer } = context
    // Points that do not fill a whole reward are ignored, and a request without a customer has
    // none.
    const result = priceBasket(input, {
      market,
      products: productsOf(state, requireStore(context, input.header.storeNo)),
      vouchers: state.data.vouchers,
      rewardsAvailable: Math.floor((customer?.points ?? 0) / POINTS_PER_PIZZA),
    })
    // Kept under the basket's id, together with the input and the customer it was priced for.
    state.baskets.set(input.id, { ...result, input, customerId: customer?.id })

    // GraphQL needs `__typename` to tell lines from coupons in the mixed list. It is added to a
    // copy, so the stored basket stays without it.
    const lines = result.basket.lines.map((line) => ({ ...line, __typename: line.type }))
    return { ...result, basket: { ...result.basket, lines } }
  },
}
