import { readFileSync } from 'node:fs'
import path from 'node:path'
import { buildSchema, getOperationAST, isAbstractType, Kind, print, validate } from 'graphql'
import { generateBatchAddressSearchQuery } from './generateBatchAddressSearchQuery'
import * as documents from './generated/documents'
import { invalidQuery } from './invalidQuery'
import { lazyDocument } from './lazyDocument'
import { possibleTypes } from './possibleTypes'

const schema = buildSchema(readFileSync(path.join(__dirname, 'schema.graphql'), 'utf8'))

test.each(Object.entries(documents))('%s is valid against the schema', (_name, document) => {
  expect(validate(schema, document)).toEqual([])
})

test('a document is read from its JSON no sooner than it is needed', () => {
  const document = lazyDocument('no query')
  expect(() => document.definitions).toThrow('no query')
})

test('the invalid query is rejected', () => {
  expect(validate(schema, invalidQuery)).toHaveLength(1)
})

test("the client's list of unions is the schema's", () => {
  const unions = Object.values(schema.getTypeMap())
    .filter(isAbstractType)
    .map((union) => [union.name, schema.getPossibleTypes(union).map(({ name }) => name)])

  expect(possibleTypes).toEqual(Object.fromEntries(unions))
})

test('the menu query carries its ten fragments once each', () => {
  const { definitions } = documents.menuVarietyQuery
  expect(definitions.filter(({ kind }) => kind === Kind.FRAGMENT_DEFINITION)).toHaveLength(10)
})

test.each([
  [0, 'bulkAddressSearchQuery', 7, ['query']],
  [3, 'addressSearchQuery', 21, ['query0', 'query1', 'query2']],
])('a batch search for %i addresses is %s with %i variables', (count, name, variableCount, aliases) => {
  const document = generateBatchAddressSearchQuery(count)
  const operation = getOperationAST(document)

  expect(validate(schema, document)).toEqual([])
  expect(operation?.name?.value).toBe(name)
  expect(operation?.variableDefinitions).toHaveLength(variableCount)
  expect(print(document).match(/query\d*(?=: deliverySearch)/g)).toEqual(aliases)
})
