import cloneDeepWith from 'lodash/cloneDeepWith'
import { BACKEND_FIELD_NAMES, DISTANCE_FIELD_NAMES } from '#/packages/address-feature/core/backendFieldNames'

/** The fields of an address under each of their names, its position, its id with a map service and the delivery note. */
const PRIVATE_FIELDS = new Set<string | null>([
  ...Object.entries(BACKEND_FIELD_NAMES).flat(),
  ...Object.values(DISTANCE_FIELD_NAMES),
  'displayAddress',
  'display',
  'latitude',
  'longitude',
  'externalIdentifier',
  'deliveryInstructions',
  'instructions',
  // Of an address attribute, whose name stays.
  'value',
  // What is typed to find a store.
  'searchString',
  // Of a screen: the Japanese district that was chosen.
  'chome',
])

/** A search for many addresses numbers its variables: `streetName0`. */
const withoutNumber = (field: unknown) => String(field).replace(/\d+$/, '')

/**
 * A request's variables or a screen's parameters as telemetry may have them: where the customer lives is covered up,
 * at any depth. An empty value stays, as it may be what went wrong.
 */
export function reportableVariables(variables: unknown): unknown {
  return cloneDeepWith(variables, (value: unknown, field, owner) => {
    if (!value) return undefined
    // The search for a suburb calls what is typed a name. Further down, a name is a label.
    const isPrivate = PRIVATE_FIELDS.has(withoutNumber(field)) || (field === 'name' && owner === variables)
    return isPrivate ? '(private)' : undefined
  })
}
