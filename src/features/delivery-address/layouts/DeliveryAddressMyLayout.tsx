/*
 * Draws a form whose fields depend on the building type and gathers their reports in one record.
 * Each field reports through merge, and an effect turns the record and the street type into an
 * address for the parent. The fields are not filled from the parent's address: this component
 * takes nothing but onChangeAddress from its props.
 */
import { Fragment, useEffect, useEffectEvent, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Picker } from '#/components/pickers/Picker'
import { useValidation } from '#/packages/address-feature/fields/useValidation'
import { AdditionalField } from '../additional-fields/AdditionalField'
import { isValidRecord, type AdditionalFieldsRecord } from '../additional-fields/additionalFieldsRecord'
import { FieldSet, type Field } from '../additional-fields/FieldSet'
import { useMalaysianFields } from '../additional-fields/useMalaysianFields'
import type { LayoutProps } from '../form/addressForm'
import type { BuildingType } from '../form/buildingType'
import { BuildingTypePicker } from '../form/BuildingTypePicker'
import { PickerFrame } from '../form/PickerFrame'
import { styles } from '../form/styles'
import { DEFAULT_STREET_TYPE, STREET_TYPES, toMalaysianAddress } from './malaysianAddress'

const MAX_POSTCODE_LENGTH = 6

/**
 * Derives the test ID from the field name, so "suburb" becomes "suburb.field".
 */
const identified = (field: Field): Field => ({ ...field, testID: `${field.fieldName}.field` })

export function DeliveryAddressMyLayout({ onChangeAddress }: LayoutProps) {
  const { t } = useTranslation('delivery-address')
  const { isNumeric, isRequired, maxLength } = useValidation()
  const [type, setType] = useState<BuildingType>('landed')
  const [streetType, setStreetType] = useState(DEFAULT_STREET_TYPE)
  const [record, setRecord] = useState<AdditionalFieldsRecord>()
  const { houseNumber, flatRows, building } = useMalaysianFields(type)

  // Calls the latest onChangeAddress without making it a dependency of the effect. As a
  // dependency, a function that is new on each render of the parent would run the effect again
  // each time.
  const handUp = useEffectEvent(onChangeAddress)
  // Until a field has reported there is no record and nothing goes up. The validity check ignores
  // the address it is offered and asks the record, which holds the validity of each field.
  useEffect(() => {
    if (record) handUp(toMalaysianAddress(record, streetType), () => isValidRecord(record))
  }, [record, streetType])

  // Builds on the held record and not on the one of this render, so that several reports before
  // the next render all survive. Spreading undefined adds nothing, which makes the first report
  // work too.
  const merge = (report: AdditionalFieldsRecord) => setRecord((held) => ({ ...held, ...report }))

  // Drops the whole record, or values of fields that the new type lacks would stay in the address.
  // The street type is kept.
  function startOver(newType: BuildingType) {
    setType(newType)
    setRecord(undefined)
  }

  const required = { isRequired: true, validationRules: [isRequired] }
  const suburb = { ...required, fieldName: 'suburb', placeholder: t('Suburb') }
  const postCode = {
    fieldName: 'postCode',
    placeholder: t('Post Code'),
    validationRules: [isNumeric, maxLength(MAX_POSTCODE_LENGTH)],
  }

  // The key on the Fragment changes with the building type, so React mounts the fields anew and
  // they start empty, in step with the dropped record.
  return (
    <View style={styles.addressContainer}>
      <BuildingTypePicker testID="address-type" type={type} onChange={startOver} />
      <Fragment key={type}>
        <View style={styles.row}>
          <View style={styles.cell}>
            <AdditionalField {...identified(houseNumber)} onChange={merge} />
          </View>
          <View style={styles.doubleCell} />
        </View>
        <FieldSet fields={flatRows.map((row) => row.map(identified))} onChange={merge} />
        <View style={styles.row}>
          <View style={styles.cell}>
            <PickerFrame>
              <Picker
                testID="street-type"
                accessibilityLabel={t('StreetType', 'Street Type')}
                useIOSDropdownPicker
                items={STREET_TYPES}
                selectedValue={streetType}
                onValueChange={setStreetType}
              />
            </PickerFrame>
          </View>
          <View style={styles.doubleCell}>
            <AdditionalField
              {...required}
              testID="street.field"
              fieldName="streetName"
              placeholder={t('Street')}
              onChange={merge}
            />
          </View>
        </View>
        <FieldSet fields={[identified(building), [suburb, postCode].map(identified)]} onChange={merge} />
      </Fragment>
    </View>
  )
}
