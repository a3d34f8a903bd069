import { type DocumentNode, Kind, parse } from 'graphql'
import once from 'lodash/once'

/** A document that is parsed when it is first read. */
export function lazyDocument(text: string): DocumentNode {
  const definitions = once(() => parse(text, { noLocation: true }).definitions)
  return {
    kind: Kind.DOCUMENT,
    get definitions() {
      return definitions()
    },
  }
}
