import cloneDeepWith from 'lodash/cloneDeepWith'

/** The schema's names for the parts of an address, its position, its id with a map service and the delivery note. */
const PRIVATE_FIELDS = new Set([
  'buildingName',
  'floorNo',
  'unitNo',
  'unitNumber',
  'streetNo',
  'streetNumber',
  'street',
  'streetName',
  'suburb',
  'postCode',
  'postalCode',
  'state',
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
])

/** A search for many addresses numbers its variables: `streetName0`. */
const withoutNumber = (field: unknown) => String(field).replace(/\d+$/, '')

/**
 * A request's variables as telemetry may have them: where the customer lives is covered up, at any depth. An empty
 * value stays, as it may be what went wrong.
 */
export function reportableVariables(variables: unknown): unknown {
  return cloneDeepWith(variables, (value: unknown, field, owner) => {
    if (!value || typeof value === 'object') return undefined
    // The search for a suburb calls what is typed a name. Further down, a name is a label.
    const isPrivate = PRIVATE_FIELDS.has(withoutNumber(field)) || (field === 'name' && owner === variables)
    return isPrivate ? '(private)' : undefined
  })
}
