/*
 * Lays out the address package's search over an optional map. The container hook owns the search
 * state and its handlers, and its result is spread into the map, both action containers and the
 * search field, so they work on the same search. This component adds the focus state, the detected
 * location and the styles for the current view mode. The search area sits at the top and the
 * confirm area below it or, on the map, at the bottom.
 */
import { useIsFocused } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import type { AddressViewMode } from '#/packages/address-feature/core/address'
import { DeliverySearchMap } from '#/packages/address-feature/delivery-search/map/DeliverySearchMap'
import { useDeliveryAddressSearchAutoCompleteContainer } from '#/packages/address-feature/delivery-search/scenes/useDeliveryAddressSearchAutoCompleteContainer'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { DeliveryAutoCompleteSearch } from './package-search/DeliveryAutoCompleteSearch'
import { DeliverySearchActionConfirmContainer } from './package-search/DeliverySearchActionConfirmContainer'
import { DeliverySearchActionPreConfirmContainer } from './package-search/DeliverySearchActionPreConfirmContainer'
import { DeliverySearchToolTip } from './tooltip/DeliverySearchToolTip'
import { useDeliveryCurrentLocation } from './useDeliveryCurrentLocation'

/** The address package's delivery search, drawn with the app's own components. No route shows it. */
export function DeliveryAddressSearchAutoComplete() {
  // `isCovered` is true while another screen has the focus, because this one may stay mounted
  // underneath it in the stack.
  const search = useDeliveryAddressSearchAutoCompleteContainer({ isCovered: !useIsFocused() })
  // The detected position is wrapped for the search below. It is handed on with `isLoading:
  // false`, since nothing is passed at all until a position is there.
  const { detectedLocation } = useDeliveryCurrentLocation()
  const styles = useStyles({ viewMode: search.viewMode })

  return (
    <View style={styles.root}>
      {search.shouldShowMap && (
        <View style={StyleSheet.absoluteFill}>
          <DeliverySearchMap {...search} />
        </View>
      )}
      <View style={styles.searchArea}>
        <DeliverySearchToolTip />
        <DeliverySearchActionPreConfirmContainer {...search} />
        <DeliveryAutoCompleteSearch
          {...search}
          location={detectedLocation && { location: detectedLocation, isLoading: false }}
          resetInput={search.clearSearchInput}
          onResetInputComplete={search.onClearInputComplete}
        />
      </View>
      <View style={styles.confirmArea}>
        <DeliverySearchActionConfirmContainer {...search} />
      </View>
    </View>
  )
}

/**
 * On the map both areas float above it as absolute overlays. In the list they share the column,
 * and the search area may shrink so that long results leave room for the confirm area.
 */
const useStyles = createUseThemedStyles(({ spacing }, { viewMode }: { viewMode: AddressViewMode }) => {
  // `box-none` lets touches on the empty parts of an area reach the map behind, while the cards
  // inside still receive theirs. Without it the full-width areas would swallow map gestures.
  const area = { padding: spacing.large, pointerEvents: 'box-none', width: '100%', zIndex: 1 } as const
  // In the list the confirm area drops to `zIndex` 0, below the search area's 1, so anything that
  // overflows from the search is drawn on top.
  const isMap = viewMode === 'Map'
  return {
    root: { flex: 1 },
    searchArea: isMap
      ? { ...area, maxHeight: '100%', position: 'absolute', top: 0 }
      : { ...area, flexShrink: 1 },
    confirmArea: isMap ? { ...area, bottom: 5, position: 'absolute' } : { ...area, paddingTop: 0, zIndex: 0 },
  }
})
