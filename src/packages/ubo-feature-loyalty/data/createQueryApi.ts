import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'

export type LoyaltyClient = Pick<ApolloClient, 'query'>

type Answer<Data> = { failed: false; data: Data | undefined } | { failed: true; error: unknown }

export function createQueryApi(client: LoyaltyClient) {
  return {
    /** Never rejects: a refusal by the backend and a network failure both give a failed answer. */
    async getOne<Data, Variables extends OperationVariables>(
      query: TypedDocumentNode<Data, Variables>,
      variables: Variables,
    ): Promise<Answer<Data>> {
      try {
        const { data, error } = await client.query({ query, variables, fetchPolicy: 'no-cache' })
        return error ? { failed: true, error } : { failed: false, data }
      } catch (error) {
        return { failed: true, error }
      }
    },
  }
}
