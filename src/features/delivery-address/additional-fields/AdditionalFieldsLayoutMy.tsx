/*
 * Puts a building type picker above the Malaysian address fields and lets the type decide which
 * rows appear. The type is also the variant of the field set, so a change seeds the owner's record
 * afresh and the fields on screen report again.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { suffixedId } from '#/components/testIds'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import { useValidation } from '#/packages/address-feature/fields/useValidation'
import type { BuildingType } from '../form/buildingType'
import { BuildingTypePicker } from '../form/BuildingTypePicker'
import { FieldSet, type AdditionalFieldsProps } from './FieldSet'
import { useMalaysianFields } from './useMalaysianFields'

const MAX_STREET_LENGTH = 50

export function AdditionalFieldsLayoutMy(props: AdditionalFieldsProps) {
  const { t } = useTranslation('delivery-address')
  const { isRequired, maxLength } = useValidation()
  const { reportSelectedLandedAddress, reportSelectedNonLandedAddress } = useReportAutoCompleteDelivery()
  // Starts with a type, so the fields are there at once and the landed report goes out on mount.
  const [type, setType] = useState<BuildingType>('landed')
  const { houseNumber, flatRows, building } = useMalaysianFields(type)

  const reportType = useEffectEvent(() =>
    type === 'landed' ? reportSelectedLandedAddress() : reportSelectedNonLandedAddress(),
  )
  // Depends on the type alone, so other renders report nothing. The void drops the return value,
  // which React would otherwise take for a cleanup function.
  useEffect(() => void reportType(), [type])

  // A found street is hidden, but its field stays mounted and reports the value, so it still
  // counts as filled in and reaches the order.
  const street = {
    fieldName: 'streetName',
    placeholder: t('Street Name'),
    validationRules: [isRequired, maxLength(MAX_STREET_LENGTH)],
    isRequired: true,
    hideWhenHasValue: true,
  }

  return (
    <>
      <BuildingTypePicker testID={suffixedId(props.testID, '.addressType')} type={type} onChange={setType} />
      <FieldSet {...props} variant={type} fields={[houseNumber, street, ...flatRows, building]} />
    </>
  )
}
