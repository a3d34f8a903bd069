/*
 * Draws the extra fields that complete a found address, with one layout for each market. Most take
 * their fields from useCommonFields, while Japan builds its own with other labels and rules.
 * Layouts whose fields may all stay blank go through OptionalFields, which marks them valid in
 * advance. The Dutch one hands its fields straight to FieldSet, because a street number may still
 * have to be supplied.
 */
import { useTranslation } from 'react-i18next'
import { useValidation } from '#/packages/address-feature/fields/useValidation'
import { useFeatureBool } from '#/services/flags/useFeature'
import { FieldSet, type AdditionalFieldsProps, type Field } from './FieldSet'
import { useValidationJP } from './useValidationJP'

const MAX_NUMBER_LENGTH = 9

function useCommonFields() {
  const { t } = useTranslation('delivery-address')
  const { isRequired, maxLength } = useValidation()
  const validationRules = [maxLength(MAX_NUMBER_LENGTH)]

  return {
    /** Only for a street that was found without its house. */
    missingNumber: {
      fieldName: 'streetNo',
      placeholder: t('Street Number'),
      // No limit of length: even while hidden, the field judges a number that was found, such as "1289 - 1291".
      validationRules: [isRequired],
      isRequired: true,
      hideWhenHasValue: true,
    },
    unit: { fieldName: 'unitNo', placeholder: t('Unit Number'), validationRules },
    floor: { fieldName: 'floorNo', placeholder: t('Floor Number'), validationRules },
    building: { fieldName: 'buildingName', placeholder: t('BuildingNameFieldPlaceholder') },
  }
}

/**
 * Seeds each field as valid, so that a record made of the seed passes isValidRecord before
 * anything is typed. For unit and floor the seed is { unitNo: { isValid: true }, floorNo: {
 * isValid: true } }. Pass only fields that may stay blank.
 */
function OptionalFields({ fields, ...props }: AdditionalFieldsProps & { fields: Field[] }) {
  const seed = Object.fromEntries(fields.map(({ fieldName }) => [fieldName, { isValid: true }]))
  return <FieldSet {...props} fields={fields} seed={seed} />
}

export function AdditionalFieldsLayoutAu(props: AdditionalFieldsProps) {
  const { unit } = useCommonFields()
  return <OptionalFields {...props} fields={[unit]} />
}

export function AdditionalFieldsLayoutNl(props: AdditionalFieldsProps) {
  const { missingNumber, unit } = useCommonFields()
  // No seed here: the street number is compulsory, so it must not count as valid before it has
  // been judged.
  return <FieldSet {...props} fields={[missingNumber, unit]} />
}

export function AdditionalFieldsLayoutFr(props: AdditionalFieldsProps) {
  const { unit, building } = useCommonFields()
  return <OptionalFields {...props} fields={[unit, building]} />
}

export function AdditionalFieldsLayoutBe(props: AdditionalFieldsProps) {
  const { unit, floor, building } = useCommonFields()
  return <OptionalFields {...props} fields={[unit, floor, building]} />
}

export function AdditionalFieldsLayoutJp(props: AdditionalFieldsProps) {
  const { t } = useTranslation('delivery-address')
  const { maxLength } = useValidation()
  const { isNumeric } = useValidationJP()
  const mayEditBuilding = useFeatureBool('AutoCompleteDeliveryAddressFieldsDisplayCheckout')

  // The flag is turned round here: switched off, it makes disableWhenHasValue true, so a building
  // name that is already known is locked.
  const building = {
    fieldName: 'buildingName',
    placeholder: t('NewBuildingNameFieldPlaceholder', 'Building Name'),
    disableWhenHasValue: !mayEditBuilding,
  }
  const room = {
    fieldName: 'unitNo',
    placeholder: t('RoomNumberFieldPlaceholder', 'Room Number'),
    validationRules: [isNumeric, maxLength(MAX_NUMBER_LENGTH)],
  }
  return <OptionalFields {...props} fields={[building, room]} />
}
