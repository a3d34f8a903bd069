import {
  addressUnusable,
  deliveryRefused,
  formFailed,
  lookupFailed,
  noPredictions,
  type SearchState,
} from '../../errors/searchFaults'
import { useFirstFault } from '../../errors/useFirstFault'

const RULES = [formFailed, lookupFailed, deliveryRefused, addressUnusable, noPredictions]

/** The error code of a search that has a correction form and a pin. */
export function useErrorCode(search: SearchState): string | undefined {
  return useFirstFault(RULES, search)
}
