/*
 * Asks for the house number and building name that complete a chome, and hands the finished line
 * to onContinue. The typed number is kept as it is for display, while a tidied copy made on each
 * render is what gets checked and handed on. The button and the keyboard's submit key both end in
 * submit.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, Text } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { ValidatingTextInput } from '#/components/inputs/ValidatingTextInput'
import { tidyHouseNumber } from '#/packages/address-feature/core/addressText'
import { AddressCard } from '../form/AddressCard'
import { styles } from '../form/styles'
import type { ChomeLine, ResultLine } from '../routeParams'
import { completeChome, isValidHouseNumber } from './chomeDetails'
import { DeliveryAddressLabel } from './DeliveryAddressLabel'

type Props = { chome?: ChomeLine; testID: string; onContinue: (line: ResultLine) => void }

/** Completes a chome with the house number and the building. */
export function AddressDetails({ chome, testID, onContinue }: Props) {
  const { t } = useTranslation(['delivery-address', 'validation'])
  // Undefined means that nothing has been typed yet, unlike an empty string, which means the field
  // was emptied. Errors show only in the second case or for an invalid number.
  const [typedNo, setTypedNo] = useState<string>()
  const [buildingName, setBuildingName] = useState('')

  const streetNo = tidyHouseNumber(typedNo ?? '')
  const isValid = isValidHouseNumber(streetNo)
  // Blanks alone count as missing, but an untouched field does not: undefined is not equal to an
  // empty string.
  const isMissing = typedNo?.trim() === ''

  function submit() {
    // The submit key gets here even when the button is disabled, and the chome is optional, so
    // both are checked. The building name may be empty.
    if (chome && isValid) onContinue(completeChome(chome, streetNo, buildingName.trim()))
  }

  // With "handled", a tap on the button works while the keyboard is open; by default the first tap
  // would just close the keyboard.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" automaticallyAdjustKeyboardInsets>
      <AddressCard testID={`${testID}.container`} titleTestID={testID} title={t('AddressDetails')}>
        <DeliveryAddressLabel
          testID={`${testID}.delivery-address-label`}
          header={t('DeliverToTitle')}
          fullAddress={chome?.name}
        />
        <ValidatingTextInput
          testID={`${testID}.rest-of-address`}
          required
          placeholder={t('AddressFieldPlaceholder')}
          value={typedNo ?? ''}
          validate={() => !isMissing}
          onChangeText={setTypedNo}
          onSubmitEditing={submit}
        />
        {typedNo !== undefined && !isValid && (
          <Text testID={`${testID}.rest-of-address.error`} style={styles.error}>
            {isMissing
              ? t('This field is required')
              : t(
                  'validation:InvalidHouseNumberError',
                  'Only numbers and hyphens (between numbers) are allowed',
                )}
          </Text>
        )}
        <ValidatingTextInput
          testID={`${testID}.building-name`}
          placeholder={t('BuildingNameFieldPlaceholder')}
          value={buildingName}
          onChangeText={setBuildingName}
        />
        <ActionButton
          testID={`${testID}.continue`}
          text={t('ContinueButton')}
          textFontWeight="bold"
          disabled={!isValid}
          onPress={submit}
          containerStyle={styles.cardButton}
        />
      </AddressCard>
    </ScrollView>
  )
}
