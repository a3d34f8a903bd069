import type { TypedDocumentNode } from '@graphql-typed-document-node/core'
import { parse } from 'graphql'
import type { AddressSearchQuery } from './generated/types'

export type BatchAddressMatch = Omit<AddressSearchQuery['deliverySearch'][number], 'media'>

/** The matches of address number `i` stand under `query<i>`. */
export type BatchAddressSearchQuery = Record<string, BatchAddressMatch[]>

const FIELDS = ['buildingName', 'floorNo', 'unitNo', 'streetNo', 'streetName', 'suburb', 'postCode']
const SELECTION = 'storeNo rawAddress { buildingName unitNo streetNo street suburb postCode state floorNo }'

const declare = (suffix: string) =>
  FIELDS.map((field) => `$${field}${suffix}: String${field === 'postCode' ? '!' : ''}`).join(', ')

function search(suffix: string, selection: string) {
  const args = FIELDS.map((field) => `${field}: $${field}${suffix}`).join(', ')
  return `query${suffix}: deliverySearch(${args}) { ${selection} }`
}

/** One request that looks up `count` addresses, each from variables that end in its index. */
export function generateBatchAddressSearchQuery(
  count: number,
): TypedDocumentNode<BatchAddressSearchQuery, Record<string, string | null | undefined>> {
  if (count === 0) return parse(`query bulkAddressSearchQuery(${declare('')}) { ${search('', 'storeNo')} }`)

  const suffixes = Array.from({ length: count }, (_, index) => String(index))
  const searches = suffixes.map((suffix) => search(suffix, SELECTION))
  return parse(`query addressSearchQuery(${suffixes.map(declare).join(', ')}) { ${searches.join(' ')} }`)
}
