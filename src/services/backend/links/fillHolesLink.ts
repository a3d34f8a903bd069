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

/** A field that has an empty value, or whose own fields may have. */
type Step = { key: string; empty: unknown; fillInside?: Filler }
type Filler = (value: unknown) => void

/**
 * Follows the document and not the data, so that a field which was not asked for stays absent. A menu holds
 * thousands of records of a few types, so what a type needs is worked out once.
 */
function fillHoles(document: DocumentNode, data: Fields): void {
  const fragments = keyBy(
    document.definitions.filter((definition) => definition.kind === Kind.FRAGMENT_DEFINITION),
    ({ name }) => name.value,
  )

  function stepsOf({ selections }: SelectionSetNode, type: string): Step[] {
    return selections.flatMap((selection) => {
      if (selection.kind === Kind.FIELD) {
        const { name, alias = name, selectionSet } = selection
        const empty = emptyValues[type]?.[name.value]
        if (empty === undefined && !selectionSet) return []
        return { key: alias.value, empty, fillInside: selectionSet && createFiller(selectionSet) }
      }
      const fragment = selection.kind === Kind.INLINE_FRAGMENT ? selection : fragments[selection.name.value]
      const on = fragment?.typeCondition?.name.value ?? type
      return fragment && (on === type || on in possibleTypes) ? stepsOf(fragment.selectionSet, type) : []
    })
  }

  function createFiller(selectionSet: SelectionSetNode, knownType?: string): Filler {
    const stepsByType: Record<string, Step[]> = {}

    return function fill(value) {
      if (Array.isArray(value)) return value.forEach(fill)
      if (!isFields(value)) return
      const type = knownType ?? String(value.__typename)
      for (const { key, empty, fillInside } of (stepsByType[type] ??= stepsOf(selectionSet, type))) {
        if (value[key] !== undefined && value[key] !== null) fillInside?.(value[key])
        else if (empty !== undefined) value[key] = clone(empty)
      }
    }
  }

  const root = getOperationAST(document)
  if (root) createFiller(root.selectionSet, upperFirst(root.operation))(data)
}

/** Gives each field that the schema marks `@orEmpty` its empty value where the backend sent none. */
export const fillHolesLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap(({ data }) => {
      if (isFields(data)) fillHoles(operation.query, data)
    }),
  ),
)
