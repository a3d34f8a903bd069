/*
 * Lists the offers that apply at a store, with their pictures, running times and linked items.
 * Each item code is looked up among products, vouchers and ingredients and turned into a priced
 * entry. Times are worked out from the sandbox clock in the store's own time.
 */
import type { OffersQueryVariables } from '#/graphql/generated/types'
import { storeTime, toIso } from '../chain/openingHours'
import { findIngredient } from '../data/ingredients'
import { picturePath } from '../pictures/picturePath'
import { formatPrice } from '../pricing/money'
import { findSize } from '../pricing/priceChoice'
import { type Context, requireStore } from './Context'
import { nutritionals } from './menuItems'

/**
 * Common shape for the three kinds of things an offer can name. Only products fill energy and
 * subItemCode, and cents is missing for a voucher whose deal has no price.
 */
type Linked = {
  itemType: string
  name: string
  url: string
  cents?: number
  energy?: string
  subItemCode?: string
}

/**
 * The first match wins, in the order product, voucher, ingredient, so a code shared between kinds
 * resolves to the earlier one. Products come from the full data rather than from one store's menu.
 */
function findLinked(code: string, { state: { data } }: Context): Linked | undefined {
  const product = data.products.find((entry) => entry.code === code)
  if (product) {
    return {
      itemType: 'Product',
      name: product.name,
      url: picturePath('products', code),
      cents: findSize(product)?.price,
      energy: `${nutritionals(product).energyKJ} kJ`,
      subItemCode: product.defaultSize,
    }
  }
  const voucher = data.vouchers.find((entry) => entry.code === code)
  if (voucher) {
    const cents = 'price' in voucher.deal ? voucher.deal.price : undefined
    return { itemType: 'Voucher', name: voucher.name, url: picturePath('vouchers', code), cents }
  }
  const ingredient = findIngredient(code)
  return (
    ingredient && {
      itemType: 'Ingredient',
      name: ingredient.name,
      url: picturePath('ingredients', code),
      cents: ingredient.price,
    }
  )
}

/**
 * Returns an empty list for an unknown code and a single object otherwise; the caller's flatMap
 * turns both into a flat list. A price of 0 is sent as null, just like a missing one.
 */
function offerItems(code: string, context: Context) {
  const linked = findLinked(code, context)
  if (!linked) return []
  const { itemType, name, url, cents, energy, subItemCode } = linked
  return {
    id: code,
    name,
    price: cents ? formatPrice(cents, context.market) : null,
    energy,
    image: { url, altText: name },
    linkedItem: { itemType, itemCode: code, subItemCode },
  }
}

export const offerQueries = {
  offers({ storeNo }: OffersQueryVariables, context: Context) {
    const now = storeTime(requireStore(context, storeNo), context.state.clock())
    // The hours count from the clock, so the window moves along with it. At noon, from -2 and
    // until 48 mean 10:00 today and noon two days later.
    const inHours = (hours: number) => toIso(now.plus({ hours }))

    // A missing onlyAt defaults to the requested store and so passes. For store 1001, an offer
    // with onlyAt 1002 or notAt 1001 is dropped.
    const offers = context.state.data.offers.filter(
      ({ onlyAt = storeNo, notAt }) => onlyAt === storeNo && notAt !== storeNo,
    )

    // The fields description, items and runs are taken out so that the spread does not pass them
    // on in their stored form.
    return offers.map(({ description, items, runs, ...offer }) => ({
      ...offer,
      isPretotypeOffer: false,
      disclaimers: [{ code: 'Stores', text: 'At participating stores, while stocks last.' }],
      items: items.flatMap((code) => offerItems(code, context)),
      media: {
        name: offer.name,
        description,
        banner: { url: picturePath('banners', offer.offerId), altText: offer.name },
        popUp: { url: picturePath('offers', offer.offerId), altText: offer.name },
      },
      additionalData: runs
        ? [
            { key: 'startDate', value: inHours(runs.from) },
            { key: 'endDate', value: inHours(runs.until) },
          ]
        : [],
    }))
  },
}
