import type { Address, GeoLocation } from '../core/address'
import { type AddressSearchErrorCode, AddressSearchErrorCodes } from '../core/addressErrorCodes'
import type { AddressPrediction, AddressSearchResult } from '../core/addressSearchResult'
import { showNoPredictionsError } from '../formatting/predictions'

/** A failure is a result, never a rejection. */
export type AddressSearchProvider = {
  isLoaded: boolean
  getPredictions: (input: string) => Promise<AddressSearchResult<AddressPrediction[]>>
  /** Absent when every prediction already carries its address. */
  getAddressByAddressId?: (addressId: string) => Promise<AddressSearchResult<Address>>
  getAddressByAddressLine: (line: string, near?: GeoLocation) => Promise<AddressSearchResult<Address>>
  getAddressesByGeolocation: (position: GeoLocation) => Promise<AddressSearchResult<Address[]>>
}

export const nullAddressSearchProvider: AddressSearchProvider = {
  isLoaded: false,
  getPredictions: async () => ({ hasError: false, data: [] }),
  getAddressByAddressId: async () => ({ hasError: true }),
  getAddressByAddressLine: async () => ({ hasError: true }),
  getAddressesByGeolocation: async () => ({ hasError: false, data: [] }),
}

/** The error that a search box shows for an answer. A short text that finds nothing is merely unfinished. */
export function getSearchErrors(
  input: string,
  minimumCharacters: number,
  result: AddressSearchResult<readonly unknown[]>,
): { errorCode: AddressSearchErrorCode } | undefined {
  if (result.hasError) {
    const { errorCode } = result
    return errorCode === AddressSearchErrorCodes.UnknownErrorCallingSearchProvider ? { errorCode } : undefined
  }
  return showNoPredictionsError(input, result.data, minimumCharacters)
    ? { errorCode: AddressSearchErrorCodes.NoPredictionsFound }
    : undefined
}
