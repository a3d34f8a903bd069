/*
 * Draws a form that opens step by step: a postcode, the addresses found for it, then street fields
 * and a building type, and last the fields of that type. State and rules live in useSingaporeForm,
 * and this component decides what is visible from the values it returns. The continue button takes
 * the address and the store number of the chosen result to the results screen.
 */
import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { Spinner } from '#/components/notices/Spinner'
import { Picker } from '#/components/pickers/Picker'
import { colours } from '#/theme/colours'
import { AddressCard } from '../form/AddressCard'
import { LOCAL_TEXT, type LayoutProps } from '../form/addressForm'
import { BUILDING_TYPES } from '../form/buildingType'
import { DeliveryAddressContainer } from '../form/DeliveryAddressContainer'
import { DeliveryAddressInput } from '../form/DeliveryAddressInput'
import { getSgInputsConfig, isValidSGPostcode, sgInputsConfigStreet } from '../form/inputsConfigs'
import { PickerFrame } from '../form/PickerFrame'
import { styles } from '../form/styles'
import { NoAddressBox, PostcodeResultRow } from './postcodeResults'
import { useSingaporeForm } from './useSingaporeForm'

const TEST_ID = 'delivery-address-sg'

export function DeliveryAddressSGLayout(props: LayoutProps) {
  const { typed, address, onChangeAddress } = props
  const { t } = useTranslation('delivery-address')
  const navigation = useNavigation()
  const form = useSingaporeForm(props)
  // The chosen result switches between the two halves of the form: without it the found addresses
  // are listed, with it the list gives way to the remaining fields. A changed postcode clears it
  // and so brings back the first half.
  const { chosenResult, addressType, isTypeChosen, canContinue } = form

  // Shared by both field containers, so that a change in either is judged by the same rule, which
  // depends on the current building type.
  const fields = { typed, onChangeAddress, isValidAddress: form.isValidAddress, testID: TEST_ID }
  // The first entry stands for no choice yet. While its value is selected isTypeChosen is false,
  // so the picker is marked as wrong, the fields of the type stay hidden and the button stays
  // disabled.
  const types = [
    { label: t('addressType'), value: 'placeholder' },
    ...BUILDING_TYPES.map((value) => ({ label: t(value), value })),
  ]

  // During a search only the spinner reports on it: the error is held back here, and the hook
  // returns no results and a false foundNothing while loading. The submit handler reads storeNo
  // without a check because it exists only inside the branch with a chosen result.
  return (
    <AddressCard testID={TEST_ID} title={t(LOCAL_TEXT.deliveryTitle)}>
      <View style={styles.row}>
        <DeliveryAddressInput
          testID={TEST_ID}
          code="postCode"
          required
          placeholder={t('Postcode')}
          value={typed.postCode}
          validationFunction={isValidSGPostcode}
          onChangeText={() => form.changePostcode}
          onSubmitEditing={form.searchAgain}
        />
      </View>
      {form.loading && <Spinner testID={`${TEST_ID}.loading`} />}
      {!form.loading && form.errorKey && (
        <Text testID={`${TEST_ID}.error`} style={styles.error}>
          {t(form.errorKey)}
        </Text>
      )}
      {!chosenResult &&
        form.results.map((result, position) => (
          <PostcodeResultRow
            key={position}
            testID={`${TEST_ID}.resultItem`}
            result={result}
            onPress={form.chooseResult}
          />
        ))}
      {form.foundNothing && <NoAddressBox testID={`${TEST_ID}.noAddress`} />}

      {chosenResult && (
        <>
          <DeliveryAddressContainer
            {...fields}
            rowTestID={`${TEST_ID}.streetField`}
            inputsConfig={sgInputsConfigStreet}
          />
          <PickerFrame testID={`${TEST_ID}.addressType`}>
            <Picker
              accessibilityLabel={t('addressType')}
              useIOSDropdownPicker
              items={types}
              selectedValue={addressType}
              hasError={!isTypeChosen}
              onValueChange={form.chooseType}
            />
          </PickerFrame>
          {isTypeChosen && (
            <DeliveryAddressContainer
              {...fields}
              rowTestID={`${TEST_ID}.additionalField`}
              inputsConfig={getSgInputsConfig(addressType)}
            />
          )}
          <ActionButton
            testID={`${TEST_ID}.submit`}
            text={t('ContinueButton')}
            disabled={!canContinue}
            onPress={() =>
              navigation.navigate('addressSearchResults', {
                address,
                storeNo: chosenResult.storeNo,
                hasSingleAddress: true,
              })
            }
            containerStyle={[
              styles.cardButton,
              { backgroundColor: canContinue ? colours.activeColor : colours.disabled },
            ]}
          />
        </>
      )}
    </AddressCard>
  )
}
