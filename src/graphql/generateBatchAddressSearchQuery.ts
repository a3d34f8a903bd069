import type { TypedDocumentNode } from '@graphql-typed-document-node/core'
import { parse } from 'graphql'
import type { AddressSearchQuery, AddressSearchQueryVariables } from './generated/types'

export type BatchAddressMatch = Omit<AddressSearchQuery['deliverySearch'][number], 'media'>

/** The matches of address number `i` stand under `query<i>`. */
export type BatchAddressSearchQuery = Record<string, BatchAddressMatch[]>

const VARIABLES: Record<keyof AddressSearchQueryVariables, 'String' | 'String!'> = {
  buildingName: 'String',
  floorNo: 'String',
  unitNo: 'String',
  streetNo: 'String',
  streetName: 'String',
  suburb: 'String',
  postCode: 'String!',
}

const RAW_ADDRESS: Record<keyof NonNullable<BatchAddressMatch['rawAddress']>, true> = {
  buildingName: true,
  unitNo: true,
  streetNo: true,
  street: true,
  suburb: true,
  postCode: true,
  state: true,
  floorNo: true,
}
const SELECTION = `storeNo rawAddress { ${Object.keys(RAW_ADDRESS).join(' ')} }`

const declare = (suffix: string) =>
  Object.entries(VARIABLES)
    .map(([name, type]) => `$${name}${suffix}: ${type}`)
    .join(', ')

function search(suffix: string, selection: string) {
  const args = Object.keys(VARIABLES)
    .map((name) => `${name}: $${name}${suffix}`)
    .join(', ')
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
