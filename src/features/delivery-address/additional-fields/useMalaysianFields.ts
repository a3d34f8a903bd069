/*
 * Builds the address fields of a Malaysian home from its building type, with translated
 * placeholders and length rules. The caller gets them in three parts, so that it can place the
 * flat's rows between the others.
 */
import { useTranslation } from 'react-i18next'
import { useValidation } from '#/packages/address-feature/fields/useValidation'
import type { BuildingType } from '../form/buildingType'
import type { Field } from './FieldSet'

const MAX_LENGTH = 40

/** The fields that name a Malaysian house or flat, whichever way its street was found. */
export function useMalaysianFields(type: BuildingType) {
  const { t } = useTranslation('delivery-address')
  const rules = useValidation()

  const optional = (fieldName: string, key: string): Field => ({
    fieldName,
    placeholder: t(key),
    validationRules: [rules.maxLength(MAX_LENGTH)],
  })
  // Adds the isRequired rule and the isRequired flag together; a field needs both to be judged and
  // marked as compulsory.
  const required = (fieldName: string, key: string): Field => ({
    fieldName,
    placeholder: t(key),
    validationRules: [rules.isRequired, rules.maxLength(MAX_LENGTH)],
    isRequired: true,
  })

  // A landed house gets no flat rows and an optional building name. A flat gets one row of three
  // optional fields, and its building name becomes compulsory.
  const isLanded = type === 'landed'
  return {
    houseNumber: required('streetNo', 'Unit Number'),
    /** No row for a landed house. */
    flatRows: isLanded
      ? []
      : [
          [
            optional('blockNo', 'Block Number'),
            optional('floorNo', 'Floor number'),
            optional('unitNo', 'Unit'),
          ],
        ],
    building: (isLanded ? optional : required)('buildingName', 'Building Name'),
  }
}
