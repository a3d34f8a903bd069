/*
 * Describes, market by market, the rows from which the address form builds its inputs. Each row
 * names an attribute, the view modes and flag it belongs to, how it treats a value that the
 * address already has, its width, its place and its validation rules. An attribute may have
 * several rows, since flagged and unflagged layouts are listed side by side. The container hook
 * looks up a market here and hands the whole table to createAddressAttributeFields. TW and MY also
 * have a drop-down whose options list the attributes to show.
 */
import type { ByMarket } from '#/platform/settings/marketCodes'
import type { AddressAttributeName } from '../core/addressAttributeNames'
import {
  type AddressFieldConfig,
  type FieldInputHandling,
  type FieldValidationRule,
  type FieldWidth,
  FREE_TEXT_FLAG,
  type MarketAddressFieldsConfig,
} from './addressFieldConfig'

/**
 * The part of a row that says where it applies, kept apart so that one constant can be spread into
 * many rows.
 */
type Scope = Pick<AddressFieldConfig, 'viewModes' | 'flagDependency'>

const ALL: Scope = { viewModes: ['All'] }
const MAP: Scope = { viewModes: ['Map'] }
/**
 * Adds the flag that useAddressFieldsContainer reads as isFreeText. FR's buildingName, for
 * instance, has a row at full width and order 2 without the flag and one at half width and order 1
 * with it.
 */
const ALL_FREE_TEXT: Scope = { ...ALL, flagDependency: [FREE_TEXT_FLAG] }
const MAP_FREE_TEXT: Scope = { ...MAP, flagDependency: [FREE_TEXT_FLAG] }

/**
 * These rule objects are shared by reference between rows and markets, so changing one at run time
 * would change every row that uses it.
 */
const REQUIRED: FieldValidationRule = { rule: 'isRequired' }
const DIGITS: FieldValidationRule = { rule: 'numbersOnly' }
const ALPHANUMERIC: FieldValidationRule = { rule: 'alphaNumeric' }
const HOUSE_NUMBER: FieldValidationRule = { rule: 'alphaNumericSpecial' }
const MAX_9: FieldValidationRule = { rule: 'maxLength', ruleData: '9' }
const MAX_40: FieldValidationRule = { rule: 'maxLength', ruleData: '40' }

/**
 * Fixes the handling first and returns a builder that takes the rest of the row. The trailing
 * arguments become fieldValidationRules, so a row given none has an empty list, not undefined. For
 * example, editable('unitNumber', ALL, 'Full', 1, MAX_9) yields an 'Editable' row with viewModes
 * ['All'], displayOrder 1 and the one rule maxLength '9'.
 */
const rowsHandled =
  (fieldInputHandling: FieldInputHandling, addressProviderHandlingRule: 'UseProviderValue'[]) =>
  (
    attributeName: AddressAttributeName,
    scope: Scope,
    width: FieldWidth,
    displayOrder: number,
    ...fieldValidationRules: FieldValidationRule[]
  ): AddressFieldConfig => ({
    ...scope,
    attributeName,
    fieldInputHandling,
    addressProviderHandlingRule,
    fieldValidationRules,
    width,
    displayOrder,
  })

const editable = rowsHandled('Editable', ['UseProviderValue'])
/**
 * Leaves out 'UseProviderValue', so the row does not ask for what the provider knows. SG and MY
 * use it for floor and unit numbers.
 */
const startsEmpty = rowsHandled('Editable', [])
/**
 * For what the address may lack: the row takes the provider's value and is marked to be hidden
 * when there is one.
 */
const ifMissing = rowsHandled('HideWhenHasValue', ['UseProviderValue'])

/**
 * Takes orders 1 and 2, so the rows that AU and NZ add start at 3.
 */
const OCEANIAN_NUMBERS = [
  editable('unitNumber', ALL, 'Full', 1, MAX_9),
  editable('unitNumber', MAP_FREE_TEXT, 'Half', 1, MAX_9),
  editable('streetNumber', MAP_FREE_TEXT, 'Half', 2, REQUIRED),
]

const EUROPEAN_NUMBER = ifMissing('houseNumber', ALL, 'Full', 1, REQUIRED, MAX_9)

/**
 * Uses three orders in a row: europeanStreet(4) puts streetName at 4, locality at 5 and postcode
 * at 6. Pass the order that follows the market's flagged house number, which is 3 in FR and DE and
 * 2 in NL and BE.
 */
const europeanStreet = (firstOrder: number) => [
  editable('streetName', MAP_FREE_TEXT, 'Full', firstOrder, REQUIRED),
  ifMissing('locality', MAP_FREE_TEXT, 'Half', firstOrder + 1, REQUIRED),
  ifMissing('postcode', MAP_FREE_TEXT, 'Half', firstOrder + 2, REQUIRED),
]

