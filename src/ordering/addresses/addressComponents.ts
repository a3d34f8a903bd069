import type {
  CustomerAddress,
  DeliveryAddressComponent,
} from '#/packages/address-feature/core/storedCustomerAddress'

type Components = readonly DeliveryAddressComponent[] | null | undefined

/** What the additional-field form reports, by component type. */
export type ValidationFields = Record<string, { value?: string | null; isValid?: boolean }>

/** Values by type; a later component overwrites an earlier one. */
export function toFieldRecord(components: Components): Record<string, string> {
  return Object.fromEntries((components ?? []).map(({ type, value }) => [type, value]))
}

export function getAddressComponentFromAddressComponents(components: Components, type: string) {
  return components?.find((component) => component.type === type)
}

/** @public @alias */
export const getAddressComponentFromDeliveryAddress = getAddressComponentFromAddressComponents

export function getGeocoderAddressComponentFromGeocoderAddressComponents<
  Component extends { types: readonly string[] },
>(components: readonly Component[] | null | undefined, type: string): Component | undefined {
  return components?.find(({ types }) => types.includes(type))
}

/** @public */
export function isValidAddress({ streetName, streetNo, suburb }: CustomerAddress): boolean {
  return Boolean(streetName && streetNo && suburb)
}

export function mapValidationFieldsToAddressComponents(
  fields: ValidationFields | null | undefined,
): DeliveryAddressComponent[] | undefined {
  return fields
    ? Object.entries(fields).map(([type, { value }]) => ({ type, value: value ?? '' }))
    : undefined
}

/** Replaces the components of some types with one that joins their values. Changes the list. */
function concatElementsInAddressComponent(
  components: DeliveryAddressComponent[],
  types: readonly string[],
  targetType: string,
  separator = ' ',
): DeliveryAddressComponent[] {
  const taken = types.flatMap((type) => {
    const index = components.findIndex((component) => component.type === type)
    return index < 0 ? [] : components.splice(index, 1)
  })
  components.push({ type: targetType, value: taken.map(({ value }) => value).join(separator) })
  return components
}

/** Merges the components that the market writes as one field. Changes the list. */
function overrideDeliveryAddressComponent(
  components: DeliveryAddressComponent[],
  market: string,
): DeliveryAddressComponent[] {
  if (market === 'JP')
    return concatElementsInAddressComponent(components, ['buildingName', 'unitNo'], 'buildingName')
  const hasBlockOrFloor = components.some(
    ({ type, value }) => (type === 'blockNo' || type === 'floorNo') && value,
  )
  return market === 'MY' && hasBlockOrFloor
    ? concatElementsInAddressComponent(components, ['blockNo', 'floorNo', 'unitNo'], 'unitNo', '/')
    : components
}

/** The components with what the customer typed in place of those of the same type. */
export function combineAddressComponents(
  components: DeliveryAddressComponent[],
  validated: Components,
  market: string,
): DeliveryAddressComponent[] {
  if (!validated) return components
  const untouched = components.filter(
    ({ type }) => !getAddressComponentFromAddressComponents(validated, type),
  )
  return overrideDeliveryAddressComponent([...untouched, ...validated], market)
}
