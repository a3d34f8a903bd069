/*
 * Lays out the delivery search, with the map as a layer beneath a column of cards and the search
 * box. The search state comes from one hook and is spread into the children, so they act on the
 * same selection, error and view mode. The view mode decides how the column is laid out and, in a
 * sheet on a wide screen, how large the scene is. The map is told which area it may use once the
 * background has been laid out.
 */
import { useState } from 'react'
import {
  KeyboardAvoidingView,
  type LayoutChangeEvent,
  type LayoutRectangle,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native'
import { useBreakpoints } from '#/packages/ubo-ux'
import { CARD_MAX_WIDTH } from '../../components/Card'
import { useFeatures } from '../../contexts/AddressFeatureContext'
import { useCurrentLocationService } from '../../contexts/AddressLocationServicesContext'
import type { MapViewableArea } from '../../maps/mapViewProps'
import { DeliverySearchActionConfirmContainer } from '../cards/DeliverySearchActionConfirmContainer'
import { PreConfirmDeliverySearchActionContainer } from '../cards/PreConfirmDeliverySearchActionContainer'
import type { NearbyLocation } from '../deliverySearchTypes'
import { DeliverySearchMap } from '../map/DeliverySearchMap'
import { DeliverySearchMapBackground } from '../map/DeliverySearchMapBackground'
import { DeliveryAutoCompleteSearch } from '../search-box/DeliveryAutoCompleteSearch'
import { getWideModalSceneSize } from './getWideModalSceneSize'
import { useDeliveryAddressSearchAutoCompleteContainer } from './useDeliveryAddressSearchAutoCompleteContainer'

type Props = { safeAreaDimensions?: LayoutRectangle; isModalSheetMode: boolean; isCovered?: boolean }

const KEYBOARD_OFFSET = 64
/** The pin sits this much above the middle, clear of the card at the bottom. */
const PIN_LIFT = 40

function useNearbyLocation(): NearbyLocation {
  const { featureEnabled } = useFeatures()
  const [currentLocationEnabled] = featureEnabled('AutoCompleteCurrentLocation')
  const { location, loading } = useCurrentLocationService({ currentLocationEnabled })
  return { location, isLoading: loading }
}

export function DeliveryAddressSearchContainer({ safeAreaDimensions, isModalSheetMode, isCovered }: Props) {
  const nearbyLocation = useNearbyLocation()
  const search = useDeliveryAddressSearchAutoCompleteContainer({ isCovered })
  const { viewMode } = search
  // Undefined until the background reports its first layout, so the map has to cope with being
  // drawn without an area.
  const [mapViewableArea, setMapViewableArea] = useState<MapViewableArea>()
  const { isMobile } = useBreakpoints()
  const window = useWindowDimensions()
  // A wide sheet needs explicit numbers: in 'List' just a width, in 'Map' a width and height taken
  // from the safe area, which are both 0 until that area is known. On a mobile width, or as a
  // page, the scene grows into its parent instead.
  const size =
    isModalSheetMode && !isMobile
      ? getWideModalSceneSize(viewMode, safeAreaDimensions, window)
      : styles.filling

  // Moves the area up without shrinking it, which raises its middle by the full lift. A background
  // at y 0 with height 600 gives positionTop -40, so the middle falls at 260 instead of 300.
  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    setMapViewableArea({
      height: layout.height,
      width: layout.width,
      positionTop: layout.y - PIN_LIFT,
      positionLeft: 0,
    })
  }

  // In 'Map' the empty growing view takes up the spare height and pushes the confirm card to the
  // bottom. The search box is cleared by a handshake: resetInput asks for it, and
  // onResetInputComplete lowers the flag again.
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={KEYBOARD_OFFSET} style={size}>
      <DeliverySearchMapBackground
        testID="delivery-address"
        viewMode={viewMode}
        containerStyles={styles.filling}
        onLayout={measure}
      >
        {search.shouldShowMap && (
          <View style={[StyleSheet.absoluteFill, styles.mapLayer]}>
            <DeliverySearchMap {...search} mapViewableArea={mapViewableArea} useUboUxIcon />
          </View>
        )}
        <View style={[styles.filling, viewMode === 'Map' && styles.overMap]}>
          <PreConfirmDeliverySearchActionContainer {...search} />
          <DeliveryAutoCompleteSearch
            {...search}
            location={nearbyLocation}
            resetInput={search.clearSearchInput}
            onResetInputComplete={search.onClearInputComplete}
          />
          {viewMode === 'Map' && <View style={styles.clearing} />}
          <DeliverySearchActionConfirmContainer {...search} />
        </View>
      </DeliverySearchMapBackground>
    </KeyboardAvoidingView>
  )
}

/**
 * The column covers the map, so 'box-none' on it and 'none' on the clearing are both needed for
 * drags and taps between the cards to reach the map.
 */
const styles = StyleSheet.create({
  // Not `flex: 1`: a dialog that fits its content would collapse around it.
  filling: { flexGrow: 1, flexShrink: 1, width: '100%' },
  mapLayer: { zIndex: 0 },
  overMap: { alignSelf: 'center', maxWidth: CARD_MAX_WIDTH, pointerEvents: 'box-none', zIndex: 2 },
  clearing: { flexGrow: 1, pointerEvents: 'none' },
})
