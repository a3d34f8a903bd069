import type { GraphQLFormattedError } from 'graphql'
import { customerDetailsQuery } from '#/graphql/generated/documents'
import type { CustomerDetailsQuery, CustomerDetailsQueryVariables } from '#/graphql/generated/types'
import { APOLLO_CLIENT } from './apolloClient'
import { getGraphQLErrors } from './backendFailure'

/** What a customer can do without for now. A name that could not be read would pass for one never given. */
const DISPENSABLE: unknown[] = ['loyalty', 'addresses', 'stores']

const isMinor = ({ path }: GraphQLFormattedError) => !path || DISPENSABLE.includes(path[1])

/** Gives null only when the backend says, without an error, that it knows no such customer. */
export async function fetchCustomer(
  variables: CustomerDetailsQueryVariables,
): Promise<CustomerDetailsQuery['customer']> {
  const { data, error }: { data?: CustomerDetailsQuery; error?: Error } = await APOLLO_CLIENT.query({
    query: customerDetailsQuery,
    variables,
    fetchPolicy: 'no-cache',
    errorPolicy: 'all',
    // What is answered to an older token says nothing of the one that is stored now.
    context: { queryDeduplication: false },
  })
  const customer = data?.customer ?? null
  if (error && !(customer && getGraphQLErrors(error).every(isMinor))) throw error
  return customer
}
