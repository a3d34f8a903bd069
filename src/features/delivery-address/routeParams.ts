import type { AddressLine, DeliverySearchResult } from '#/ordering/addresses/addressRecords'
import type { CustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import type { ManualDeliveryAddress } from './form/addressForm'

/** A line that can become the order's address. A typed one names its street `streetName`. */
export type ResultLine = AddressLine<
  Partial<DeliverySearchResult> & {
    storeNo: number
    rawAddress: (DeliverySearchResult['rawAddress'] & Pick<CustomerAddress, 'streetName'>) | null
  }
>

/** A district of a Japanese postcode, still without a house number. */
export type ChomeLine = ResultLine

export type ChomeSelectParams = { address?: ManualDeliveryAddress } | undefined

export type AddressSearchResultsParams =
  | {
      address?: ManualDeliveryAddress
      /** Singapore's form has already settled on this address, which `storeNo` delivers to. */
      hasSingleAddress?: boolean
      storeNo?: number
      chome?: ChomeLine
    }
  | undefined
