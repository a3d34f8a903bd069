import { ApolloLink } from '@apollo/client'
import { getOperationAST, Kind, type DocumentNode, type SelectionSetNode } from 'graphql'
import clone from 'lodash/clone'
import keyBy from 'lodash/keyBy'
import upperFirst from 'lodash/upperFirst'
import { tap } from 'rxjs'
import { emptyValues } from '#/graphql/generated/emptyValues'
import { possibleTypes } from '#/graphql/possibleTypes'

type Fields = Record<string, unknown>

const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null

/** Follows the document and not the data, so that a field which was not asked for stays absent. */
function fillHoles(document: DocumentNode, data: Fields): void {
  const fragments = keyBy(
    document.definitions.filter((definition) => definition.kind === Kind.FRAGMENT_DEFINITION),
    ({ name }) => name.value,
  )

  function fillValue(value: unknown, selectionSet: SelectionSetNode) {
    if (Array.isArray(value)) for (const entry of value) fillValue(entry, selectionSet)
    else if (isFields(value)) fillFields(value, String(value.__typename), selectionSet)
  }

  function fillFields(fields: Fields, type: string, { selections }: SelectionSetNode) {
    const empty = emptyValues[type]
    for (const selection of selections) {
      if (selection.kind === Kind.FIELD) {
        const { name, alias = name, selectionSet } = selection
        if (empty && name.value in empty) fields[alias.value] ??= clone(empty[name.value])
        if (selectionSet) fillValue(fields[alias.value], selectionSet)
      } else {
        const fragment = selection.kind === Kind.INLINE_FRAGMENT ? selection : fragments[selection.name.value]
        const on = fragment?.typeCondition?.name.value ?? type
        if (fragment && (on === type || on in possibleTypes)) fillFields(fields, type, fragment.selectionSet)
      }
    }
  }

  const root = getOperationAST(document)
  if (root) fillFields(data, upperFirst(root.operation), root.selectionSet)
}

/** Gives each field that the schema marks `@orEmpty` its empty value where the backend sent none. */
export const fillHolesLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap(({ data }) => {
      if (isFields(data)) fillHoles(operation.query, data)
    }),
  ),
)
