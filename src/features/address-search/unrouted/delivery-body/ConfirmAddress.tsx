/*
 * Shows an address with a confirm button and, if asked, a field for each part the address lacks.
 * What the customer types is kept here to decide whether the button may be pressed, and each
 * change is also passed to the parent, which has to build the corrected address. The entries last
 * as long as the component stays mounted, so a parent that moves on to another address must
 * remount it to clear them.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { AdditionalField } from '#/features/delivery-address/additional-fields/AdditionalField'
import {
  isValidRecord,
  type AdditionalFieldsRecord,
} from '#/features/delivery-address/additional-fields/additionalFieldsRecord'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import { useValidation } from '#/packages/address-feature/fields/useValidation'
import { useCountryConfig } from '#/services/market/ConfigContext'
import type { DeliveryAttribute } from '../../google/addressMappingsByCountry'
import { mapAddressAttributesToTranslation } from '../../google/validateGoogleAddressComponent'
import { layout } from '../../layout'
import { PinnedAddress } from '../../map/PinnedAddress'
import { ClosableTitle } from '../ClosableTitle'
import type { InvalidField } from './addressRequirements'

type Props = {
  testID: string
  address: DeliveryAddressRequest
  loading: boolean
  onConfirm: () => void
  /**
   * The rules count for display too: a field whose rules include isRequired gets the required
   * check, any other field is optional.
   */
  onTriggerClick?: () => void
  /** What the customer is asked to type. With `userCorrection`, an invalid entry holds back the button. */
  invalidFields?: readonly InvalidField[]
  userCorrection?: boolean
  onChange?: (change: AdditionalFieldsRecord) => void
}

/**
 * A unit number is asked for as Addition in Belgium and the Netherlands; other attributes and
 * markets use the shared translation table.
 */
const placeholderKey = (attribute: DeliveryAttribute, market: string) =>
  attribute === 'unitNo' && ['BE', 'NL'].includes(market)
    ? 'Addition'
    : mapAddressAttributesToTranslation[attribute]

export function ConfirmAddress(props: Props) {
  const {
    testID,
    address,
    loading,
    onConfirm,
    onTriggerClick,
    invalidFields = [],
    userCorrection,
    onChange,
  } = props
  const { t } = useTranslation('delivery-address')
  const { COUNTRY } = useCountryConfig()
  const { isRequired } = useValidation()
  const [entries, setEntries] = useState<AdditionalFieldsRecord>({})

  // The entries must be valid and each required field must have been touched. If streetNo is
  // required and unitNo is not, entries of just unitNo give false, and adding a valid streetNo
  // gives true. `in` tests for the key and not its value, so a field that was filled and then
  // emptied is left to `isValidRecord`.
  const isComplete =
    isValidRecord(entries) &&
    invalidFields.every(({ attribute, rules }) => attribute in entries || !rules.includes('isRequired'))

  // The parent receives the single changed entry, not the merged record, so it has to do its own
  // merging. The functional update keeps earlier entries when several fields report in quick
  // succession.
  function change(entry: AdditionalFieldsRecord) {
    setEntries((held) => ({ ...held, ...entry }))
    onChange?.(entry)
  }

  // The button is held back by incomplete entries only under `userCorrection`; otherwise loading
  // is the one thing that disables it.
  return (
    <View testID={testID} style={layout.form}>
      <ClosableTitle testID={testID} title={t('Confirm Address')} onClose={onTriggerClick} />
      <PinnedAddress displayAddress={address.displayAddress} />
      {invalidFields.map(({ attribute, rules }) => (
        <AdditionalField
          key={attribute}
          testID={`${testID}.additional-field-${attribute}`}
          fieldName={attribute}
          placeholder={t(placeholderKey(attribute, COUNTRY))}
          validationRules={rules.includes('isRequired') ? [isRequired] : undefined}
          address={address.addressComponents}
          onChange={change}
        />
      ))}
      <ActionButton
        testID={`${testID}.button`}
        text={t('Select Address')}
        textFontWeight="semibold"
        loading={loading}
        disabled={loading || (userCorrection && !isComplete)}
        onPress={onConfirm}
      />
    </View>
  )
}
