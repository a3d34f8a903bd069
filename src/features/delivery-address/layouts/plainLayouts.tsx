/*
 * Holds the address layouts that need only typed fields, with no suggestions and no postcode
 * search. Each pairs a list of inputs with its own validity check and passes its props on to
 * DeliveryAddressContainer, keeping no state itself.
 */
import { View } from 'react-native'
import type { LayoutProps } from '../form/addressForm'
import { DeliveryAddressContainer } from '../form/DeliveryAddressContainer'
import {
  anzInputsConfig,
  deInputsConfig,
  isValidANZAddress,
  isValidDEAddress,
  isValidNLAddress,
  nlInputsConfig,
} from '../form/inputsConfigs'
import { styles } from '../form/styles'

export function DeliveryAddressANZLayout(props: LayoutProps) {
  // The inputs and the check come after the spread props, so they win over props of the same name.
  return (
    <View style={styles.addressContainer}>
      <DeliveryAddressContainer
        {...props}
        inputsConfig={anzInputsConfig}
        isValidAddress={isValidANZAddress}
      />
    </View>
  )
}

export function DeliveryAddressDELayout(props: LayoutProps) {
  return (
    <View style={styles.addressContainer}>
      <DeliveryAddressContainer {...props} inputsConfig={deInputsConfig} isValidAddress={isValidDEAddress} />
    </View>
  )
}

export function DeliveryAddressNLLayout(props: LayoutProps) {
  return (
    <View style={styles.addressContainer}>
      <DeliveryAddressContainer {...props} inputsConfig={nlInputsConfig} isValidAddress={isValidNLAddress} />
    </View>
  )
}
