import { DateTime } from 'luxon'
import type { SaveVoucherMutationVariables, SwapSetProductsQueryVariables } from '#/graphql/generated/types'
import { toIso } from '../chain/openingHours'
import { productsOf } from '../chain/productsOf'
import type { SavedVoucher } from '../data/customers'
import type { Voucher } from '../data/vouchers'
import { basePrice, findVoucher, fitsSlot } from '../pricing/coupons'
import { toAmount } from '../pricing/money'
import { type Context, refuse, requireCustomer, requireStore } from './Context'

const SAVED_FOR_DAYS = 30

const marketTime = ({ state, market }: Context) =>
  DateTime.fromMillis(state.clock(), { zone: market.timeZone })

function requireVoucher({ state }: Context, code: string): Voucher {
  const voucher = findVoucher(state.data.vouchers, code)
  if (!voucher) throw refuse('VOUCHER_NOT_FOUND', `Voucher ${code} was not found.`)
  return voucher
}

function worth({ deal }: Voucher, { market }: Context) {
  if ('percentOff' in deal) return { type: 'Percentage', value: deal.percentOff }
  if ('amountOff' in deal) return { type: 'Amount', value: toAmount(deal.amountOff, market) }
  return { type: 'FixedPrice', value: toAmount(deal.price, market) }
}

function describeSaved(
  { code, expiresInDays, firstSeenDate, remainingUses }: SavedVoucher,
  context: Context,
) {
  const voucher = requireVoucher(context, code)
  const expiryDate = toIso(marketTime(context).plus({ days: expiresInDays }).endOf('day'))
  return {
    voucherCode: voucher.code,
    ...worth(voucher, context),
    expiryDate,
    displayExpiryDate: expiryDate,
    firstSeenDate,
    conditions: {
      forPickup: voucher.serviceMethod !== 'Delivery',
      forDelivery: voucher.serviceMethod !== 'Pickup',
      isRestrictedUse: remainingUses !== undefined,
      restrictions: remainingUses === undefined ? null : { remainingUses },
    },
    media: {
      name: voucher.name,
      description: voucher.description,
      disclaimer: 'Valid for [ServiceMethod] until [Expiry].',
    },
  }
}

export const voucherQueries = {
  swapSetProducts({ storeNo, voucherCode, itemNo }: SwapSetProductsQueryVariables, context: Context) {
    const products = productsOf(context.state, requireStore(context, storeNo))
    const slot = requireVoucher(context, voucherCode).slots[itemNo - 1]
    if (!slot) return []

    const covered = basePrice(slot, products)
    const surchargeOf = (cents: number) => ({
      hasSurcharge: cents > covered,
      surcharge: toAmount(Math.max(0, cents - covered), context.market),
    })
    return products
      .filter((product) => fitsSlot(slot, product))
      .map((product) => {
        const sizes = product.sizes
          .filter(({ code }) => (slot.sizeCode ?? code) === code)
          .map(({ code, price }) => ({ code, ...surchargeOf(price) }))
        const defaultSize = slot.sizeCode ?? product.defaultSize
        return {
          hasSurcharge: false,
          ...sizes.find(({ code }) => code === defaultSize),
          code: product.code,
          type: 'Product',
          defaultSize,
          baseProduct: slot.base,
          sizes,
          filterSizes: Boolean(slot.sizeCode),
        }
      })
  },

  savedVouchers: (_args: unknown, context: Context) =>
    requireCustomer(context).vouchers.map((saved) => describeSaved(saved, context)),
}

export const voucherMutations = {
  saveVoucher({ voucherCode }: SaveVoucherMutationVariables, context: Context) {
    const { vouchers } = requireCustomer(context)
    const { code } = requireVoucher(context, voucherCode)
    if (vouchers.some((saved) => saved.code === code)) {
      throw refuse('VOUCHER_ALREADY_SAVED', `Voucher ${code} is already saved.`)
    }
    vouchers.push({ code, expiresInDays: SAVED_FOR_DAYS })
    return { success: true }
  },

  couponBoxItemsSeen(_args: unknown, context: Context) {
    for (const saved of requireCustomer(context).vouchers) saved.firstSeenDate ??= toIso(marketTime(context))
    return true
  },
}
