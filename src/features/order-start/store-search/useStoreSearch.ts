/*
 * Searches stores by text and gives back the results, the loading state and the errors. The text
 * is tidied and measured before a request is made, and useLatestRequest holds the state of that
 * request.
 */
import { storeSearchQuery } from '#/graphql/generated/documents'
import type { StoreSearchQuery } from '#/graphql/generated/types'
import { tidyText } from '#/packages/address-feature/core/addressText'
import { getGraphQLErrors } from '#/services/backend/backendFailure'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { useLatestRequest } from '#/services/backend/useLatestRequest'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'

/** Chinese and Japanese place names are often two characters long. */
const minimumLength = (market: string, language: string) =>
  market === 'TW' || (market === 'JP' && language === 'ja') ? 2 : 3

export function useStoreSearch() {
  const { COUNTRY } = useCountryConfig()
  const { language } = useLanguage()
  const [track, { data, loading, error }, reset] = useLatestRequest<StoreSearchQuery>()

  function query(text: string) {
    const searchString = tidyText(text)
    // Length is measured after tidying. Text that is too short sends nothing and leaves the
    // earlier results as they are: two characters do in TW, but not in JP with English.
    if (searchString.length < minimumLength(COUNTRY, language)) return
    void track(fetchQuery(storeSearchQuery, { searchString }, 'cache-first'))
  }

  // While an error stands, results are undefined, whatever data holds.
  return {
    query,
    results: error ? undefined : data?.storeSearch,
    loading,
    error: error && getGraphQLErrors(error),
    reset,
  }
}
