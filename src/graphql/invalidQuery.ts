import type { TypedDocumentNode } from '@graphql-typed-document-node/core'
import { parse } from 'graphql'

/** Rejected by the backend on purpose, which is why the type generator must not see it. */
export const invalidQuery: TypedDocumentNode<unknown, Record<string, unknown>> = parse(
  'query InvalidQuery { nonExistentField }',
)
