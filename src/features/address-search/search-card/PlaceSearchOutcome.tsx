import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { AddressSearchErrors } from '../errors/AddressSearchErrors'
import { AddressSearchResults } from './AddressSearchResults'
import type { PlaceSearch } from './usePlaceSearch'

type Props = { testID: string; search: PlaceSearch; onSelectAddress: (line: AddressLine) => void }

/** The predictions of a search, or the card for its error. */
export function PlaceSearchOutcome({ testID, search, onSelectAddress }: Props) {
  const { type, input, predictions, errorCode, isLoading } = search
  const hasError = errorCode !== undefined

  return (
    <>
      <AddressSearchResults
        testID={`${testID}.searchResults`}
        type={type}
        searchValue={input}
        addresses={predictions}
        // An error card spins for itself during a retry.
        isLoading={isLoading && !hasError}
        hasError={hasError}
        onSelectAddress={onSelectAddress}
      />
      <AddressSearchErrors
        testID={`${testID}.errors`}
        errorCode={errorCode}
        isLoading={isLoading}
        serviceMethod={type}
        onRetry={search.retry}
      />
    </>
  )
}
