import type { BasketCouponFields, BasketLineFields, ValidateBasketMutation } from '#/graphql/generated/types'
import type { SwapChange } from '../product/customisedItem'

// What the backend returns holds every field, null where there is nothing. What the device builds holds only
// what was chosen. The two are told apart, so never fill an absent field with null.

type LineMedia = Pick<BasketLineFields['media'], 'name'> & Partial<BasketLineFields['media']>

/** A record of an answer as the device builds it: `Own` in its own form, and the rest only where it was chosen. */
type Built<Answered, Own> = Own & Partial<Omit<Answered, keyof Own>>

type Contents = { productCode: string; media: LineMedia; sauce?: SwapChange | null }

/** One half of a half-and-half pizza. */
export type BasketPortion = Built<NonNullable<BasketLineFields['portions']>[number], Contents>

export type BasketLine = Built<
  BasketLineFields,
  Contents &
    Pick<BasketLineFields, 'itemNo' | 'quantity' | 'totalPrice'> & {
      /** A "ProductLine" belongs to a placed order: it is shown like the others, but cannot be changed. */
      type: BasketLineFields['type'] | 'ProductLine'
      base?: SwapChange | null
      portions?: BasketPortion[] | null
    }
>

/** One slot of a voucher, with the lines that fill it. */
export type BasketCouponItem = Omit<BasketCouponFields['items'][number], 'lines'> & { lines: BasketLine[] }

/** Both numbers are given for a line that fills a voucher's slot. */
export type VoucherSlot = { voucherNo?: number; voucherItemNo?: number }

export type BasketCoupon = Omit<BasketCouponFields, 'items'> & { items: BasketCouponItem[] }

export type BasketEntry = BasketLine | BasketCoupon

export type ValidateBasketResult = NonNullable<ValidateBasketMutation['validateBasket']>
export type ValidationError = ValidateBasketResult['validationErrors'][number]

type PricedBasket = NonNullable<ValidateBasketResult['basket']>

/** A validation's result that does hold a basket. */
export type PricedResult = Omit<ValidateBasketResult, 'basket'> & { basket: PricedBasket }

export type Surcharge = PricedBasket['surcharges'][number]

/** The basket as last priced, with any changes since. A `total` of null waits for its price. */
export type Basket = Pick<PricedBasket, 'id' | 'surcharges' | 'total' | 'totalDiscount'> &
  Partial<Omit<PricedBasket, 'lines'>> & { lines: BasketEntry[] }
