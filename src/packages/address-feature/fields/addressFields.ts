import groupBy from 'lodash/groupBy'
import maxBy from 'lodash/maxBy'
import sortBy from 'lodash/sortBy'
import { type Address, type AddressViewMode, getAttributeValue } from '../core/address'
import type { AddressAttributeField, AddressFieldProps } from './addressAttributeField'
import {
  type AddressFieldConfig,
  type AddressFieldsTable,
  type FieldWidth,
  FREE_TEXT_FLAG,
  type MarketAddressFieldsConfig,
} from './addressFieldConfig'
import {
  type AddressRequirementConfig,
  addressRequirementMappingsByCountry,
} from './addressRequirementMappingsByCountry'
import { getAddressAttributeValidationConfig } from './addressRequirements'
import { getAttributeValueForm } from './attributeValueForms'
import { updateFieldsBasedOnSelectedControl } from './controlDropDown'
import { marketsAddressFieldsConfig } from './marketsAddressFieldsConfig'

/** "Stacked" gives every field a line of its own. */
export type FieldsLayout = 'Default' | 'Stacked'

const needsFreeText = (row: AddressFieldConfig) => row.flagDependency?.includes(FREE_TEXT_FLAG) ?? false

/** A row made for free text beats one made for this view, which beats one for every view. */
function bestCandidate(rows: AddressFieldConfig[], viewMode: AddressViewMode, isFreeTextEnabled: boolean) {
  const candidates = rows
    .filter(({ viewModes }) => viewModes.includes(viewMode) || viewModes.includes('All'))
    .filter((row) => isFreeTextEnabled || !needsFreeText(row))
  return maxBy(candidates, (row) => (needsFreeText(row) ? 2 : 0) + (row.viewModes.includes(viewMode) ? 1 : 0))
}

function getAddressAttributeFieldConfig(
  config: MarketAddressFieldsConfig | undefined,
  requirements: readonly AddressRequirementConfig[] | undefined,
  viewMode: AddressViewMode,
  isFreeTextEnabled: boolean,
  hideOptionalFields: boolean,
): AddressFieldConfig[] {
  function isAskedFor({ attributeName }: AddressFieldConfig): boolean {
    const requirement = requirements?.find(({ attribute }) => attribute === attributeName)
    const rules =
      requirement && getAddressAttributeValidationConfig(requirement, viewMode)?.attributeValidationRules
    if (!rules) return false
    return !hideOptionalFields || !rules.includes('Optional') || rules.includes('ManualInputAllowed')
  }

  return Object.values(groupBy(config?.InputFields, (row) => row.attributeName))
    .flatMap((rows) => bestCandidate(rows, viewMode, isFreeTextEnabled) ?? [])
    .map((row) => (isAskedFor(row) ? row : { ...row, fieldInputHandling: 'DontShow' }))
}

/** The one row in force for each of the market's attributes. */
export function getAddressConfigBasedOnViewMode(
  market: string,
  viewMode: AddressViewMode,
  isFreeTextEnabled: boolean,
  hideOptionalFields: boolean,
  table: AddressFieldsTable = marketsAddressFieldsConfig,
): AddressFieldConfig[] {
  const requirements = addressRequirementMappingsByCountry[market]
  return getAddressAttributeFieldConfig(
    table[market],
    requirements,
    viewMode,
    isFreeTextEnabled,
    hideOptionalFields,
  )
}

function widthOf(row: AddressFieldConfig, hideOptionalFields: boolean, layout: FieldsLayout): FieldWidth {
  if (layout === 'Stacked') return 'Full'
  return (hideOptionalFields && row.widthOptionalFieldsHidden) || row.width
}

type FieldOptions = {
  address: Address | undefined
  onChange: AddressFieldProps['onChange']
  market: string
  hideOptionalFields: boolean
  layout: FieldsLayout
}

function toAddressAttributeFields(
  rows: AddressFieldConfig[],
  options: FieldOptions,
): AddressAttributeField[] {
  const { address, onChange, market, hideOptionalFields, layout } = options
  return sortBy(rows, (row) => row.displayOrder).map((row) => ({
    addressAttributeName: row.attributeName,
    fieldInputHandling: row.fieldInputHandling,
    initialFieldInputHandling: row.fieldInputHandling,
    fieldValidationRules: row.fieldValidationRules,
    initialFieldValidationRules: row.fieldValidationRules,
    wording: getAttributeValueForm(market, row.attributeName)?.wording,
    addressProviderHandlingRule: row.addressProviderHandlingRule,
    validationRulesApplyOnControlSelectValue: row.validationRulesApplyOnControlSelectValue,
    inputWidth: widthOf(row, hideOptionalFields, layout),
    initialValue: row.addressProviderHandlingRule.includes('UseProviderValue')
      ? (getAttributeValue(address?.attributes ?? [], row.attributeName) ?? '')
      : '',
    onChange,
  }))
}

/** The fields in display order, hidden ones included: see `addressFieldIsVisible`. */
export function createAddressAttributeFields(
  address: Address | undefined,
  onChange: AddressFieldProps['onChange'],
  hideOptionalFields: boolean,
  isFreeTextEnabled: boolean,
  selectedValue: string | undefined,
  market: string,
  viewMode: AddressViewMode,
  table: AddressFieldsTable = marketsAddressFieldsConfig,
  layout: FieldsLayout = 'Default',
): AddressAttributeField[] {
  const rows = getAddressConfigBasedOnViewMode(market, viewMode, isFreeTextEnabled, hideOptionalFields, table)
  const fields = toAddressAttributeFields(rows, { address, onChange, market, hideOptionalFields, layout })

  const dropDown = table[market]?.fieldsControlDropDown
  return selectedValue && dropDown
    ? updateFieldsBasedOnSelectedControl(selectedValue, fields, dropDown)
    : fields
}

export function addressFieldIsVisible({
  fieldInputHandling,
  initialValue,
}: Pick<AddressFieldProps, 'fieldInputHandling' | 'initialValue'>): boolean {
  return fieldInputHandling !== 'DontShow' && !(fieldInputHandling === 'HideWhenHasValue' && initialValue)
}
