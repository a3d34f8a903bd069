import type { CustomerAddress } from './storedCustomerAddress'

/** The values of an address under other names. A field without a name is left out. */
export function renameFields(
  address: CustomerAddress,
  names: Partial<Record<keyof CustomerAddress, string | null>>,
) {
  const values: Partial<Record<string, string | null>> = address
  return Object.fromEntries(
    Object.entries(names).flatMap(([field, name]) => (name ? [[name, values[field] ?? undefined]] : [])),
  )
}
