import { useIsFocused } from '@react-navigation/native'
import { Screen } from '#/components/screen/Screen'
import { DeliveryAddressSearchSceneContainer } from '#/packages/address-feature/delivery-search/scenes/DeliveryAddressSearchSceneContainer'
import { useTheme } from '#/packages/ubo-ux'

/** The package's delivery search as a screen of the app. It keeps to the safe area itself. */
export function DeliveryAddressSearchAutocompleteScene() {
  const { colors } = useTheme()
  const isFocused = useIsFocused()

  return (
    <Screen
      screenName="delivery-address-auto-complete"
      screenClass="delivery-address-results-scene"
      backgroundColor={colors.surface.primary}
      safeArea={false}
    >
      <DeliveryAddressSearchSceneContainer isCovered={!isFocused} />
    </Screen>
  )
}
