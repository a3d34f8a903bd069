import { type DocumentNode, Kind } from 'graphql'
import once from 'lodash/once'

/** A document whose definitions, parsed by the generator, are read from their JSON when they are first needed. */
export function lazyDocument(json: string): DocumentNode {
  const definitions = once(() => JSON.parse(`[${json}]`) as DocumentNode['definitions'])
  return {
    kind: Kind.DOCUMENT,
    get definitions() {
      return definitions()
    },
  }
}
