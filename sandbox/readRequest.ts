/*
 * Turns the arguments of a `fetch` call into a plain record, and reads GraphQL bodies.
 * `readRequest` adds the operation, its fields and its variables when the path starts with
 * `/graphql/`. It does so through `describeOperation`, which swallows the errors that
 * `parseGraphqlBody` throws.
 */
import { getOperationAST, Kind, parse } from 'graphql'
import * as v from 'valibot'
import type { ReceivedRequest } from './state'

const graphqlBody = v.object({
  query: v.string(),
  operationName: v.nullish(v.string()),
  variables: v.nullish(v.record(v.string(), v.unknown())),
})

/** Throws when the body is not a GraphQL request. */
export function parseGraphqlBody(body: string) {
  const { query, operationName, variables } = v.parse(graphqlBody, JSON.parse(body))
  const document = parse(query)
  // The operation is null when the name matches none, or when there are several and no name is
  // given.
  return { document, operationName, operation: getOperationAST(document, operationName), variables }
}

function describeOperation(body: string): Partial<ReceivedRequest> {
  try {
    const { operation, variables } = parseGraphqlBody(body)
    // Lists top-level fields by their real names, not their aliases, and skips fragments.
    return {
      operation: operation?.name?.value,
      fields: operation?.selectionSet.selections.flatMap((field) =>
        field.kind === Kind.FIELD ? [field.name.value] : [],
      ),
      variables: variables ?? {},
    }
  } catch {
    // The GraphQL route tells the sender what is wrong with it.
    return {}
  }
}

async function readBody(body: RequestInit['body']): Promise<string> {
  return typeof body === 'string' ? body : new Response(body).text()
}

/** The arguments of `fetch` as a plain record that can be kept and compared. */
export async function readRequest(input: RequestInfo | URL, init?: RequestInit): Promise<ReceivedRequest> {
  // A `URL` object has `href` but no `url`, so only a `Request` passes this test.
  const original = typeof input === 'object' && 'url' in input ? input : undefined
  const url = new URL(typeof input === 'object' && 'url' in input ? input.url : input.toString())
  const headers: Record<string, string> = {}
  // Headers in `init` replace those of the request altogether, as in `fetch`.
  new Headers(init?.headers ?? original?.headers).forEach((value, name) => (headers[name] = value))
  // Reading a request's own body uses it up.
  const body = init?.body ? await readBody(init.body) : ((await original?.text()) ?? '')

  return {
    url: url.href,
    method: (init?.method ?? original?.method ?? 'GET').toUpperCase(),
    headers,
    body,
    ...(url.pathname.startsWith('/graphql/') && describeOperation(body)),
  }
}
