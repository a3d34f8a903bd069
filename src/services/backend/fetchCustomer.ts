import type { GraphQLFormattedError } from 'graphql'
import pickBy from 'lodash/pickBy'
import { customerDetailsQuery } from '#/graphql/generated/documents'
import type { CustomerDetailsQuery, CustomerDetailsQueryVariables } from '#/graphql/generated/types'
import { APOLLO_CLIENT } from './apolloClient'
import { getGraphQLErrors } from './backendFailure'

/** What a customer can do without for now. A name that could not be read would pass for one never given. */
const DISPENSABLE: unknown[] = ['loyalty', 'addresses', 'stores']

const isMinor = ({ path }: GraphQLFormattedError) => !path || DISPENSABLE.includes(path[1])

type Customer = NonNullable<CustomerDetailsQuery['customer']>
export type AccountLists = Partial<Pick<Customer, 'addresses' | 'stores'>>

/** The lists that were read. One that failed looks empty, and an error without a path may be that of any. */
function readLists({ addresses, stores }: Customer, errors: readonly GraphQLFormattedError[]): AccountLists {
  return pickBy({ addresses, stores }, (list, name) =>
    errors.every(({ path }) => (path ? path[1] !== name : list.length > 0)),
  )
}

/** The customer is null only when the backend says, without an error, that it knows none. */
export async function fetchCustomer(
  variables: CustomerDetailsQueryVariables,
): Promise<{ customer: Customer | null; lists: AccountLists }> {
  const { data, error }: { data?: CustomerDetailsQuery; error?: Error } = await APOLLO_CLIENT.query({
    query: customerDetailsQuery,
    variables,
    fetchPolicy: 'no-cache',
    errorPolicy: 'all',
    // With deduplication, this could get the answer to a request that was sent with an older token.
    context: { queryDeduplication: false },
  })
  const customer = data?.customer ?? null
  const errors = error ? getGraphQLErrors(error) : []
  if (error && !(customer && errors.every(isMinor))) throw error
  return { customer, lists: customer ? readLists(customer, errors) : {} }
}
