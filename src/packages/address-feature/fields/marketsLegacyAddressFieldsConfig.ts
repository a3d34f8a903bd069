/*
 * Builds the older field set as a table with one entry per market code, where each entry holds the
 * same rows. The rows are spread from two presets, one for inputs that stay editable and one for
 * required values that are asked for when the address lacks them. useLegacyAddressFields passes
 * the table on to createAddressAttributeFields.
 */
import { MARKET_CODES } from '#/platform/settings/marketCodes'
import type { AddressFieldConfig } from './addressFieldConfig'

const FIELD = {
  viewModes: ['All'],
  width: 'Full',
  addressProviderHandlingRule: ['UseProviderValue'],
} as const
const EDITABLE = { ...FIELD, fieldInputHandling: 'Editable' } as const
const ASKED_WHEN_MISSING = {
  ...FIELD,
  fieldInputHandling: 'HideWhenHasValue',
  fieldValidationRules: [{ rule: 'isRequired' }],
} as const

/**
 * Some rows share a displayOrder, such as state, streetName and houseNumber at 5, so the order of
 * this list may matter between them.
 */
const baseLegacyAddressFields: readonly AddressFieldConfig[] = [
  { ...ASKED_WHEN_MISSING, attributeName: 'postcode', displayOrder: 6 },
  { ...ASKED_WHEN_MISSING, attributeName: 'state', displayOrder: 5 },
  { ...ASKED_WHEN_MISSING, attributeName: 'streetName', displayOrder: 5 },
  {
    ...EDITABLE,
    attributeName: 'houseNumber',
    fieldValidationRules: [{ rule: 'maxLength', ruleData: '40' }, { rule: 'isRequired' }],
    validationRulesApplyOnControlSelectValue: ['nonLanded'],
    displayOrder: 5,
  },
  {
    ...EDITABLE,
    attributeName: 'buildingName',
    fieldValidationRules: [{ rule: 'maxLength', ruleData: '40' }],
    validationRulesApplyOnControlSelectValue: ['nonLanded'],
    displayOrder: 6,
  },
  { ...ASKED_WHEN_MISSING, attributeName: 'suburb', displayOrder: 10 },
  {
    ...EDITABLE,
    attributeName: 'unitNumber',
    fieldValidationRules: [{ rule: 'maxLength', ruleData: '9' }],
    displayOrder: 1,
  },
]

const MARKETS = [...MARKET_CODES, 'LU', 'DK', 'KH']

/**
 * Each market points at the same array, so an edit for one reaches them all. A code outside
 * MARKETS finds undefined.
 */
export const marketsLegacyAddressFieldsConfig: Partial<
  Record<string, { InputFields: readonly AddressFieldConfig[] }>
> = Object.fromEntries(MARKETS.map((market) => [market, { InputFields: baseLegacyAddressFields }]))
