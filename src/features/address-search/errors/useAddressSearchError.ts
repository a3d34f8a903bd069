import {
  addressUnusable,
  deliveryRefused,
  lookupFailed,
  nothingFound,
  type SearchState,
} from './searchFaults'
import { useFirstFault } from './useFirstFault'

const RULES = [lookupFailed, addressUnusable, deliveryRefused, nothingFound]

export function useAddressSearchError(
  search: Omit<SearchState, 'formError' | 'searchIsCompleted' | 'geoLocation'>,
): string | undefined {
  return useFirstFault(RULES, search)
}
