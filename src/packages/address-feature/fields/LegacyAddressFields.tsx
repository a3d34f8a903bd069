import { AddressFieldsRow } from './AddressFieldsRow'
import { type LegacyFormProps, useLegacyAddressFields } from './useLegacyAddressFields'

export function LegacyAddressFields(props: LegacyFormProps) {
  const { addressFields } = useLegacyAddressFields(props)
  return <AddressFieldsRow fields={addressFields} />
}
