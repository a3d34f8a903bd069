/*
 * Asks for a postcode and takes it to the screen where a chome is selected. Typed text goes up
 * through onChangeAddress and returns in the typed and address props; the postcode in address
 * decides whether a search may start. The button and the keyboard's submit key share one search
 * function.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard, StyleSheet, Text, View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import { colours } from '#/theme/colours'
import { fontSizeScale, textStyle } from '#/theme/typography'
import { AddressCard } from '../form/AddressCard'
import { TESTID_PREFIX, type LayoutProps } from '../form/addressForm'
import { DeliveryAddressInput } from '../form/DeliveryAddressInput'
import { isValidJPPostcode } from '../form/inputsConfigs'
import { styles } from '../form/styles'

const TEST_ID = 'delivery-address-jp'

export function DeliveryAddressJPLayout({ typed, address, onChangeAddress }: LayoutProps) {
  const { t } = useTranslation('delivery-address')
  const navigation = useNavigation()
  const { reportFallBackAddressSearchAddressSearched } = useReportAutoCompleteDelivery()
  // Keeps the error text away from a form nobody has touched yet.
  const [hasTyped, setHasTyped] = useState(false)
  const isValid = isValidJPPostcode(address.postCode)

  function changePostcode(postCode: string) {
    // An empty text in an empty field is no change. Without this line it would count as typing and
    // bring up the error.
    if (!postCode && !typed.postCode) return
    setHasTyped(true)
    // The check judges the changed address it is given, since the address prop of this render
    // still holds the earlier postcode.
    onChangeAddress({ postCode }, (changed) => isValidJPPostcode(changed.postCode))
  }

  function search() {
    // The button is disabled for an invalid postcode, but the keyboard's submit key also leads
    // here, so the check is repeated.
    if (!isValid) return
    Keyboard.dismiss()
    reportFallBackAddressSearchAddressSearched(address)
    navigation.navigate('chomeSelect', { address })
  }

  return (
    <AddressCard testID={TEST_ID} titleTestID="japan.postcode.search" title={t('PostCodeSearchTitle')}>
      <View style={styles.row}>
        <DeliveryAddressInput
          testID={TEST_ID}
          code="postCode"
          required
          placeholder={t('PostalCodeFieldPlaceholder')}
          value={typed.postCode}
          validationFunction={isValidJPPostcode}
          onChangeText={() => changePostcode}
          onSubmitEditing={search}
        />
      </View>
      {hasTyped && !isValid && <Text style={styles.error}>{t('PostalCodeRequiredTextJP')}</Text>}
      <ActionButton
        testID={`${TESTID_PREFIX}.searchJpPostcode`}
        text={t('SearchPostCodeButton')}
        textFontWeight="bold"
        disabled={!isValid}
        onPress={search}
        containerStyle={styles.cardButton}
      />
      <Text style={cardStyles.footer}>{t('PostCodeFooter')}</Text>
    </AddressCard>
  )
}

const cardStyles = StyleSheet.create({
  footer: { ...textStyle(fontSizeScale.s).text, color: colours.disclaimer },
})