/**
 * What both Taiwanese options show. The const assertion keeps the literal names, which would
 * otherwise widen to plain strings.
 */
const ANY_TAIWANESE = ['postcode', 'address', 'number', 'floorNumber', 'suit'] as const
/**
 * The landed option uses this list as it is, while nonLanded adds the block, floor and unit
 * numbers to it.
 */
const ANY_MALAYSIAN = ['streetNumber', 'buildingName', 'streetName', 'suburb', 'city', 'postcode'] as const

/**
 * A market with no entry here gets no fields, and the container then counts any address as
 * complete. In a drop-down, selectedKey and the values of validationRulesApplyOnControlSelectValue
 * have to be spelled like an optionTranslationKey, since MY and TW tell their options apart by
 * that key. An attribute new to either market belongs in the option lists as well as in
 * InputFields.
 */
export const marketsAddressFieldsConfig: ByMarket<MarketAddressFieldsConfig> = {
  AU: {
    InputFields: [
      ...OCEANIAN_NUMBERS,
      ifMissing('streetName', MAP_FREE_TEXT, 'Full', 3, REQUIRED),
      ifMissing('suburb', MAP_FREE_TEXT, 'Third', 4, REQUIRED),
      ifMissing('state', MAP_FREE_TEXT, 'Third', 5, REQUIRED),
      ifMissing('postcode', MAP_FREE_TEXT, 'Third', 6, REQUIRED),
    ],
  },
  NZ: {
    InputFields: [
      ...OCEANIAN_NUMBERS,
      editable('streetName', MAP_FREE_TEXT, 'Full', 3, REQUIRED),
      ifMissing('suburb', MAP_FREE_TEXT, 'Half', 10, REQUIRED),
      ifMissing('postcode', MAP_FREE_TEXT, 'Half', 10, REQUIRED),
    ],
  },
  FR: {
    InputFields: [
      EUROPEAN_NUMBER,
      editable('houseNumber', MAP_FREE_TEXT, 'Half', 3, REQUIRED, MAX_9),
      editable('apartmentNumber', ALL, 'Full', 1, MAX_9),
      editable('apartmentNumber', MAP_FREE_TEXT, 'Half', 2, MAX_9),
      editable('buildingName', ALL, 'Full', 2),
      editable('buildingName', ALL_FREE_TEXT, 'Half', 1),
      ...europeanStreet(4),
    ],
  },
  DE: {
    InputFields: [
      EUROPEAN_NUMBER,
      ifMissing('postcode', ALL, 'Full', 2, REQUIRED, DIGITS, { rule: 'equalLength', ruleData: 5 }),
      editable('houseNumber', MAP_FREE_TEXT, 'Half', 3, REQUIRED, MAX_9),
      ...europeanStreet(4),
    ],
  },
  NL: {
    InputFields: [
      editable('addition', ALL, 'Full', 2),
      editable('addition', ALL_FREE_TEXT, 'Half', 1),
      EUROPEAN_NUMBER,
      // A street can have several postcodes. In the list, the provider names that of the typed house.
      ifMissing('postcode', MAP, 'Full', 3, REQUIRED),
      editable('houseNumber', MAP_FREE_TEXT, 'Half', 2, REQUIRED, MAX_9),
      ...europeanStreet(3),
    ],
  },
  BE: {
    InputFields: [
      EUROPEAN_NUMBER,
      editable('houseNumber', MAP_FREE_TEXT, 'Half', 2, REQUIRED, MAX_9),
      editable('addition', ALL, 'Full', 2),
      editable('addition', MAP_FREE_TEXT, 'Half', 1),
      ...europeanStreet(3),
    ],
  },
  JP: {
    InputFields: [
      editable('blockNumber', MAP, 'Third', 1, ALPHANUMERIC, MAX_9),
      editable('blockNumber', MAP_FREE_TEXT, 'Third', 6, ALPHANUMERIC, MAX_9),
      {
        ...ifMissing('houseNumber', ALL, 'Third', 2, REQUIRED, ALPHANUMERIC, MAX_9),
        widthOptionalFieldsHidden: 'Full',
      },
      editable('houseNumber', ALL_FREE_TEXT, 'Third', 7, REQUIRED, ALPHANUMERIC, MAX_9),
      editable('apartmentNumber', ALL_FREE_TEXT, 'Third', 3, ALPHANUMERIC, MAX_9),
      editable('buildingName', ALL, 'Full', 4),
      editable('apartmentNumber', ALL, 'Third', 5, ALPHANUMERIC, MAX_9),
      editable('chome', MAP_FREE_TEXT, 'Third', 5),
      ifMissing('postcode', MAP_FREE_TEXT, 'Third', 1, REQUIRED),
      ifMissing('todofuken', MAP_FREE_TEXT, 'Third', 2, REQUIRED),
      ifMissing('shikuchoson', MAP_FREE_TEXT, 'Third', 3, REQUIRED),
      ifMissing('ku', MAP_FREE_TEXT, 'Third', 3),
      ifMissing('chiku', MAP_FREE_TEXT, 'Third', 4),
    ],
  },
  SG: {
    InputFields: [
      startsEmpty('floorNumber', ALL, 'Third', 1, DIGITS),
      startsEmpty('floorNumber', ALL_FREE_TEXT, 'Third', 1, DIGITS),
      startsEmpty('unitNumber', ALL, 'Third', 2, ALPHANUMERIC),
      startsEmpty('unitNumber', ALL_FREE_TEXT, 'Third', 2, ALPHANUMERIC),
      editable('houseNumber', ALL, 'Third', 3, REQUIRED, HOUSE_NUMBER),
      editable('houseNumber', ALL_FREE_TEXT, 'Third', 3, REQUIRED, HOUSE_NUMBER),
      ifMissing('streetName', ALL, 'Full', 4, REQUIRED),
      editable('streetName', MAP_FREE_TEXT, 'Full', 4, REQUIRED),
      editable('postcode', MAP, 'Full', 5, REQUIRED, ALPHANUMERIC),
      editable('postcode', MAP_FREE_TEXT, 'Half', 5, REQUIRED, ALPHANUMERIC),
      editable('buildingName', ALL, 'Full', 6),
      editable('buildingName', MAP_FREE_TEXT, 'Half', 7),
      ifMissing('cityState', MAP_FREE_TEXT, 'Half', 6, REQUIRED),
    ],
  },
  TW: {
    fieldsControlDropDown: {
      defaultSelectOptionTranslationKey: 'regionType',
      autoDetectSelectedOption: [
        { selectedKey: 'city', attributeCondition: ['city', 'district'] },
        { selectedKey: 'county', attributeCondition: ['county', 'township'] },
      ],
      dropDownOptions: [
        {
          optionTranslationKey: 'city',
          onSelectShowAddressAttributes: [...ANY_TAIWANESE, 'city', 'district'],
        },
        {
          optionTranslationKey: 'county',
          onSelectShowAddressAttributes: [...ANY_TAIWANESE, 'county', 'township'],
        },
      ],
    },
    InputFields: [
      editable('floorNumber', ALL, 'Full', 1, ALPHANUMERIC),
      editable('floorNumber', MAP, 'Third', 6, ALPHANUMERIC),
      editable('suit', ALL, 'Full', 2, ALPHANUMERIC),
      editable('suit', MAP, 'Third', 7, ALPHANUMERIC),
      editable('number', MAP, 'Third', 5, REQUIRED, HOUSE_NUMBER),
      editable('address', MAP_FREE_TEXT, 'Full', 4, REQUIRED),
      editable('postcode', MAP_FREE_TEXT, 'Third', 1, REQUIRED),
      editable('township', MAP_FREE_TEXT, 'Third', 2, REQUIRED),
      editable('county', MAP_FREE_TEXT, 'Third', 3, REQUIRED),
      editable('city', MAP_FREE_TEXT, 'Third', 2),
      editable('district', MAP_FREE_TEXT, 'Third', 3),
    ],
  },
  MY: {
    fieldsControlDropDown: {
      defaultSelectOptionTranslationKey: 'addressType',
      dropDownOptions: [
        { optionTranslationKey: 'landed', onSelectShowAddressAttributes: ANY_MALAYSIAN },
        {
          optionTranslationKey: 'nonLanded',
          onSelectShowAddressAttributes: [...ANY_MALAYSIAN, 'blockNumber', 'floorNumber', 'unitNumber'],
        },
      ],
    },
    InputFields: [
      startsEmpty('floorNumber', ALL, 'Third', 3, MAX_40),
      startsEmpty('unitNumber', ALL, 'Third', 4, MAX_40),
      {
        ...editable('buildingName', ALL, 'Full', 5, REQUIRED, MAX_40),
        validationRulesApplyOnControlSelectValue: ['nonLanded'],
      },
      editable('streetNumber', MAP, 'Full', 1, REQUIRED, MAX_40),
      editable('blockNumber', ALL, 'Third', 2, MAX_40),
      ifMissing('streetName', MAP, 'Full', 5, REQUIRED),
      ifMissing('suburb', MAP_FREE_TEXT, 'Third', 10, REQUIRED),
      ifMissing('city', MAP_FREE_TEXT, 'Third', 10, REQUIRED),
      ifMissing('postcode', MAP_FREE_TEXT, 'Third', 10, REQUIRED),
    ],
  },
}
