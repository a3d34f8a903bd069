/*
 * Wraps its children in a view and, in the map view, puts a blurred picture behind them. The list
 * view gets the same wrapper without a picture.
 */
import { Image } from 'expo-image'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { useImageAssets } from '../../contexts/AddressFeatureContext'
import type { AddressViewMode } from '../../core/address'

type Props = Pick<ViewProps, 'onLayout' | 'testID' | 'children'> & {
  containerStyles?: ViewProps['style']
  viewMode: AddressViewMode
}

const BLUR_RADIUS = 7

/** In the map view, a blurred picture stands in for the map until there is an address to show. */
export function DeliverySearchMapBackground({ containerStyles, viewMode, children, ...view }: Props) {
  const { getImageAsset } = useImageAssets()
  const picture = viewMode === 'Map' ? getImageAsset('map_background') : undefined

  // The picture comes before the children so that they are drawn over it. Filling the parent
  // absolutely keeps it out of the layout, so it does not change the size that onLayout reports.
  return (
    <View {...view} style={containerStyles}>
      {picture !== undefined && (
        <Image
          source={picture}
          accessibilityLabel="Map background"
          contentFit="cover"
          blurRadius={BLUR_RADIUS}
          style={StyleSheet.absoluteFill}
        />
      )}
      {children}
    </View>
  )
}
