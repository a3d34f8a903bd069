import {
  addressUnusable,
  deliveryRefused,
  formFailed,
  lookupFailed,
  nothingFound,
  type SearchState,
} from '../../errors/searchFaults'
import { useFirstFault } from '../../errors/useFirstFault'

const RULES = [formFailed, lookupFailed, deliveryRefused, addressUnusable, nothingFound]

/** The error code of a search that has a correction form and a pin. */
export function useErrorCode(search: SearchState): string | undefined {
  return useFirstFault(RULES, search)
}
