/*
 * Lets the customer complete the selected address and continue. useSelectedAddress holds the
 * state: the additional fields report to it through onInit and onChange, and its isAddressValid
 * enables the button. Without an address the card draws nothing and the screen goes back.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { GenericCard } from '#/components/cards/GenericCard'
import { AdditionalFields } from '#/features/delivery-address/additional-fields/AdditionalFields'
import { useSelectedAddress } from '#/features/delivery-address/additional-fields/useSelectedAddress'
import { AddressInfo } from './AddressInfo'

export function ConfirmAddress({ testID }: { testID: string }) {
  const { t } = useTranslation('delivery-address')
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const { address, isAddressValid, onInit, onChange, onSelectAddress } = useSelectedAddress()

  useEffect(() => {
    // Acts only while focused, so that it does not navigate when another screen is showing. An
    // address lost in the meantime is dealt with once focus returns, as isFocused is a dependency.
    if (!address && isFocused && navigation.canGoBack()) navigation.goBack()
  }, [address, isFocused, navigation])

  // Has to stay below the hooks, which must run on every render. It covers the time until the
  // effect has gone back, or for good where there is nothing to go back to.
  if (!address) return null

  return (
    <GenericCard testID={testID}>
      <AddressInfo testID={`${testID}.info`} address={address} />
      <AdditionalFields
        testID={`${testID}.additionalFields`}
        address={address.addressComponents}
        onInit={onInit}
        onChange={onChange}
      />
      <ActionButton
        testID={`${testID}.button`}
        text={t('ContinueButton')}
        textFontWeight="semibold"
        disabled={!isAddressValid}
        containerStyle={styles.button}
        onPress={onSelectAddress}
      />
    </GenericCard>
  )
}

const styles = StyleSheet.create({ button: { marginTop: 10 } })
