/*
 * Turns the text of a suggesting field into a list of proposals, by one of two GraphQL queries
 * chosen by the type. Both query hooks run on every render, as React demands, and the one that is
 * not needed gets skipToken and sends nothing.
 */
import { skipToken, useQuery } from '@apollo/client/react'
import { deliveryStreetsQuery, deliverySuburbsQuery } from '#/graphql/generated/documents'
import type { Suggestion } from './displayFormats'

export type SuggestionType = 'street' | 'suburb'

/** What the form holds already. */
export type AutoSuggestData = { name?: string; postCode?: string; suburb?: string }

const MIN_TEXT_LENGTH = 3

/** The backend's proposals for exactly this text; never those for an earlier one. */
export function useSuggestions(
  type: SuggestionType,
  text: string,
  { postCode, suburb }: AutoSuggestData,
): Suggestion[] {
  const isLongEnough = text.length >= MIN_TEXT_LENGTH
  const asksStreets = isLongEnough && type === 'street'
  // With a postcode and a suburb both held, a city has been picked, so its shown text starts no
  // new search.
  const asksSuburbs = isLongEnough && type === 'suburb' && !(postCode && suburb)

  const streets = useQuery(
    deliveryStreetsQuery,
    asksStreets ? { variables: { street: text, postCode, suburb } } : skipToken,
  )
  const suburbs = useQuery(deliverySuburbsQuery, asksSuburbs ? { variables: { name: text } } : skipToken)

  // While the query loads, or when it ends without data, the list is empty.
  if (asksStreets && !streets.loading) return streets.data?.deliveryStreets ?? []
  if (asksSuburbs && !suburbs.loading) return suburbs.data?.deliverySuburbs ?? []
  return []
}
