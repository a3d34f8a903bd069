import type { FetchPolicy, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { APOLLO_CLIENT } from './apolloClient'

/** A query's answer, fresh from the backend unless another policy is given. Rejects on any failure. */
export async function fetchQuery<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  variables: NoInfer<Variables>,
  fetchPolicy: FetchPolicy = 'no-cache',
): Promise<Data> {
  const { data } = await APOLLO_CLIENT.query<Data, Variables>({ query, variables, fetchPolicy })
  if (!data) throw new Error('The answer holds no data')
  return data
}
