import { readFileSync } from 'node:fs'
import { basename } from 'node:path'
import type { CodegenConfig } from '@graphql-codegen/cli'
import {
  type DocumentNode,
  type ExecutableDefinitionNode,
  type FieldDefinitionNode,
  isExecutableDefinitionNode,
  Kind,
  parse,
  print,
  visit,
} from 'graphql'
import upperFirst from 'lodash/upperFirst'

// Each .graphql file holds one definition and is named after the constant that it becomes. Operation names
// cannot serve for that: they are part of the wire format, and several documents share one.

type Source = { location?: string; document?: DocumentNode }
type Definition = { constant: string; node: ExecutableDefinitionNode }

const constantOf = (source: Source) => basename(source.location ?? '', '.graphql')

/** Names each operation after its file, so that `storeQuery` gets `StoreQuery` and `StoreQueryVariables`. */
const nameAfterFile = (source: Source): Source => ({
  ...source,
  document:
    source.document &&
    visit(source.document, {
      OperationDefinition: (node) => ({ ...node, name: { kind: Kind.NAME, value: constantOf(source) } }),
    }),
})

function fragmentsOf({ node }: Definition, all: Definition[]): Definition[] {
  const spreads: string[] = []
  visit(node, { FragmentSpread: (spread) => void spreads.push(spread.name.value) })
  const direct = all.filter(({ node: { name } }) => name && spreads.includes(name.value))
  return [...new Set(direct.flatMap((fragment) => [fragment, ...fragmentsOf(fragment, all)]))]
}

function printDocuments(sources: Source[]): string {
  const definitions = sources.flatMap((source) =>
    (source.document?.definitions ?? [])
      .filter(isExecutableDefinitionNode)
      .map((node) => ({ constant: constantOf(source), node })),
  )
  const fragments = definitions.filter(({ node }) => node.kind === Kind.FRAGMENT_DEFINITION)
  // Parsed here, because a phone reads JSON many times faster than it parses a query.
  const parsed = ({ node }: Definition) => {
    const [definition] = parse(print(node), { noLocation: true }).definitions
    return JSON.stringify(definition).replace(/[\\`$]/g, '\\$&')
  }
  const printOperation = (operation: Definition) => {
    const type = `Types.${upperFirst(operation.constant)}`
    const used = fragmentsOf(operation, fragments).map(({ constant }) => `,\${${constant}}`)
    return `export const ${operation.constant}: TypedDocumentNode<${type}, ${type}Variables> = lazyDocument(\`${parsed(operation)}${used.join('')}\`)`
  }

  return [
    "import type { TypedDocumentNode } from '@graphql-typed-document-node/core'",
    "import { lazyDocument } from '../lazyDocument'",
    "import type * as Types from './types'",
    ...fragments.map((fragment) => `const ${fragment.constant} = \`${parsed(fragment)}\``),
    ...definitions.filter((definition) => !fragments.includes(definition)).map(printOperation),
    '',
  ].join('\n')
}

// GraphQL makes the members of a union give `type` one scalar; TypeScript needs a literal on each to narrow.
const constants = new Set<string>()
const schema = readFileSync('src/graphql/schema.graphql', 'utf8').replace(
  /String! @constant\(value: "(\w+)"\)/g,
  (_field, value: string) => {
    constants.add(value)
    return `${value}Constant!`
  },
)

const EMPTY_SCALARS: Record<string, unknown> = { String: '', Int: 0, Float: 0, Boolean: false }

function emptyValueOf({ name, type }: FieldDefinitionNode): unknown {
  const value = type.kind === Kind.LIST_TYPE ? [] : EMPTY_SCALARS[print(type)]
  if (value === undefined) throw new Error(`${name.value}: ${print(type)} has no empty value`)
  return value
}

function printEmptyValues(): string {
  const rows = parse(schema).definitions.flatMap((type) => {
    if (type.kind !== Kind.OBJECT_TYPE_DEFINITION) return []
    const values = (type.fields ?? [])
      .filter(({ directives }) => directives?.some(({ name }) => name.value === 'orEmpty'))
      .map((field) => `${field.name.value}: ${JSON.stringify(emptyValueOf(field))}`)
    return values.length > 0 ? `  ${type.name.value}: { ${values.join(', ')} },\n` : []
  })
  return `export const emptyValues: Record<string, Record<string, unknown>> = {\n${rows.join('')}}\n`
}

// The types describe an answer as the app gets it, after `fillHolesLink`.
const filledSchema = schema.replace(/(?<!directive) @orEmpty/g, '!')

const OWN_PLUGINS: Record<string, (schema: unknown, sources: Source[]) => string> = {
  'documents-by-file': (_schema, sources) => printDocuments(sources),
  'empty-values': printEmptyValues,
}

const config: CodegenConfig = {
  schema: [filledSchema, ...[...constants].map((value) => `scalar ${value}Constant`)].join('\n'),
  documents: 'src/graphql/documents/**/*.graphql',
  config: {
    // Documents share operation names, and the scalars above make the `type` fields of a union differ.
    skipDocumentsValidation: {
      skipDuplicateValidation: true,
      ignoreRules: ['UniqueOperationNames', 'OverlappingFieldsCanBeMerged'],
    },
  },
  pluginLoader: (name) => {
    const plugin = Object.entries(OWN_PLUGINS).find(([own]) => name.endsWith(own))?.[1]
    return plugin ? { plugin } : import(name)
  },
  generates: {
    'src/graphql/generated/documents.ts': { plugins: ['documents-by-file'] },
    'src/graphql/generated/emptyValues.ts': { plugins: ['empty-values'] },
    'src/graphql/generated/types.ts': {
      plugins: ['typescript-operations'],
      documentTransforms: [{ transform: ({ documents }) => documents.map(nameAfterFile) }],
      config: {
        omitOperationSuffix: true,
        inlineFragmentTypes: 'inline',
        arrayInputCoercion: false,
        enumType: 'string-literal',
        strictScalars: true,
        scalars: {
          DateTime: 'string',
          ID: 'string',
          ...Object.fromEntries([...constants].map((value) => [`${value}Constant`, `'${value}'`])),
        },
      },
    },
  },
}

export default config
