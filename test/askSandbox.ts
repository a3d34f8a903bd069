import type { TypedDocumentNode } from '@graphql-typed-document-node/core'
import { print } from 'graphql'
import type { Sandbox } from '../sandbox/createSandbox'
import { ORIGINS } from '../sandbox/origins'

type Asker = { market?: string; customerId?: string }

/** Sends a document straight to a sandbox and gives its data. Rejects with the first GraphQL error. */
export async function askSandbox<Data, Variables>(
  sandbox: Sandbox,
  document: TypedDocumentNode<Data, Variables>,
  variables: NoInfer<Variables>,
  { market = 'AU', customerId }: Asker = {},
): Promise<Data> {
  const response = await sandbox.fetch(`${ORIGINS.services}/graphql/${market}`, {
    method: 'POST',
    headers: customerId ? { authorization: `bearer ${sandbox.tokenFor(customerId)}` } : {},
    body: JSON.stringify({ query: print(document), variables: { ...variables, culture: `en-${market}` } }),
  })
  const { data, errors } = (await response.json()) as { data: Data; errors?: object[] }
  if (errors) throw Object.assign(new Error(), errors[0])
  return data
}
