import { AddressFieldsRow } from './AddressFieldsRow'
import {
  type PreConfirmFormProps,
  usePreConfirmAddressFieldsContainer,
} from './usePreConfirmAddressFieldsContainer'

export function PreConfirmAddressFieldsContainer(props: PreConfirmFormProps) {
  const { addressFields } = usePreConfirmAddressFieldsContainer(props)
  return <AddressFieldsRow fields={addressFields} />
}
