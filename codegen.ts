import { readFileSync } from 'node:fs'
import { basename } from 'node:path'
import type { CodegenConfig } from '@graphql-codegen/cli'
import {
  type DocumentNode,
  type ExecutableDefinitionNode,
  isExecutableDefinitionNode,
  Kind,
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
  const text = ({ node }: Definition) => print(node).replace(/\s+/g, ' ')
  const printOperation = (operation: Definition) => {
    const type = `Types.${upperFirst(operation.constant)}`
    const used = fragmentsOf(operation, fragments).map(({ constant }) => ` \${${constant}}`)
    return `export const ${operation.constant}: TypedDocumentNode<${type}, ${type}Variables> = parse(\`${text(operation)}${used.join('')}\`)`
  }

  return [
    "import type { TypedDocumentNode } from '@graphql-typed-document-node/core'",
    "import { parse } from 'graphql'",
    "import type * as Types from './types'",
    ...fragments.map((fragment) => `const ${fragment.constant} = '${text(fragment)}'`),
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

const config: CodegenConfig = {
  schema: [schema, ...[...constants].map((value) => `scalar ${value}Constant`)].join('\n'),
  documents: 'src/graphql/documents/**/*.graphql',
  // src/graphql/documents.test.ts validates the documents, against the schema as it stands.
  config: { skipDocumentsValidation: true },
  pluginLoader: (name) =>
    name.endsWith('documents-by-file')
      ? { plugin: (_schema: unknown, sources: Source[]) => printDocuments(sources) }
      : import(name),
  generates: {
    'src/graphql/generated/documents.ts': { plugins: ['documents-by-file'] },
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
