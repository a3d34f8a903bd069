/*
 * Prices a whole basket and reports what could not be accepted. Lines are priced first, then
 * coupons are accepted, both are numbered, and the lines are placed in the coupons' slots. Only
 * after that are the discounts, the delivery fee and the pickup saving worked out in cents and
 * converted to the market's currency. A refused line becomes an error while the rest of the basket
 * is still priced.
 */
import round from 'lodash/round'
import sortBy from 'lodash/sortBy'
import sumBy from 'lodash/sumBy'
import type { ValidateBasketInput } from '#/graphql/generated/types'
import type { PricedResult } from '#/ordering/basket/basketRecords'
import type { Market } from '../data/markets'
import { HALF_AND_HALF, type Product, PRODUCTS } from '../data/products'
import { DELIVERY_FEE, MINIMUM_ORDER } from '../data/stores'
import type { Voucher } from '../data/vouchers'
import {
  acceptCoupons,
  type Coupon,
  couponDiscount,
  describeCoupon,
  fillSlots,
  type ValidationError,
} from './coupons'
import { describeLine, type Line, lineCents, priceLine } from './lines'
import { toAmount } from './money'
import { pickupSaving } from './priceChoice'

type Shop = { market: Market; products: Product[]; vouchers: Voucher[]; rewardsAvailable: number }

/** Also of a product that the store does not make. */
const nameOf = (productCode: string) =>
  [HALF_AND_HALF, ...PRODUCTS].find(({ code }) => code === productCode)?.name ?? productCode

/**
 * A line that cannot be made is reported and left out, so it counts towards neither the total nor
 * the numbering.
 */
function priceLines({ body }: ValidateBasketInput, products: Product[]) {
  const lines: Line[] = []
  const errors: ValidationError[] = []
  for (const input of body.lines) {
    const line = priceLine(input, products)
    if (line) lines.push(line)
    else
      errors.push({ code: 'productNotAvailable', message: `${nameOf(input.productCode)} is not available.` })
  }
  return { lines, errors }
}

/** Lines and coupons share one numbering. Gives the source of further numbers. */
function assignNumbers(lines: Line[], coupons: Coupon[]): () => number {
  // The 0 keeps an empty basket from starting at minus infinity.
  let last = Math.max(0, ...lines.map(({ itemNo }) => itemNo), ...coupons.map(({ couponNo }) => couponNo))
  const nextNumber = () => ++last
  for (const line of lines) line.itemNo ||= nextNumber()
  for (const coupon of coupons) coupon.couponNo ||= nextNumber()
  return nextNumber
}

function alcoholErrors(lines: Line[]): ValidationError[] {
  // The first half stands for a half-and-half pizza, which is enough to tell food from drink.
  const products = lines.map(({ parts }) => parts[0].product)
  const hasFood = products.some(({ section }) => !section.startsWith('Menu.Drinks'))
  return products.some(({ isAlcohol }) => isAlcohol) && !hasFood
    ? [{ code: 'alcoholNeedsFood', message: 'Alcohol is sold only with food.' }]
    : []
}

/** The pickup sale is exclusive: a basket with a voucher does not get it. */
function saleSaving({ header }: ValidateBasketInput, lines: Line[], coupons: Coupon[]): number {
  if (header.serviceMethod !== 'Pickup' || !header.allowAutoExclusiveCoupon || coupons.length > 0) return 0
  // The saving is rounded per unit and then multiplied: 10 percent of 1400 cents is 140, so two
  // units save 280.
  return sumBy(lines, ({ parts, price, quantity }) => pickupSaving(parts[0].product, price.cents) * quantity)
}

/** The total is the lines and surcharges, less the discount, plus the adjustments. It includes the tax. */
export function priceBasket(input: ValidateBasketInput, shop: Shop): PricedResult {
  const { market, products } = shop
  const { serviceMethod } = input.header
  const { lines, errors: lineErrors } = priceLines(input, products)
  const { coupons, errors: couponErrors } = acceptCoupons(input.body.coupons ?? [], {
    ...shop,
    serviceMethod,
  })
  // The numbers are assigned before `fillSlots` runs, because its arguments are evaluated first.
  // `loose` holds the lines that are listed on their own.
  const loose = fillSlots(coupons, lines, assignNumbers(lines, coupons))

  const discountOf = (coupon: Coupon) => couponDiscount(coupon, loose, products)
  const discount = sumBy(coupons, discountOf)
  const fee = serviceMethod === 'Delivery' && lines.length > 0 ? DELIVERY_FEE : 0
  const saving = saleSaving(input, lines, coupons)
  // Adds up every accepted line at its full price, including those in a deal, which is why the
  // deal's discount is subtracted here.
  const total = toAmount(sumBy(lines, lineCents) + fee - discount - saving, market)
  // The tax is already in the total, so it is divided out. At a rate of 0.1, a total of 14 gives
  // 12.73. The tax below is the remainder, 1.27, so that the two add up.
  const priceExcludingTaxes = round(total / (1 + market.taxRate), market.decimals)

  const entries = [
    ...loose.map((line) => describeLine(line, market)),
    ...coupons.map((coupon) => describeCoupon(coupon, discountOf(coupon), market)),
  ]

  return {
    basket: {
      id: input.id,
      lines: sortBy(entries, (entry) => (entry.type === 'BasketLine' ? entry.itemNo : entry.couponNo)),
      surcharges:
        fee > 0 ? [{ code: 'Order.Delivery', name: 'Delivery fee', price: toAmount(fee, market) }] : [],
      total,
      totalDiscount: toAmount(discount, market),
      minimumPrice: toAmount(MINIMUM_ORDER[serviceMethod], market),
      priceExcludingTaxes,
      taxes: [
        { code: 'Tax', name: market.taxName, amount: round(total - priceExcludingTaxes, market.decimals) },
      ],
      adjustments:
        saving > 0 ? [{ code: 'PickupSale', name: 'Pickup sale', amount: -toAmount(saving, market) }] : [],
    },
    validationErrors: [...lineErrors, ...couponErrors, ...alcoholErrors(lines)],
    showSalePrice: serviceMethod === 'Pickup',
  }
}
