import { useIsFocused } from '@react-navigation/native'
import { View } from 'react-native'
import { DeliveryAddressSearchSceneContainer } from '#/packages/address-feature/delivery-search/scenes/DeliveryAddressSearchSceneContainer'
import { createUseStyles } from '#/packages/ubo-ux'

export function DeliveryAddressSearchAutocompleteScene() {
  const styles = useStyles()
  const isFocused = useIsFocused()
  return (
    <View style={styles.page}>
      <DeliveryAddressSearchSceneContainer isCovered={!isFocused} />
    </View>
  )
}

const useStyles = createUseStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.surface.primary },
}))
