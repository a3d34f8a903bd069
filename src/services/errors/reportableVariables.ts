import cloneDeepWith from 'lodash/cloneDeepWith'
import get from 'lodash/get'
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
  // Of the customer.
  'customerId',
  'email',
  'phoneNumber',
  'phone',
])

/** Where a name is the suburb that is looked for, or the customer's. Anywhere else it is a label, such as "Home". */
const namedRecords = (variables: unknown): unknown[] => [
  variables,
  get(variables, 'input'),
  get(variables, 'input.customer'),
]

/** A search for many addresses numbers its variables: `streetName0`. */
const withoutNumber = (field: unknown) => String(field).replace(/\d+$/, '')

/**
 * A request's variables or a screen's parameters as telemetry may have them: who the customer is and where they live is
 * covered up, at any depth. An empty value stays, as it may be what went wrong.
 */
export function reportableVariables(variables: unknown): unknown {
  const named = namedRecords(variables)
  return cloneDeepWith(variables, (value: unknown, field, owner) => {
    if (!value) return undefined
    const isPrivate = PRIVATE_FIELDS.has(withoutNumber(field)) || (field === 'name' && named.includes(owner))
    return isPrivate ? '(private)' : undefined
  })
}
