/*
 * Decides which vouchers a basket may use, which units they cover and how much they take off.
 * acceptCoupons comes first and makes coupons with open slots; fillSlots then writes lines into
 * those slots and returns the lines left loose; couponDiscount and describeCoupon read the result.
 * Before fillSlots has run, a voucher with slots counts as incomplete and gives no discount.
 */
import sumBy from 'lodash/sumBy'
import type { BasketCouponFields, BasketCouponInput, ServiceMethodEnum } from '#/graphql/generated/types'
import type { Market } from '../data/markets'
import type { Product } from '../data/products'
import { LOYALTY_REWARD, type Slot, type Voucher } from '../data/vouchers'
import { describeLine, type Line, lineCents } from './lines'
import { percentOf, toAmount } from './money'
import { findSize } from './priceChoice'

export type ValidationError = { code: string; message: string }

/**
 * A slot without a line is still open. A voucher with no slots at all is a discount on the loose
 * lines.
 */
export type Coupon = {
  input: BasketCouponInput
  voucher: Voucher
  couponNo: number
  slots: (Slot & { line?: Line })[]
}

type Rules = { vouchers: Voucher[]; serviceMethod: ServiceMethodEnum; rewardsAvailable: number }

const isReward = ({ voucher }: Coupon) => Boolean(voucher.isReward)

/**
 * The loyalty reward can be found whichever list is given, but a listed voucher with the same code
 * would win, as it comes first.
 */
export const findVoucher = (vouchers: Voucher[], code: string) =>
  [...vouchers, LOYALTY_REWARD].find((voucher) => voucher.code.toLowerCase() === code.trim().toLowerCase())

/**
 * Sections match by their beginning, so one slot can accept a family of sections.
 */
export const fitsSlot = (slot: Slot, product: Product) => product.section.startsWith(slot.section)

/**
 * An unknown product or size gives 0, and the slot then adds nothing to the amount covered.
 */
export function basePrice({ base }: Slot, products: Product[]): number {
  const product = products.find(({ code }) => code === base.productCode)
  return (product && findSize(product, base.sizeCode)?.price) ?? 0
}

function refusal(
  input: BasketCouponInput,
  voucher: Voucher,
  accepted: Coupon[],
  rules: Rules,
): ValidationError | undefined {
  // Counts the rewards accepted so far in this run: with one available, the second is refused.
  if (voucher.isReward && accepted.filter(isReward).length >= rules.rewardsAvailable) {
    return { code: '1024', message: 'You do not have enough points for this reward.' }
  }
  if (voucher.serviceMethod && voucher.serviceMethod !== rules.serviceMethod) {
    return {
      code: '1011',
      message: `Voucher ${input.code} is only valid for ${voucher.serviceMethod.toLowerCase()}.`,
    }
  }
  // Vouchers without slots all reckon with the same loose lines, so only one of them is let in.
  if (voucher.slots.length === 0 && accepted.some(({ slots }) => slots.length === 0)) {
    return { code: '1012', message: `Voucher ${input.code} cannot be combined with another discount.` }
  }
  return undefined
}

/** Sorts the vouchers sent into those that may be used and the reasons why the others may not. */
export function acceptCoupons(inputs: BasketCouponInput[], rules: Rules) {
  const coupons: Coupon[] = []
  const errors: ValidationError[] = []

  // Those already in the basket go first, so that a conflict refuses the newcomer.
  for (const input of [
    ...inputs.filter(({ couponNo }) => couponNo),
    ...inputs.filter(({ couponNo }) => !couponNo),
  ]) {
    const voucher = findVoucher(rules.vouchers, input.code)
    // Unless the request marks it as a redemption, the reward is reported as not found, just like
    // an unknown code.
    if (!voucher || (voucher === LOYALTY_REWARD && !input.isLoyaltyRedemption)) {
      errors.push({ code: '1010', message: `Voucher ${input.code} was not found.` })
      continue
    }
    const error = refusal(input, voucher, coupons, rules)
    // Slots are copied because fillSlots writes into them; otherwise the shared voucher would
    // carry lines from one basket to the next.
    if (error) errors.push(error)
    else
      coupons.push({
        input,
        voucher,
        couponNo: input.couponNo ?? 0,
        slots: voucher.slots.map((slot) => ({ ...slot })),
      })
  }
  return { coupons, errors }
}

