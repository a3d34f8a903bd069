import { StyleSheet, View } from 'react-native'
import { Screen } from '#/components/screen/Screen'
import { ConfirmAddress } from './confirm/ConfirmAddress'

/** Completes the address that a search found with what no map knows, such as the unit. */
export function ConfirmAddressScene() {
  return (
    <Screen screenName="confirm-address" screenClass="confirm-address-scene" scroll>
      <View testID="confirm-address-scene" style={styles.container}>
        <ConfirmAddress testID="confirm-address" />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({ container: { marginHorizontal: 20, marginVertical: 15 } })
