/*
 * Asks for the address type first and shows the Singapore fields only after that. A landed address
 * is asked just for its building name, a flat for its floor and unit as well. The type is also the
 * variant of the field set, so a change seeds the record again before the fields report.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { InlinePicker } from '#/components/pickers/InlinePicker'
import { useValidation } from '#/packages/address-feature/fields/useValidation'
import { BUILDING_TYPES, isBuildingType, type BuildingType } from '../form/buildingType'
import { PickerFrame } from '../form/PickerFrame'
import { FieldSet, type AdditionalFieldsProps } from './FieldSet'

export function AdditionalFieldsLayoutSg(props: AdditionalFieldsProps) {
  const { t } = useTranslation('delivery-address')
  const { isAlphaNumeric, isNumeric, isRequired } = useValidation()
  // While this is undefined no field set is mounted, so the owner gets neither a seed nor a
  // report.
  const [type, setType] = useState<BuildingType>()

  const isLanded = type === 'landed'
  // Required only while it is on screen, which is for a flat. For a landed address the seed marks
  // the floor and the unit as valid instead.
  const floor = {
    fieldName: 'floorNo',
    placeholder: t('Floor Number'),
    validationRules: [isNumeric, isRequired],
  }
  const unit = {
    fieldName: 'unitNo',
    placeholder: t('Unit Number'),
    validationRules: [isAlphaNumeric, isRequired],
  }
  // Has no rules, so it may stay empty, in line with its valid seed.
  const building = { fieldName: 'buildingName', placeholder: t('BuildingNameFieldPlaceholder') }

  // A picker shows its first row while nothing is chosen, and a row that shows already cannot be picked.
  const items = [
    { label: t('addressType'), value: '', disabled: true },
    ...BUILDING_TYPES.map((value) => ({ label: t(value), value })),
  ]

  // The seeds carry no values, so a floor of 5 typed for a flat is dropped on the change to
  // landed. The building's row has the same key in both lists: its field stays mounted, keeps its
  // text and reports it again.
  return (
    <>
      <PickerFrame>
        <InlinePicker
          accessibilityLabel={t('addressType')}
          items={items}
          selectedValue={type ?? ''}
          onValueChange={(value) => isBuildingType(value) && setType(value)}
        />
      </PickerFrame>
      {type && (
        <FieldSet
          {...props}
          variant={type}
          seed={{
            floorNo: { isValid: isLanded },
            unitNo: { isValid: isLanded },
            buildingName: { isValid: true },
          }}
          fields={isLanded ? [building] : [floor, unit, building]}
        />
      )}
    </>
  )
}
