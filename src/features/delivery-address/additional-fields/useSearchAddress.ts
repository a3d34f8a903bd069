import { useAppSelector } from '#/state/hooks'
import { searchAddressSelector } from '#/state/selectors/customerSelectors'

/** The address that the search found and that waits for the customer to confirm it. */
export const useSearchAddress = () => useAppSelector(searchAddressSelector)
