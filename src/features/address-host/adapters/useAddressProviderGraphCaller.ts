/*
 * Lets the package run queries that report failure as a value instead of a rejection.
 */
import type { GraphCaller } from '#/packages/address-feature/host/hostServices'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { reportableMessage } from '#/services/errors/reportableMessage'

// For the package's log. Nothing shows it.
const reasonOf = (failure: unknown) =>
  (failure instanceof Error && reportableMessage(failure.message)) || 'An unexpected error occurred'

const GRAPH_CALLER: GraphCaller = {
  // The second handler covers a failed fetch only. A failure that is not an `Error`, or has no
  // reportable message, gets the general text.
  query: (document, { variables }) =>
    fetchQuery(document, variables).then(
      (data) => ({ data }),
      (failure) => ({ error: { reason: reasonOf(failure) } }),
    ),
}

export const useAddressProviderGraphCaller = () => GRAPH_CALLER
