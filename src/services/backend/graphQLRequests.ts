import type {
  ApolloClient,
  DefaultContext,
  FetchPolicy,
  MutationFetchPolicy,
  OperationVariables,
  TypedDocumentNode,
} from '@apollo/client'
import noop from 'lodash/noop'
import { defer, from, type Observable } from 'rxjs'
import { APOLLO_CLIENT } from './apolloClient'

type QueryOptions<Variables> = {
  variables: NoInfer<Variables>
}

type MutationOptions<Variables> = QueryOptions<Variables> & {
  context?: DefaultContext
}

function dataOf<Data>({ data, error }: { data: Data | null | undefined; error?: Error }): Data {
  if (data === undefined || data === null) throw error ?? new Error('The answer carried no data')
  return data
}

/** Sends a query at once, subscribed or not, and emits its data. Unsubscribing does not abort it. */
export function graphQLQuery<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  { variables }: QueryOptions<Variables>,
  client: ApolloClient = APOLLO_CLIENT,
  fetchPolicy: FetchPolicy = 'no-cache',
): Observable<Data> {
  const answer = client
    .query<Data, OperationVariables>({
      query,
      variables,
      fetchPolicy,
      context: { queryDeduplication: false },
    })
    .then(dataOf<Data>)
  // The chain has already reported a failure that nobody subscribes to.
  answer.catch(noop)
  return from(answer)
}

/** Sends a mutation when subscribed, and emits its data. Unsubscribing does not abort it. */
export function graphQLMutation<Data, Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Data, Variables>,
  { variables, context = {} }: MutationOptions<Variables>,
  client: ApolloClient = APOLLO_CLIENT,
  fetchPolicy: MutationFetchPolicy = 'no-cache',
): Observable<Data> {
  return defer(() =>
    client.mutate<Data, OperationVariables>({ mutation, variables, context, fetchPolicy }).then(dataOf<Data>),
  )
}
