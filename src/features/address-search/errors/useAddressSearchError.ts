/*
 * Finds the error code for a search card by running its rules through `useFirstFault`.
 */
import {
  addressUnusable,
  deliveryRefused,
  lookupFailed,
  noPredictions,
  type SearchState,
} from './searchFaults'
import { useFirstFault } from './useFirstFault'

/**
 * Order is priority: an incomplete address hides a refused delivery.
 */
const RULES = [lookupFailed, addressUnusable, deliveryRefused, noPredictions]

export function useAddressSearchError(
  search: Omit<SearchState, 'formError' | 'searchIsCompleted' | 'geoLocation'>,
): string | undefined {
  return useFirstFault(RULES, search)
}
