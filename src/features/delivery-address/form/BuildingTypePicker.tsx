/*
 * Lets the customer say whether the home is a house or a flat, with labels translated from the
 * building types themselves.
 */
import { useTranslation } from 'react-i18next'
import { Picker } from '#/components/pickers/Picker'
import { BUILDING_TYPES, isBuildingType, type BuildingType } from './buildingType'
import { PickerFrame } from './PickerFrame'

type Props = { testID?: string; type: BuildingType; onChange: (type: BuildingType) => void }

export function BuildingTypePicker({ testID, type, onChange }: Props) {
  const { t } = useTranslation('delivery-address')

  return (
    <PickerFrame>
      <Picker
        testID={testID}
        accessibilityLabel={t('addressType')}
        useIOSDropdownPicker
        items={BUILDING_TYPES.map((value) => ({ label: t(value), value }))}
        selectedValue={type}
        onValueChange={(value) => isBuildingType(value) && value !== type && onChange(value)}
      />
    </PickerFrame>
  )
}
