import type { Basket, ValidateBasketResult, ValidationError } from '#/ordering/basket/basketRecords'
import type { PaymentProvider } from '#/ordering/basket/validateBasketRequest'
import type { BasketHeaderData } from '#/ordering/order/orderHeader'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'

/** Why a request failed: the exception, the backend's error list, or a short text of our own. */
export type Failure = object | string

/** A basket handed in from outside the validation flow, such as a re-priced earlier order. */
export type BasketWithErrors = Basket & { validationErrors?: ValidationError[] | null }

/** What a pricing asked the backend for on top of the basket's own lines. */
export type Carried = { coupons: readonly string[]; rewards: number }

/** A validation's answer; without a store or service method it is made up on the device, and empty. */
export type ValidationAnswer = {
  validateBasket: Omit<ValidateBasketResult, 'basket'> & { basket: Basket }
  /** Absent from an answer that is made up: nothing was sent for it. */
  carried?: Carried
}

export type CustomerDetailsData = { emailAddress?: string; mobileNumber?: string; provider?: PaymentProvider }

export type VoucherSource = 'Offers' | 'Form' | 'CouponBox' | 'StoreOffers' | 'Link'

type VoucherOutcome = { voucherCode: string; source: VoucherSource; storeNo?: number; orderId: string }

export type VoucherAccepted = VoucherOutcome & { description?: string; value?: number; market: string }

export type VoucherDeclined = VoucherOutcome & { errorCode: string; errorMessage: string }

export type VoucherRequest = {
  voucherCode: string
  source: VoucherSource
  onVoucherSuccess: () => void
  reportVoucherAccepted?: (voucher: VoucherAccepted) => void
  reportVoucherDeclined?: (voucher: VoucherDeclined) => void
}

export type LoyaltyCouponRequest = {
  reportLoyaltyRedeemRequest?: (request: { variables: Record<string, unknown> }) => void
  reportLoyaltyVoucherAccepted?: () => void
  reportLoyaltyVoucherDeclined?: (refusal: { errorMessage: string }) => void
}

/** One slot of a voucher; `cached` once the products it can be swapped for were fetched. */
export type SwapSet = { voucherCode: string; itemNo: number; cached?: boolean }

/** What a customer chooses for an order, from its service method to its time, and the id it is priced under. */
export type OrderDetails = {
  orderId: string
  basketHeaderData?: BasketHeaderData
  currentStore?: StoreRecord
  originalStore?: StoreRecord
  selectedDeliveryAddress?: StoredCustomerAddress
  searchPickupStoreLocationId?: string
}

export type HistoryOrder = { orderId: string; pickUpOrDeliveryTime?: string }

export type StoreDistance = {
  storeNo: number
  storeName: string
  distanceInMeters: number
  timeInSeconds: number
}