/**
 * Puts one unit into each slot: of the line that the request names for it, else of the first loose line
 * that fits. Gives the lines that stay loose.
 */
export function fillSlots(coupons: Coupon[], lines: Line[], nextNumber: () => number): Line[] {
  let loose = lines

  function fill(slot: Coupon['slots'][number], candidates: Line[]) {
    // Every part of the line must fit the slot's section. A slot without a size compares the
    // line's size with itself, so any size will do.
    const line = candidates.find(
      ({ parts, price }) =>
        parts.every(({ product }) => fitsSlot(slot, product)) &&
        (slot.sizeCode ?? price.size.code) === price.size.code,
    )
    if (!line || slot.line) return
    slot.line = { ...line, quantity: 1 }
    // The unit in the slot keeps the item number, and the remainder gets a new one: a line of 3
    // becomes 1 in the slot and 2 loose.
    const rest = line.quantity > 1 ? [{ ...line, quantity: line.quantity - 1, itemNo: nextNumber() }] : []
    loose = loose.flatMap((other) => (other === line ? rest : [other]))
  }

  // The named lines of all coupons are placed before any slot takes what merely fits, so that one
  // deal does not use up a unit named for another.
  for (const { input, slots } of coupons) {
    slots.forEach((slot, index) => {
      const named = input.items?.find(({ voucherItemNo }) => voucherItemNo === index + 1)?.products ?? []
      fill(
        slot,
        loose.filter(({ itemNo }) => named.includes(itemNo)),
      )
    })
  }
  for (const slot of coupons.flatMap(({ slots }) => slots)) fill(slot, loose)
  return loose
}

const isIncomplete = ({ slots }: Coupon) => slots.some(({ line }) => !line)

export function couponDiscount(coupon: Coupon, loose: Line[], products: Product[]): number {
  if (isIncomplete(coupon)) return 0
  const { deal } = coupon.voucher
  // A slot covers no more than its base price: a product of 1400 on a base of 1000 counts as 1000,
  // and the customer pays the other 400.
  const covered =
    coupon.slots.length === 0
      ? sumBy(loose, lineCents)
      : sumBy(coupon.slots, (slot) => Math.min(slot.line?.price.size.price ?? 0, basePrice(slot, products)))

  if ('percentOff' in deal) return percentOf(covered, deal.percentOff)
  // With 1800 covered, a deal price of 1500 takes off 300, while an amount off stops at 1800.
  return 'amountOff' in deal ? Math.min(covered, deal.amountOff) : Math.max(0, covered - deal.price)
}

function couponStatus(coupon: Coupon, discount: number): string {
  if (isIncomplete(coupon)) return 'Incomplete'
  // A filled deal that saves nothing is not the best value, but a voucher without slots stays
  // complete even when there is nothing to discount.
  return discount === 0 && coupon.slots.length > 0 ? 'NotBestValue' : 'Complete'
}

/** The size that a slot asks for is part of the deal, and no upgrade. */
function withoutUpsize({ price, ...line }: Line): Line {
  const surcharges = price.surcharges.filter(({ code }) => code !== 'Component.Size')
  return { ...line, price: { ...price, surcharges } }
}

/**
 * Expects the discount that couponDiscount gave for this same coupon, as both the status and the
 * combo display depend on it.
 */
export function describeCoupon(coupon: Coupon, discount: number, market: Market): BasketCouponFields {
  const { voucher, couponNo, slots } = coupon
  return {
    type: 'BasketCoupon',
    couponNo,
    code: voucher.code,
    status: couponStatus(coupon, discount),
    discount: toAmount(discount, market),
    // Until a deal applies, its products are charged one by one and show their own prices.
    displayFormat: slots.length > 1 && discount > 0 ? 'combo' : null,
    media: { name: voucher.name, description: voucher.description },
    isLoyaltyRedemption: isReward(coupon),
    items: slots.map(({ prompt, line, sizeCode }, index) => ({
      itemNo: index + 1,
      hasPrompt: !line,
      hasSwaps: true,
      media: { prompt },
      lines: line ? [describeLine(sizeCode ? withoutUpsize(line) : line, market)] : [],
    })),
  }
}
