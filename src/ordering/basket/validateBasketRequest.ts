/*
 * Turns the app's order, basket, payment and address into the variables of the validate-basket
 * mutation. The header is built first and decides whether there is a request at all. The basket is
 * then flattened twice, into lines and into vouchers that refer to those lines by number, and
 * waiting codes and redemptions join the vouchers. The mappers copy fields by name, so display
 * texts and prices stay behind.
 */
import times from 'lodash/times'
import type {
  BasketCouponInput,
  BasketHeaderInput,
  BasketLineInput,
  BasketPaymentInput,
  BasketPortionInput,
  IngredientChangeInput,
  SwapChangeInput,
  ValidateBasketMutationVariables,
} from '#/graphql/generated/types'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { getCurrentLanguage } from '#/services/language/translator'
import { getCountryCode } from '#/services/market/currentMarket'
import {
  mapStoredCustomerAddressToDeliveryAddress,
  mapStoredCustomerAddressToGlobalAddress,
} from '../addresses/basketAddresses'
import type { EveryField } from '../EveryField'
import type { BasketHeaderData } from '../order/orderHeader'
import type { IngredientChange, SwapChange } from '../product/customisedItem'
import type { BasketEntry, BasketLine, BasketPortion } from './basketRecords'
import { flattenBasketCoupons, flattenBasketLines } from './flattenBasket'

type Maybe<Value> = Value | null | undefined

export type PaymentProvider = { paymentMethod?: string; provider?: string }

/**
 * The waiting codes and redemptions are not yet entries of the basket. They are sent along with
 * the vouchers that are.
 */
type BasketToValidate = {
  lines: readonly BasketEntry[]
  pendingCoupons?: readonly string[]
  pendingLoyaltyCoupons?: number
}

// These two mappers keep null as null and absent as absent.
const toSwapInput = (change: Maybe<SwapChange>) =>
  change && ({ add: change.add, remove: change.remove } satisfies EveryField<SwapChangeInput>)
/**
 * An empty list is truthy and so stays an empty list, distinct from null.
 */
const toIngredientInputs = (changes: Maybe<IngredientChange[]>) =>
  changes &&
  changes.map(
    ({ action, code, quantity }) => ({ action, code, quantity }) satisfies EveryField<IngredientChangeInput>,
  )

/**
 * Unlike in a whole line, a null sauce or null options are sent as null here.
 */
function toPortionInput(half: BasketPortion): BasketPortionInput {
  return {
    productCode: half.productCode,
    sauce: toSwapInput(half.sauce),
    toppings: toIngredientInputs(half.toppings),
    options: toIngredientInputs(half.options),
  } satisfies EveryField<BasketPortionInput>
}

/**
 * The line's itemNo becomes its lineNo, the number by which vouchers point at it. An empty size
 * code is sent as null. A null crust, sauce or options turns undefined and so drops out of the
 * JSON, whereas null toppings and portions stay null.
 */
function mapBasketLineToValidateBasketLine(line: BasketLine): BasketLineInput {
  return {
    lineNo: line.itemNo,
    sizeCode: line.sizeCode || null,
    productCode: line.productCode,
    quantity: line.quantity,
    toppings: toIngredientInputs(line.toppings),
    base: toSwapInput(line.base) ?? undefined,
    sauce: toSwapInput(line.sauce) ?? undefined,
    portions: line.portions && line.portions.map(toPortionInput),
    options: toIngredientInputs(line.options) ?? undefined,
  } satisfies EveryField<BasketLineInput>
}

/**
 * Lines in voucher slots are sent as ordinary lines too. A COLA with itemNo 9 in a slot goes out
 * with lineNo 9, and its voucher lists 9 among the slot's products.
 */
export function mapBasketToValidateBasket(entries: Maybe<readonly BasketEntry[]>): BasketLineInput[] {
  return flattenBasketLines(entries).map(mapBasketLineToValidateBasketLine)
}

function mapPaymentProviderToBasketPayment(providers: readonly PaymentProvider[]): BasketPaymentInput[] {
  return providers.map(({ paymentMethod, provider }) => ({ paymentMethod, providerCode: provider }))
}

/**
 * Codes ONE and TWO, one redemption and one voucher give four coupons in that order. The defaults
 * stand in for undefined, so a basket without waiting coupons sends just its vouchers.
 */
function combineCoupons(
  vouchers: readonly BasketCouponInput[],
  pendingCodes: readonly string[] = [],
  pendingRedemptions = 0,
): BasketCouponInput[] {
  return [
    ...pendingCodes.map((code) => ({ code })),
    ...times(pendingRedemptions, () => ({ code: '', isLoyaltyRedemption: true })),
    ...vouchers,
  ]
}

/** The header of a validation; nothing until the order has a service method and a store. */
export function buildValidateBasketHeader(
  header: Maybe<BasketHeaderData>,
  address: Maybe<StoredCustomerAddress>,
  usesNewAddressModel: boolean,
): BasketHeaderInput | undefined {
  // A store number of 0 counts as no store.
  if (!header?.serviceMethod || !header.storeNo) return undefined
  // The time goes out just for a SELECT order, and otherwise null is sent even if the header holds
  // one. At most one address field is filled: the new model uses globalAddress, and for deliveries
  // alone, while the old one fills deliveryAddress whatever the service method.
  return {
    serviceMethod: header.serviceMethod,
    time: header.scheduleType === 'SELECT' ? header.time : null,
    storeNo: header.storeNo,
    globalAddress:
      usesNewAddressModel && header.serviceMethod === 'Delivery'
        ? mapStoredCustomerAddressToGlobalAddress(address, getCountryCode(), getCurrentLanguage())
        : undefined,
    deliveryAddress: usesNewAddressModel ? undefined : mapStoredCustomerAddressToDeliveryAddress(address),
    allowAutoExclusiveCoupon: header.allowAutoExclusiveCoupon,
  }
}

/**
 * The customer's provider takes precedence over the payment method. With neither, the list is
 * empty, not null.
 */
function buildPayment(provider: Maybe<PaymentProvider>, paymentMethod: Maybe<BasketPaymentInput>) {
  if (provider) return mapPaymentProviderToBasketPayment([provider])
  return paymentMethod ? [paymentMethod] : []
}

/** The variables of the validate-basket mutation; nothing while there is no order to validate. */
export function buildValidateBasketRequest(
  orderId: string,
  headerData: Maybe<BasketHeaderData>,
  basket: Maybe<BasketToValidate>,
  customerDetails: Maybe<{ provider?: Maybe<PaymentProvider> }>,
  paymentMethod: Maybe<BasketPaymentInput>,
  selectedDeliveryAddress: Maybe<StoredCustomerAddress>,
  usesNewAddressModel = false,
): ValidateBasketMutationVariables | undefined {
  const header = buildValidateBasketHeader(headerData, selectedDeliveryAddress, usesNewAddressModel)
  // A missing basket stops the request, but one with no lines does not: it is sent with an empty
  // list.
  if (!header || !basket) return undefined
  const { lines, pendingCoupons, pendingLoyaltyCoupons } = basket
  // The lines and the vouchers must be made from the same entries, or the product numbers in the
  // slots would point at lines that are not in the request. The sale price flag is a variable
  // beside the input, not a part of it.
  return {
    input: {
      id: orderId,
      header,
      body: {
        lines: mapBasketToValidateBasket(lines),
        coupons: combineCoupons(flattenBasketCoupons(lines), pendingCoupons, pendingLoyaltyCoupons),
      },
      payment: buildPayment(customerDetails?.provider, paymentMethod),
    },
    withSalePrice: headerData?.withSalePrice,
  }
}
