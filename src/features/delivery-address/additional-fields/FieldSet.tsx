import castArray from 'lodash/castArray'
import { useEffect, useEffectEvent } from 'react'
import { View } from 'react-native'
import type { DeliveryAddressComponent } from '#/packages/address-feature/core/storedCustomerAddress'
import { styles } from '../form/styles'
import { AdditionalField, type AdditionalFieldProps } from './AdditionalField'
import type { AdditionalFieldsRecord } from './additionalFieldsRecord'

export type AdditionalFieldsProps = {
  testID?: string
  address?: DeliveryAddressComponent[]
  /** Replaces the owner's record. The fields on screen report right after it. */
  onInit?: (seed: AdditionalFieldsRecord) => void
  onChange: (report: AdditionalFieldsRecord) => void
}

export type Field = Omit<AdditionalFieldProps, 'address' | 'onChange' | 'reportKey'>

type Props = AdditionalFieldsProps & {
  /** Top to bottom; the fields of a nested list share a row. */
  fields: (Field | Field[])[]
  seed?: AdditionalFieldsRecord
  /** A change of it seeds the record again. */
  variant?: string
}

export function FieldSet({ fields, seed = {}, variant, onInit, ...shared }: Props) {
  return (
    <>
      <Seed key={variant} onMount={() => onInit?.(seed)} />
      {fields.map((entry) => {
        const row = castArray(entry)
        const isHidden = row.every((field) => field.hideWhenHasValue && isPrefilled(field, shared.address))
        return (
          <View key={row[0]?.fieldName} style={[styles.row, isHidden && styles.hidden]}>
            {row.map((field) => (
              <View key={field.fieldName} style={styles.cell}>
                <AdditionalField {...shared} {...field} reportKey={variant} />
              </View>
            ))}
          </View>
        )
      })}
    </>
  )
}

const isPrefilled = ({ fieldName }: Field, address?: DeliveryAddressComponent[]) =>
  Boolean(address?.find(({ type }) => type === fieldName)?.value)

// The fields' first sibling, because a parent's effect would run after theirs and wipe their reports.
function Seed({ onMount }: { onMount: () => void }) {
  const seed = useEffectEvent(onMount)
  useEffect(() => seed(), [])
  return null
}
