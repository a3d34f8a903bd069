/*
 * Types the outcome of a search as a union decided by `hasError`: `data` can be relied on only
 * once that is false, and a failure may lack a code.
 */
import type { Address } from './address'
import { type AddressSearchErrorCode, AddressSearchErrorCodes } from './addressErrorCodes'

export type AddressSearchResult<Data> =
  | { hasError: false; data: Data; errorCode?: undefined }
  | { hasError: true; data?: undefined; errorCode?: AddressSearchErrorCode }

export type AddressPrediction = {
  title: string
  subtitle: string
  addressId: string
  provider: string
  /** Present when the provider delivers the address together with the suggestion. */
  completeAddress?: Address
}

export type ProviderErrorLogger = (eventType: AddressSearchErrorCode, errorObject: unknown) => void

/**
 * `never` lets this object serve as the failure of a search for any data; being shared, it must
 * not be modified.
 */
export const searchProviderErrorResult: AddressSearchResult<never> = {
  hasError: true,
  errorCode: AddressSearchErrorCodes.UnknownErrorCallingSearchProvider,
}

export const noAddressFoundResult: AddressSearchResult<never> = {
  hasError: true,
  errorCode: AddressSearchErrorCodes.NoAddressFound,
}
